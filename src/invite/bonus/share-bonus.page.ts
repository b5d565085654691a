/*
 * Shows the CNY balance and the list of withdrawals, and takes a new withdrawal from input to
 * answer. A tap checks the typed amount against the balance, asks the player, then sends the
 * request through the withdrawing deed. The event withdrawn makes the page read balance and list
 * anew, also when another instance of it sent the request. Meanwhile a timer asks every three
 * seconds about the rows that still wait.
 */
import { Component, viewChild } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { api } from '../../core/api';
import { TokenData } from '../../core/data/token-data';
import { TokenType } from '../../core/enums/token-type';
import { WithdrawState } from '../../core/enums/wallet';
import { pictureData } from '../../core/media/picture-data';
import { Failure } from '../../core/rpc/failure';
import { decimal } from '../../core/util/decimals';
import { fillZero, numberOf, numberToComputeString } from '../../core/util/numbers';
import { answerOf } from '../../core/rpc/answer-of';
import { BLKComponent } from '../../framework/blk-component';
import { BoxComponent } from '../../framework/box/box.component';
import { Deed } from '../../framework/deed';
import { pageHelp } from '../../framework/page-help';
import { PagedList } from '../../framework/paged-list';
import { Reading } from '../../framework/reading';
import { BlkHeaderComponent } from '../../framework/widgets/blk-header.component';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';
import { PagedEndComponent } from '../../framework/widgets/paged-end.component';
import { type WithdrawLogRow, minWithdrawal, standing, withdrawRow, withdrawalOf } from './withdraw-rows';
import { withdrawn } from './withdrawn';
import { WechatCodeComponent } from '../../me';
import { Icon } from '../../theme/icon';

/** What the server answers while the player's WeChat isn't verified. */
const NOT_VERIFIED = 1008;

/** The bonus for holding QXT: its balance in yuan, and its way to WeChat. */
@Component({
  selector: 'page-share-bonus',
  imports: [
    BlkHeaderComponent,
    BoxComponent,
    FormsModule,
    Icon,
    PagedEndComponent,
    PageWrapComponent,
    WechatCodeComponent,
  ],
  templateUrl: './share-bonus.page.html',
  styleUrl: './share-bonus.page.css',
})
export class ShareBonusPage extends BLKComponent {
  override pageName = 'ShareBonusPage';
  readonly userInputWithdrawMin = minWithdrawal;
  readonly icon = pictureData.getPicture('withdraw/wechat_icon.png');
  /** In yuan; nothing until it is known. */
  balance?: number;
  readonly reading = new Reading();
  withdrawUserVal = '';
  /** The amount of the withdrawal that has just been accepted. */
  withdrawRealVal?: number;
  readonly withdrawing = new Deed({ name: 'withdrawalsLoading', inForm: true, payment: 'bonus', what: '提现' });
  /** From the tap on until the player has decided and the answer is there. */
  private isAsking = false;
  private readonly wechat = viewChild.required(WechatCodeComponent);
  /**
   * Loads 15 logs a page and turns them into rows at the same time; Promise.all keeps the server's
   * order.
   */
  readonly withdrawals = new PagedList<WithdrawLogRow>(15, async ({ pageNum: pageNo, pageSize }) => {
    const { logs = [] } = await answerOf(api.wallet.getMyWithdrawLogs({ tokenType: TokenType.CNY, pageNo, pageSize }));
    return Promise.all(logs.map(withdrawRow));
  });

  protected override onInit() {
    this.setInterval(() => this.updateWaitWithdraw(), 3000);
    // The same reading as on entering, because a withdrawal changes both the balance and the list.
    this.listenTo(withdrawn, () => this.willEnter());
  }
  willEnter() {
    void this.initUserBonus();
    void this.withdrawals.restart();
  }

