import { Component, input, output } from '@angular/core';
import { api } from '../../core/api';
import { copysome } from '../../core/util/document';
import { BoxComponent } from '../../framework/box/box.component';
import { CommonAlert } from '../../framework/common-alert';
import { Deed } from '../../framework/deed';
import { pageHelp } from '../../framework/page-help';
import { Icon } from '../../theme/icon';

/**
 * Tells a player how to show the platform's official account in WeChat who he is: he sends it the code that this box
 * holds. The server only knows afterwards, so ask it again when the box closes and when the player returns to the app.
 *
 *     <wechat-code #wechat (closed)="check()" />
 *     <button [attr.aria-busy]="wechat.asking.running" (click)="wechat.open()">验证</button>
 */
@Component({
  selector: 'wechat-code',
  imports: [BoxComponent, Icon],
  template: `
    @if (bindCodeVal) {
      <x-box [label]="heading()" (shut)="close()">
        <div class="body">
          <h2>{{ heading() }}</h2>
          <button type="button" class="copy" (click)="copy()">
            <b class="num">{{ bindCodeVal }}</b>
            <span class="mini"><x-icon name="copy" />点击复制验证码</span>
          </button>
          <div class="small-print">
            <h3>操作步骤：</h3>
            <p>1. 关注公众号"QXORA"。</p>
            <p>2. 复制以上验证码，并通过微信发送到"QXORA"公众号，即可验证成功。</p>
          </div>
        </div>
        <div class="actions">
          <button type="button" class="btn yes" [attr.aria-busy]="checking.running" (click)="confirm()">
            {{ done() || '复制验证码' }}
          </button>
        </div>
      </x-box>
    }
  `,
  styles: `
    .body {
      gap: var(--s3);
    }
    h2 {
      margin: 0;
      font-size: var(--t-lg);
      text-align: center;
      text-wrap: balance;
    }
    .copy {
      display: grid;
      justify-items: center;
      min-height: var(--tap);
    }
    .copy > b {
      font-size: calc(32px * var(--zoom));
      line-height: 1.4;
      letter-spacing: 0.1em;
      color: var(--accent);
    }
    .mini {
      text-decoration: underline;
    }
  `,
})
export class WechatCodeComponent {
  readonly heading = input('请按以下步骤验证微信公众号');
  /** A button that asks the server whether it has heard, in place of the one that copies. */
  readonly done = input('');
  readonly closed = output();
  readonly asking = new Deed({ inForm: true });
  readonly checking = new Deed({ inForm: true });
  bindCodeVal = '';
  /** The player has a code, and may be sending it. */
  sending = false;

  async open() {
    const answer = await this.asking.run(() => api.user.getWeixinBindCode(null));
    this.bindCodeVal = answer?.result?.code ?? '';
    if (this.bindCodeVal) return void (this.sending = true);
    const message = this.asking.fault || (answer && '没有收到验证码，请稍后重试');
    if (message) pageHelp.alert({ title: '获取微信验证码失败', message, buttons: ['确认'] });
  }
  copy() {
    const title = copysome(this.bindCodeVal) ? '复制验证码成功' : '复制验证码失败';
    CommonAlert.inst.createAlert({ title, enableBackdropDismiss: false });
  }
  /** A code that could not be copied stays to be read. */
  confirm() {
    if (this.done()) return void this.check();
    if (!copysome(this.bindCodeVal)) return this.copy();
    pageHelp.toast('复制验证码成功');
    this.close();
  }
  private async check() {
    const answer = await this.checking.run(() => api.user.isBoundWeixin(null));
    if (!answer && !this.checking.fault) return;
    const isBound = !!answer?.result?.openId;
    pageHelp.alertMsg(isBound ? '微信验证成功' : this.checking.fault || '还没有收到您的验证码，请发送后再确认');
    if (isBound) this.close();
  }
  close() {
    this.bindCodeVal = '';
    this.closed.emit();
  }
}
