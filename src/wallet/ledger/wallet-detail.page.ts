/*
 * Shows one token of the player: name, description, balance, its worth in yuan and the ledger. On
 * each entry the description, the balance and the right to transfer are read side by side, each
 * with its own handling of errors. Balances arrive on two ways, from that reading and from an
 * update event, and both end in `show`, which keeps balance, failure mark and worth in step. The
 * flags set from the token decide which further pages can be opened.
 */
import { Component, viewChild } from '@angular/core';
import type { UserTokenInfo } from '../../core/api/wallet';
import { CommonData } from '../../core/data/common-data';
import { TokenData } from '../../core/data/token-data';
import { UserData } from '../../core/data/user-data';
import { TaskParamName } from '../../core/enums/task';
import { TokenType } from '../../core/enums/token-type';
import { pictureData } from '../../core/media/picture-data';
import { appConfig } from '../../core/settings/app-config';
import { BLKComponent } from '../../framework/blk-component';
import { pageHelp } from '../../framework/page-help';
import { pageParams } from '../../framework/pages';
import { HtmlPipe, HtmlWordsPipe } from '../../framework/pipes/html.pipe';
import { BlkHeaderComponent } from '../../framework/widgets/blk-header.component';
import { FoldComponent } from '../../framework/widgets/fold.component';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';
import { balanceText, cnyText } from '../amounts';
import { WalletLedgerComponent } from './wallet-ledger.component';

/** One token of the player: what he holds of it, what it is, and its ledger. */
@Component({
  selector: 'page-wallet-detail',
  imports: [BlkHeaderComponent, FoldComponent, HtmlPipe, HtmlWordsPipe, PageWrapComponent, WalletLedgerComponent],
  templateUrl: './wallet-detail.page.html',
})
export class WalletDetailPage extends BLKComponent {
  override pageName = 'WalletDetailPage';
  /** A link from the server opens the page without parameters. */
  readonly params = pageParams<{ tokenType: TokenType } | undefined>();
  readonly userWalletTokenType = this.params?.tokenType ?? TokenType.QXT;
  readonly isQXS = this.userWalletTokenType === TokenType.QXS;
  readonly isCNY = this.userWalletTokenType === TokenType.CNY;
  /** Only QXT moves to and from the chain. */
  readonly canRecharge = this.userWalletTokenType === TokenType.QXT;
  readonly canWithdraw = this.canRecharge;
  readonly withdrawRechargeConfig = appConfig.withdraw_recharge_open;

  /**
   * The name from the enum serves until initUserTokenInfo brings the server's.
   */
  tokenName = TokenType[this.userWalletTokenType] ?? '';
  icon = '';
  introduceText = '';
  balance?: number;
  balanceFailed = false;
  tokenCanExchangeCNYValue = '';
  transferValid = false;
  readonly balanceText = balanceText;
  private readonly ledger = viewChild(WalletLedgerComponent);

  /** A payment that began elsewhere may end while the player looks at the balance. */
  protected override onInit() {
    this.listenTo(TokenData.inst.getUserTokenInfoItem(this.userWalletTokenType).onUpdatedEvent, held => {
      // Before the first balance is known, the reading begun in willEnter does the work; an
      // unchanged balance needs no new ledger.
      if (this.balance === undefined || this.balance === held.balance) return;
      // `show` stores the balance before its first wait, so a second event with the same figure is
      // already dropped by the check above.
      void this.show(held);
      this.ledger()?.restart();
    });
  }
  willEnter() {
    void this.initUserTokenInfo();
    void this.initUserToken();
    void this.initTransfer();
    this.ledger()?.restart();
  }

  private async initUserTokenInfo() {
    try {
      const token = await TokenData.inst.getTokenInfoData(this.userWalletTokenType);
      // Without a token the method ends altogether, so the task below isn't submitted either.
      if (!token) return;
      this.tokenName = token.name ?? this.tokenName;
      this.icon = pictureData.getPicture(token.icon);
      this.introduceText = token.desc;
    } catch (error) {
      console.error(error); // the ticker stands for the name
    }
    // Stands after the catch, so it is reached after a failed reading too, when the name from
    // before is still in place.
    if (this.tokenName === TokenType[TokenType.QXT]) void UserData.inst.submitTask(TaskParamName.TASK_ORDINARY_LOG_QXT);
  }
  async initUserToken() {
    this.balanceFailed = false;
    try {
      const held = await TokenData.inst.getUserTokenInfoItem(this.userWalletTokenType).getData(true);
      // Awaited so that a failure in working out the worth also ends in the catch below.
      await this.show(held);
    } catch (error) {
      console.error(error);
      this.balanceFailed = true;
    }
  }
  private async show(held: Readonly<UserTokenInfo> | null) {
    this.balance = held?.balance;
    // Compared with undefined, so a balance of 0 is a valid one and not a failure.
    this.balanceFailed = this.balance === undefined;
    if (!held) return;
    const worth = await cnyText(this.userWalletTokenType, held.balance);
    // Another balance may have come in while the worth was worked out. If 10 has become 12 by now,
    // the worth of 10 is dropped, and the call that brought 12 sets its own.
    if (this.balance === held.balance) this.tokenCanExchangeCNYValue = worth;
  }
  /** Only the tokens that the server lists can be sent to others. */
  private async initTransfer() {
    try {
      const { transfer } = (await CommonData.inst.commonConfig.getData()) ?? {};
      // A missing configuration or token list gives false; if the reading throws, the former value
      // stays.
      this.transferValid = !!transfer?.tokens?.some(({ tokenType }) => tokenType === this.userWalletTokenType);
    } catch (error) {
      console.error(error);
    }
  }

  toTransferPage() {
    void pageHelp.push('TransferPage', { tokenType: this.userWalletTokenType });
  }
  goToUrl(kind: 'recharge' | 'withdraw' | 'rechargeQxs' | 'bonus') {
    const currency = { currencyType: this.userWalletTokenType };
    // The flag is checked here as well, so for a token other than QXT neither this nor the
    // withdrawal opens a page, whatever the template offers.
    if (kind === 'recharge' && this.canRecharge) void pageHelp.push('WalletRechargePage', currency);
    if (kind === 'withdraw' && this.canWithdraw) void pageHelp.push('WalletWithdrawPage', currency);
    if (kind === 'rechargeQxs') void pageHelp.push('RechargePage', currency);
    if (kind === 'bonus') void pageHelp.push('ShareBonusPage');
  }
}
