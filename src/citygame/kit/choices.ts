import { Component, ElementRef, afterNextRender, inject, input, output } from '@angular/core';
import { Veil } from '../../framework/box/veil.directive';

/**
 * The choices that drop down from the foot of a heading; the heading shows the current one. The page moves as far as they
 * need to be seen. Going back or a tap beside closes them.
 */
@Component({
  selector: 'cg-choices',
  imports: [Veil],
  template: `
    <div class="veil clear" (shut)="shut.emit()"></div>
    @for (choice of choices(); track choice.label) {
      <button type="button" [attr.aria-pressed]="choice.label === current()" (click)="choose.emit(choice)">
        {{ choice.label }}
      </button>
    }
  `,
  styles: `
    :host > .veil {
      z-index: -1;
    }
    :host {
      position: absolute;
      z-index: 2;
      top: 100%;
      right: var(--s1);
      display: grid;
      background: var(--raised);
      border: 1px solid var(--line);
      color: var(--text);
    }
    button {
      min-height: var(--tap);
      padding: 0 var(--s5);
    }
    [aria-pressed='true'] {
      color: var(--gold);
      font-weight: 600;
    }
  `,
})
export class CgChoices<T extends { label: string }> {
  readonly choices = input.required<T[]>();
  readonly current = input.required<string>();
  readonly choose = output<T>();
  readonly shut = output<void>();

  constructor() {
    const { nativeElement } = inject<ElementRef<HTMLElement>>(ElementRef);
    afterNextRender(() => nativeElement.scrollIntoView({ block: 'nearest' }));
  }
}
