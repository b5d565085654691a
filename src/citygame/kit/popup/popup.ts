import { Component, Input, booleanAttribute, output } from '@angular/core';
import { BoxComponent } from '../../../framework/box/box.component';

/** The larger box, for forms and longer content; the host puts everything but the title into it. */
@Component({
  selector: 'cg-popup',
  imports: [BoxComponent],
  template: `
    @if (show) {
      <x-box [title]="title" [large]="true" [fixed]="fixed" (shut)="leave()">
        <div class="body"><ng-content /></div>
      </x-box>
    }
  `,
})
export class CgPopup {
  readonly pageName = 'CgPopup';
  /** A field, because opening a box may give it another title. */
  @Input() title = '';
  /** The player can't close it. */
  @Input({ transform: booleanAttribute }) fixed = false;
  /** The player has closed it; the host has nothing to do for that. */
  readonly closeModal = output<void>();
  show = false;
  /** It has been opened before. What stands within `@if (box.used)` isn't made for a box that nobody opens. */
  used = false;

  open() {
    this.show = this.used = true;
  }
  close() {
    this.show = false;
  }
  protected leave() {
    this.close();
    this.closeModal.emit();
  }
}
