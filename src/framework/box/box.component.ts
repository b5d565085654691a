import { Component, ElementRef, inject, input, output } from '@angular/core';
import { Icon } from '../../theme/icon';
import { boxWhileHere } from './open-boxes';

/**
 * The box of all pages: as high as what it holds, in the middle, and closed in the same ways everywhere, by its ✕, a tap
 * beside, Esc and the ways back. Whoever shows it takes it away when it says so:
 *
 *     @if (open) {
 *       <x-box title="兑换" (shut)="open = false">
 *         <div class="body">…</div>
 *         <div class="actions"><button class="btn yes">确定</button></div>
 *       </x-box>
 *     }
 */
@Component({
  selector: 'x-box',
  imports: [Icon],
  host: { 'animate.leave': 'leaving', '(click)': 'tapped($event)' },
  template: `
    <section
      class="popup"
      role="dialog"
      aria-modal="true"
      [class.large]="large()"
      [attr.aria-label]="label() || title()"
    >
      @if (title()) {
        <h2>{{ title() }}</h2>
      }
      <ng-content />
      @if (!fixed()) {
        <button type="button" class="shut" aria-label="关闭" (click)="leave()"><x-icon name="close" /></button>
      }
    </section>
  `,
  styleUrl: './box.component.css',
})
export class BoxComponent {
  readonly title = input('');
  /** What it is called where it has no title. */
  readonly label = input('');
  /** For forms and longer content. What goes wrong in a form is said in it, and in a notice once it is closed: see `Deed`. */
  readonly large = input(false);
  /** The player has to decide: there is no way to close it but its own buttons. */
  readonly fixed = input(false);
  /** There is nothing to decide, though: the ways back lead out of it. */
  readonly told = input(false);
  readonly shut = output<void>();
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  private readonly box = boxWhileHere(
    () => this.goBack(),
    () => this.large(),
  );

  private goBack() {
    if (!this.fixed() || this.told()) this.leave();
  }
  protected tapped({ target }: Event) {
    if (target === this.host && !this.fixed()) this.leave();
  }
  protected leave() {
    this.box.isLeft = true;
    this.shut.emit();
  }
}
