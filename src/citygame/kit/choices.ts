import { Component, ElementRef, OnDestroy, inject, input, output } from '@angular/core';
import { boxOpened } from '../../framework/box/open-boxes';

/**
 * The choices that drop down from the foot of a heading; the heading shows the current one. Going back or a tap beside
 * closes them.
 */
@Component({
  selector: 'cg-choices',
  template: `
    <div class="beside" (click)="shut.emit()"></div>
    @for (choice of choices(); track choice.label) {
      <button type="button" [attr.aria-pressed]="choice.label === current()" (click)="choose.emit(choice)">
        {{ choice.label }}
      </button>
    }
  `,
  styles: `
    .beside {
      position: fixed;
      z-index: -1;
      inset: 0;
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
export class CgChoices<T extends { label: string }> implements OnDestroy {
  readonly choices = input.required<T[]>();
  readonly current = input.required<string>();
  readonly choose = output<T>();
  readonly shut = output<void>();
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly gone = boxOpened({ element: this.element, goBack: () => this.shut.emit() });

  ngOnDestroy() {
    this.gone();
  }
}
