/*
 * Lets the player enter an invitation code and sends it to the server. A blank field counts as
 * skipping and returns to the root page. Otherwise `inviteNextBtn` runs the request through
 * `binding`, which tells whether one is under way and holds the fault text, and the outcome ends
 * either in `codeerr` under the field or in an alert with the reward.
 */
import { Component } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { api } from '../../core/api';
import { TokenData } from '../../core/data/token-data';
import { UserData } from '../../core/data/user-data';
import { safeDiv } from '../../core/util/decimals';
import { BLKComponent } from '../../framework/blk-component';
import { CommonAlert } from '../../framework/common-alert';
import { Deed } from '../../framework/deed';
import { pageHelp } from '../../framework/page-help';
import { pageParams } from '../../framework/pages';
import { BlkHeaderComponent } from '../../framework/widgets/blk-header.component';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';

/** Names the friend who brought the player here; both are rewarded. */
@Component({
  selector: 'page-invite-code',
  imports: [BlkHeaderComponent, FormsModule, PageWrapComponent],
  template: `<page-wrap>
    <blk-header title="邀请码" />
    <main class="stack">
      <form class="card" (ngSubmit)="inviteNextBtn()">
        <label class="head" for="code">启明链邀请码</label>
        <div class="field">
          <input
            id="code"
            name="code"
            placeholder="请输入启明链邀请码（选填）"
            autocomplete="off"
            [(ngModel)]="codeValue"
            (ngModelChange)="codeerr = ''"
          />
        </div>
        <p class="tip" role="alert">{{ codeerr }}</p>
        <button class="btn yes full" [attr.aria-busy]="binding.running">确定</button>
      </form>
      <section class="row top card small-print">
        <div class="main">
          <h2>奖励规则</h2>
          <p>1、填写邀请码，立即获得50{{ NAMES.QXT }}的奖励。</p>
          <p>2、每邀请一个好友并邀请码填写，你就可以获得50{{ NAMES.QXT }}的奖励。</p>
          <p>3、每个用户最多可邀请10个好友。</p>
        </div>
      </section>
    </main>
  </page-wrap>`,
})
export class InviteCodePage extends BLKComponent {
  override pageName = 'InviteCodePage';
  readonly params = pageParams<{ phoneVal?: string } | undefined>();
  codeValue = '';
  codeerr = '';
  readonly binding = new Deed({ name: 'setInviteCode', inForm: true });

  async inviteNextBtn() {
    // A second tap during the request is dropped, so the code is not sent twice at once.
    if (this.binding.running) return;
    this.codeerr = '';
    // Taken at the tap: typing on while the user data loads doesn't change what is sent.
    const { codeValue: inviteCode } = this;
    if (!inviteCode.trim()) return void pageHelp.popToRoot();
    const changed = () => {
      UserData.inst.userInfo.setModified();
      void TokenData.inst.setAllUserTokenModified();
    };
    const bind = async () => {
      // The number from the user data wins; `phoneVal` from the page's parameters serves only
      // where that is null or undefined.
      const user = await UserData.inst.userInfo.getData(); // not whoever typed his number on this phone last
      return api.user.setInviteCode({ phone: user?.phone ?? this.params?.phoneVal ?? '', inviteCode });
    };
    const done = await this.binding.run(bind, changed);
    // The order matters: no `done` means the deed has a fault text of its own, a missing `result`
    // is shown as a network error, and only a `state` of exactly true counts as success.
    if (!done) this.codeerr = this.binding.fault;
    else if (!done.result) this.codeerr = '网络错误，请重试';
    else if (done.result.state !== true) this.codeerr = '邀请码输入错误，请检查邀请码是否存在';
    else this.showAlert(done.result.QXS);
  }
  /** The reward comes in millionths. */
  private showAlert(reward?: number) {
    // 50_000_000 gives 50 before the token's name; with 0 or no reward the amount is left out and
    // the sentence still reads whole.
    const amount = reward ? `${safeDiv(reward, 1_000_000)}${this.NAMES.QXT}的` : '';
    CommonAlert.inst.createAlert({
      title: '恭喜!',
      subTitle: `您已获得${amount}填写邀请码奖励！`,
      enableBackdropDismiss: false,
      button1: { text: 'OK' },
    });
  }
}
