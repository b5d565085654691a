import { Component } from '@angular/core';
import { PopupBox } from './box';

/** The larger box, for forms and longer content; the host puts everything but the title into it. */
@Component({
  selector: 'cg-popup',
  template: `
    @if (show) {
      <div class="over" (click)="closeModalHandel()">
        <div class="backdrop" [style.opacity]="opacity"></div>
        <section
          class="popup large"
          role="dialog"
          aria-modal="true"
          [attr.aria-label]="title"
          [style.animation-name]="playing"
          (animationend)="animationEnd($event)"
          (click)="cancelBubble($event)"
        >
          @if (title) {
            <h2>{{ title }}</h2>
          }
          <div class="body"><ng-content /></div>
        </section>
      </div>
    }
  `,
  styleUrl: './popup.css',
})
export class CgPopup extends PopupBox {
  readonly pageName = 'CgPopup';

  open() {
    this.enter('zoomIn');
    this.opacity = 0.3;
  }
  close() {
    this.leave('zoomOut');
  }
}
