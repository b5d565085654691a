/*
 * Shows the player's balances with their worth in yuan, and redeems gift codes. The rows are read
 * at each entry and each return to the app, and replace walletDatas as a whole; the worth is
 * worked out afterwards for each row and filled in when it is known. Between loads, events of the
 * token data keep the shown balances current. A redeemed code marks the tokens as changed and
 * starts the same load again.
 */
import { Component } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { api } from '../../core/api';
import { TokenData } from '../../core/data/token-data';
import type { TokenType } from '../../core/enums/token-type';
import { BLKComponent } from '../../framework/blk-component';
import { BoxComponent } from '../../framework/box/box.component';
import { CommonAlert } from '../../framework/common-alert';
import { Deed } from '../../framework/deed';
import { onReturn } from '../../framework/on-return';
import { pageHelp } from '../../framework/page-help';
import { HtmlWordsPipe } from '../../framework/pipes/html.pipe';
import { Reading } from '../../framework/reading';
import { BlkHeaderComponent } from '../../framework/widgets/blk-header.component';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';
import { StateComponent } from '../../framework/widgets/state.component';
import { Icon } from '../../theme/icon';
import { balanceText, cnyText } from '../amounts';
import { WalletTokenRow, walletRows } from '../wallet-rows';

/** Every token with what the player holds of it, and gift codes to redeem. */
@Component({
  selector: 'page-wallet',
  imports: [
    ...[FormsModule, HtmlWordsPipe, Icon],
    ...[BlkHeaderComponent, BoxComponent, PageWrapComponent, StateComponent],
  ],
  templateUrl: './wallet.page.html',
  styleUrl: './wallet.page.css',
})
export class WalletPage extends BLKComponent {
  override pageName = 'WalletPage';
  /** None until the first load has ended. */
  walletDatas?: WalletTokenRow[];
  readonly reading = new Reading();
  readonly balanceText = balanceText;

  showRedeemCode = false;
  redeemCodeVal = '';
  readonly redeeming = new Deed({ inForm: true });
  /**
   * Tokens that already have a listener. It outlives the rows, which are replaced at each load.
   */
  private readonly followed = new Set<TokenType>();

  constructor() {
    super();
    onReturn(() => this.initWallet());
  }
  willEnter() {
    void this.initWallet();
  }

  initWallet() {
    return this.reading.run(walletRows, rows => {
      for (const row of rows) {
        // The worth known so far is carried over if the balance is the same, so the text doesn't
        // vanish and reappear at each load. With another balance it would be wrong, so it stays
        // empty until showWorth is done.
        const shown = this.walletDatas?.find(({ type, balance }) => type === row.type && balance === row.balance);
        row.exchagneCNY = shown?.exchagneCNY;
        void this.showWorth(row);
        this.follow(row.type);
      }
      this.walletDatas = rows;
    });
  }
  private async showWorth(row: WalletTokenRow) {
    const { balance } = row;
    const text = await cnyText(row.type, balance);
    // The balance may have changed while the rate was awaited. Then this text belongs to the old
    // amount and is dropped; the call made for the new balance writes its own.
    if (balance === row.balance) row.exchagneCNY = text;
  }
  /** A payment that began elsewhere may end while the player looks at his balances. */
  private follow(type: TokenType) {
    if (this.followed.has(type)) return;
    this.followed.add(type);
    this.listenTo(TokenData.inst.getUserTokenInfoItem(type).onUpdatedEvent, ({ balance }) => {
      // The row is looked up when the event comes, not when the listener is added, because by then
      // a later load may have put another object in its place.
      const row = this.walletDatas?.find(row => row.type === type);
      if (!row || row.balance === balance) return;
      row.balance = balance;
      void this.showWorth(row);
    });
  }
  goToDetail({ type }: WalletTokenRow) {
    void pageHelp.push('WalletDetailPage', { tokenType: type });
  }

  convertGift() {
    this.showRedeemCode = true;
  }
  closeExchangeGiftModel() {
    this.redeemCodeVal = '';
    this.showRedeemCode = false;
  }
  async confirmExchangeGift() {
    if (this.redeeming.running) return;
    // Spaces around a pasted code are removed, and a code of nothing but spaces counts as empty.
    const cdk = this.redeemCodeVal.trim();
    if (!cdk) return this.tell('兑换码不能为空!');
    const done = await this.redeeming.run(
      () => api.activity.useCDK({ cdk }),
      () => void this.gained(),
    );
    if (!done) return this.tell(this.redeeming.fault); // the code stays: often only one letter is wrong
    if (this.redeemCodeVal.trim() === cdk) this.closeExchangeGiftModel(); // or he types the next one by now
    this.tell(done.result?.desc || '兑换成功');
  }
  /** Codes hold tokens, and goods for the city game. */
  private async gained() {
    // The tokens are marked first, so that the load that follows doesn't show the balances from
    // before the code.
    await TokenData.inst.setAllUserTokenModified();
    void this.initWallet();
    // The city game's code is loaded only at this point, which keeps it out of what the wallet
    // page needs to open.
    const { cityGameMethod } = await import('../../citygame/data');
    cityGameMethod.updateResState();
  }
  /** Nothing of what he has been told already. */
  private tell(text: string) {
    if (!text) return;
    CommonAlert.inst.createAlert({
      title: '温馨提示',
      subTitle: text,
      enableBackdropDismiss: false,
      button1: { text: '关闭' },
    });
  }
}
