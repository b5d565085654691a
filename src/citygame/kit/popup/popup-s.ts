import { Component, Input, output } from '@angular/core';
import { PopupBox } from './box';

export interface PopupButton {
  str: string;
  /** Truthy: the button confirms and the host closes the box. Falsy: the button only closes the box. */
  flag: unknown;
}
export interface PopupOptions {
  /** Stay for later openings. */
  title?: string;
  btns?: PopupButton[];
  /** For this opening only. */
  msg?: string;
  callBack?: (answer: { str: string }) => void;
  /** Close the box once `callBack` has run. */
  close?: boolean;
}

/** The small box, for notices and confirmations. The first button stands at the right. */
@Component({
  selector: 'cg-popup-s',
  template: `
    @if (show) {
      <div class="over" (click)="closeModalHandel()">
        <div class="backdrop" [style.opacity]="opacity"></div>
        <section
          class="popup"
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
          <div class="body">
            @if (popMsg) {
              <p class="msg">{{ popMsg }}</p>
            }
            <ng-content />
          </div>
          @if (btns.length) {
            <div class="actions">
              @for (btn of btns; track $index) {
                <button type="button" class="btn" [class.yes]="$first" (click)="confirmBtn(btn)">{{ btn.str }}</button>
              }
            </div>
          }
        </section>
      </div>
    }
  `,
  styleUrl: './popup.css',
})
export class CgPopupS extends PopupBox {
  readonly pageName = 'CgPopups';
  @Input() btns: PopupButton[] = [];
  /** Its entrance and its exit. */
  @Input() animation = { ain: 'zoomInUp', aout: 'zoomOut' };
  readonly confirm = output<{ str: string }>();
  popMsg = '';
  private callBack?: PopupOptions['callBack'];
  private closeAfterCallBack = false;
  private openings = 0;

  /** Tells the player something. */
  openNoticeMsg(msg: string, title = '温馨提示') {
    this.open({ msg, title, btns: [{ str: '确定', flag: 0 }] });
  }
  /** Asks first: only "确定" goes on. */
  openConfirm(msg: string, callBack: () => void, title = '温馨提示') {
    const btns = [
      { str: '确定', flag: 1 },
      { str: '取消', flag: 0 },
    ];
    this.open({ msg, title, btns, callBack, close: true });
  }
  open(options: PopupOptions = {}) {
    this.openings++;
    this.enter(this.animation.ain, () => (this.opacity = 0.3));
    this.title = options.title || this.title || '温馨提示';
    this.btns = options.btns ?? this.btns;
    this.popMsg = options.msg ?? '';
    this.callBack = options.callBack;
    this.closeAfterCallBack = !!options.close;
  }
  close() {
    this.leave(this.animation.aout);
  }
  confirmBtn({ str, flag }: PopupButton) {
    if (this.isLeaving) return;
    if (!flag) return this.close();
    const { callBack, closeAfterCallBack, openings } = this;
    this.confirm.emit({ str });
    callBack?.({ str });
    const reopened = openings !== this.openings; // the answer has put another question
    if (callBack && closeAfterCallBack && !reopened) this.close();
  }
}
