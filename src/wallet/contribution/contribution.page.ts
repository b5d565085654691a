/*
 * Shows the QXTA balance with its icon and, below it, the ledger of that token. Everything is read
 * again on each entry, and the three readings run independently, so one that fails doesn't stop
 * the others.
 */
import { Component, viewChild } from '@angular/core';
import { TokenData } from '../../core/data/token-data';
import { TokenType } from '../../core/enums/token-type';
import { decimal } from '../../core/util/decimals';
import { BLKComponent } from '../../framework/blk-component';
import { BlkHeaderComponent } from '../../framework/widgets/blk-header.component';
import { FoldComponent } from '../../framework/widgets/fold.component';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';
import { WalletLedgerComponent } from '../ledger/wallet-ledger.component';

/** The player's contribution points, which are a token of their own, and how they came and went. */
@Component({
  selector: 'page-wallet-contribution',
  imports: [BlkHeaderComponent, FoldComponent, PageWrapComponent, WalletLedgerComponent],
  templateUrl: './contribution.page.html',
})
export class walletContributionPage extends BLKComponent {
  override pageName = 'walletContributionPage';
  readonly tokenType = TokenType.QXTA;
  /** With two decimals. */
  balance = '--';
  failed = false;
  icon = '';
  private readonly ledger = viewChild(WalletLedgerComponent);

  willEnter() {
    void this.getQXTA();
    void TokenData.inst.getTokenIcon(this.tokenType).then(icon => (this.icon = icon));
    // The query yields nothing until the view has been rendered with a ledger in it; then there is
    // nothing to restart yet.
    this.ledger()?.restart();
  }
  async getQXTA() {
    this.failed = false;
    try {
      const held = await TokenData.inst.getUserTokenInfoData(this.tokenType);
      // toFixed gives text and keeps trailing zeros: 12.3 shows as 12.30. When the reading fails
      // or finds no record, the former text stays and only `failed` changes.
      if (held) this.balance = decimal(held.balance).toFixed(2);
      else this.failed = true;
    } catch (error) {
      console.error(error);
      this.failed = true;
    }
  }
}
