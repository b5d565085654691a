import { Component, Input, booleanAttribute, output } from '@angular/core';
import { BoxComponent } from '../../../framework/box/box.component';
import { ignoreSecondTap } from '../../../framework/box/second-tap';
import type { Deed } from '../../../framework/deed';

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
  /** While a promise of it runs, its button is busy. */
  callBack?: (answer: { str: string }) => unknown;
  /** Close the box once `callBack` has run, unless it gives false. */
  close?: boolean;
}

/** The small box, for notices and confirmations. The first button stands at the right. */
@Component({
  selector: 'cg-popup-s',
  imports: [BoxComponent],
  template: `
    @if (show) {
      <x-box [title]="title" [fixed]="fixed" (shut)="leave()">
        <div class="body">
          @if (popMsg) {
            <p class="msg">{{ popMsg }}</p>
          }
          <ng-content />
        </div>
        @if (btns.length) {
          <div class="actions">
            @for (btn of btns; track $index) {
              <button
                type="button"
                class="btn"
                [class.yes]="$first"
                [attr.aria-busy]="btn === busy"
                [attr.data-control]="$first ? 'confirm' : null"
                (click)="confirmBtn(btn)"
              >
                {{ btn.str }}
              </button>
            }
          </div>
        }
      </x-box>
    }
  `,
})
export class CgPopupS {
  readonly pageName = 'CgPopups';
  @Input() title = '';
  @Input() btns: PopupButton[] = [];
  /** The player can't close it but by its buttons. */
  @Input({ transform: booleanAttribute }) fixed = false;
  readonly confirm = output<{ str: string }>();
  /** The player has closed it; the host has nothing to do for that. */
  readonly closeModal = output<void>();
  show = false;
  popMsg = '';
  busy?: PopupButton;
  private callBack?: PopupOptions['callBack'];
  private closeAfterCallBack = false;
  private openings = 0;

  /** Tells the player something; an empty text says nothing. */
  openNoticeMsg(msg: string, title = '温馨提示') {
    if (msg) this.open({ msg, title, btns: [{ str: '确定', flag: 0 }] });
  }
  /** That something failed. Without an answer nobody knows, and no word of a failure stands beside that. */
  tellFault(deed: Deed, what: string, title?: string) {
    this.openNoticeMsg(deed.faultOf(what), deed.unsure ? undefined : title);
  }
  /** Asks first: only "确定" goes on. */
  openConfirm(msg: string, callBack: () => unknown, title = '温馨提示') {
    const btns = [
      { str: '确定', flag: 1 },
      { str: '取消', flag: 0 },
    ];
    this.open({ msg, title, btns, callBack, close: true });
  }
  open(options: PopupOptions = {}) {
    this.openings++;
    ignoreSecondTap(); // it may show another question in place of the first
    this.show = true;
    this.busy = undefined;
    this.title = options.title || this.title || '温馨提示';
    this.btns = options.btns ?? this.btns;
    this.popMsg = options.msg ?? '';
    this.callBack = options.callBack;
    this.closeAfterCallBack = !!options.close;
  }
  close() {
    this.show = false;
  }
  /** Where there is one button, there is nothing to decide: the ✕ does the same. */
  protected leave() {
    if (this.btns.length === 1 && this.btns[0].flag) return void this.confirmBtn(this.btns[0]);
    this.close();
    this.closeModal.emit();
  }
  async confirmBtn(btn: PopupButton) {
    const { str, flag } = btn;
    if (!flag) return this.close();
    if (this.busy) return;
    const { callBack, closeAfterCallBack, openings } = this;
    this.confirm.emit({ str });
    let answer = callBack?.({ str });
    if (answer instanceof Promise) {
      this.busy = btn;
      answer = await answer.finally(() => this.busy === btn && (this.busy = undefined));
    }
    const reopened = openings !== this.openings; // the answer has put another question
    if (callBack && closeAfterCallBack && answer !== false && !reopened) this.close();
  }
}