  /**
   * Marks the balance as modified before asking for it, since a kept value would hide money that
   * came or went. The promise lets a caller wait for the end of the reading.
   */
  initUserBonus() {
    const item = TokenData.inst.getUserTokenInfoItem(TokenType.CNY);
    item.setModified();
    return this.reading.run(
      () => item.getData(),
      token => {
        const balance = numberOf(token?.balance);
        // Thrown before the assignment, so an unusable answer leaves the earlier balance in place.
        if (!Number.isFinite(balance)) throw new Failure('余额加载失败');
        this.balance = balance;
      },
    );
  }
  /** With two to six decimals and thousands apart. */
  money(value: number) {
    // Splits at the point so that only the whole part is grouped: 1234.5 is padded to 1234.50,
    // then 1234 is formatted and 50 is put back as it is.
    const [whole, ...fraction] = fillZero(decimal(value).decimalPlaces(6).toFixed(), 2).split('.');
    return [numberToComputeString(Number(whole)), ...fraction].join('.');
  }

  withdrawBonusClick() {
    // One question at a time, and none before the balance is known, as the check of the amount
    // compares with it.
    if (this.isAsking || this.withdrawing.running || this.balance === undefined) return;
    // A number is the amount to withdraw, a text the reason against it: 80 typed with a balance of
    // 50 gives a text, with 90 the number 80.
    const value = withdrawalOf(this.withdrawUserVal, this.balance);
    if (typeof value === 'string') {
      void this.initUserBonus(); // more may have come since
      return pageHelp.alert({ subTitle: value, buttons: ['确定'] });
    }
    // Set before the alert opens, so a second tap can't bring a second question. The alert can't
    // be dismissed by its backdrop, because only its two buttons lead to the flag being cleared.
    this.isAsking = true;
    pageHelp.alert({
      title: '确认提现',
      message: `提现金额： ${value} 元`,
      enableBackdropDismiss: false,
      buttons: [
        { text: '取消', handler: () => void (this.isAsking = false) },
        { text: '确认', handler: () => void this.confirmWithdraw(value) },
      ],
    });
  }
  /**
   * Sends the confirmed amount and shows how it ended: a toast if the page is gone, the accepted
   * amount on the page, the WeChat verification if that is lacking, or an alert with the fault.
   */
  private async confirmWithdraw(value: number) {
    // The balances are marked before the event goes out, so those who listen don't read old ones.
    const changed = async () => {
      await TokenData.inst.setAllUserTokenModified();
      withdrawn.emit();
    };
    const call = () => api.wallet.withdrawQXS({ value }, { hint: `提现：${value} 元` });
    const done = await this.withdrawing.run(call, changed);
    // Released only now, so the button stays shut from the tap until the answer.
    this.isAsking = false;
    if (this.withdrawing.unsure) this.withdrawUserVal = ''; // the button would withdraw it once more
    // The player may have left while the request ran; a text on this page would then be seen by
    // nobody.
    if (done && !this.host.isConnected) pageHelp.toast(`提现申请成功：${value} 元`);
    else if (done) this.withdrawRealVal = value;
    else if (this.withdrawing.code === NOT_VERIFIED) await this.wechat().open();
    else if (this.withdrawing.fault) pageHelp.alert({ ...this.withdrawing.faultUnder('提现失败'), buttons: ['确认'] });
  }

  /** Asks again how those stand that wait; money that came back is in the balance. */
  private async updateWaitWithdraw() {
    const withdrawIds = this.withdrawals.rows
      .filter(({ state }) => state === WithdrawState.Waiting)
      .map(({ id }) => id);
    // Without waiting rows the timer costs no request.
    if (!withdrawIds.length) return;
    const { error, result } = await api.wallet.getMyWithdrawLogsByIds({ withdrawIds });
    if (error) return console.error('提现状态:', error.message);
    for (const log of result?.logs ?? []) {
      // Looked up anew after the wait, since the list may have been restarted and the row may be
      // gone.
      const row = this.withdrawals.rows.find(({ id }) => id === log.id);
      // Rows whose state didn't move are left alone, which also keeps a reverted one from having
      // the balance read twice.
      if (!row || log.state === WithdrawState.Waiting || log.state === row.state) continue;
      // Changes the row in place: state and explanation are replaced, while id, amount and time
      // stay.
      Object.assign(row, await standing(log));
      if (log.state === WithdrawState.Reverted) void this.initUserBonus();
    }
  }

  toLedger() {
    void pageHelp.push('WalletDetailPage', { tokenType: TokenType.CNY });
  }
  toRules() {
    void pageHelp.push('BounsExplainPage');
  }
}
