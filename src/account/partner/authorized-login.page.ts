import { Component } from '@angular/core';
import { api } from '../../core/api';
import { CommonData } from '../../core/data/common-data';
import { WayBack } from '../../framework/box/way-back.directive';
import { HtmlWordsPipe } from '../../framework/pipes/html.pipe';
import { PageBarComponent } from '../../framework/widgets/page-bar.component';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';
import { StateComponent } from '../../framework/widgets/state.component';
import { AuthCorePage } from './auth-core.page';
import { AuthExplainComponent } from './auth-explain.component';

/** The same requests in fewer steps: a sign-in without a choice of accounts, and a payment without a top-up. */
@Component({
  selector: 'page-authorized-login',
  imports: [AuthExplainComponent, HtmlWordsPipe, PageBarComponent, PageWrapComponent, StateComponent, WayBack],
  template: `
    <page-wrap (wayBack)="goBack()">
      <page-bar [title]="isLogin ? '授权登录' : '授权支付'" [back]="goBack" />
      <main class="stack">
        @if (game) {
          <auth-explain
            permission="获得你的用户账户、昵称等公开信息"
            [authShowData]="{ cpName: authShowData.cpName, cpIcon: authShowData.cpIcon, cpAuthType: 'login' }"
          />
        } @else {
          <x-state [loading]="!failure" [failed]="failure" (retry)="initAll()" />
        }
      </main>
      @if (game && isLogin) {
        <div class="foot">
          <button type="button" class="btn yes" [attr.aria-busy]="paying.running" (click)="confirmAuthorizedClick()">
            确认登录
          </button>
        </div>
      } @else if (game && figures) {
        <section class="purse plaque city">
          <h2 [innerHTML]="authShowData.cpName + '消费' | htmlWords"></h2>
          <p class="sum">
            <img class="token" [src]="figures.icon || 'assets/imgs/authorized_logo.png'" alt="" />
            <span>
              <b class="num">{{ textOf(figures.cpNeedTokenVal) }}</b> {{ figures.cpNeedTokenTypeName }}
            </span>
            <span class="end num">(余额:{{ textOf(figures.userTokeBalanceVal) }})</span>
          </p>
          @if (figures.isUnsettled) {
            <p class="tip" role="status">{{ maybePaid }}</p>
          }
          <button type="button" class="btn yes" (click)="authToPay()">去支付</button>
        </section>
      }
    </page-wrap>
  `,
})
export class AuthorizedLoginPage extends AuthCorePage {
  override pageName = 'AuthorizedLoginPage';
  /** Which request waits was noted when it came. */
  override readonly params = { authTypeVal: CommonData.inst.isAuthTypeBy3rd };
  protected override chooseAccount() {} // the server takes the player's own

  async confirmAuthorizedClick() {
    const { request, game } = this;
    if (!request || !game || this.paying.running) return;
    const done = await this.paying.run(() => api.user.loginFor3rdApp({ request: structuredClone(request.data) }));
    const answer = done?.result?.result;
    if (answer) void api.energy.startMining({ gId: game.id });
    await this.end(answer ?? { code: 1, errMsg: '未知错误' });
  }
}
