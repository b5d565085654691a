/*
 * Fetches the deposit address of one token and lists the deposits made so far. The token is fixed
 * when the page is created, and both the address and the icon are asked for once, in onInit. The
 * list is restarted on each entry instead, because its states change with time. The address
 * reaches the template through currencyAddress, which stays empty until the server has named one.
 */
import { Component } from '@angular/core';
import { api } from '../../core/api';
import type { ChainTransferRecord } from '../../core/api/block-chain';
import { TokenData } from '../../core/data/token-data';
import { TokenType } from '../../core/enums/token-type';
import { Failure } from '../../core/rpc/failure';
import { copysome } from '../../core/util/document';
import { answerOf } from '../../core/rpc/answer-of';
import { BLKComponent } from '../../framework/blk-component';
import { CommonAlert } from '../../framework/common-alert';
import { PagedList } from '../../framework/paged-list';
import { pageParams } from '../../framework/pages';
import { Reading } from '../../framework/reading';
import { BlkHeaderComponent } from '../../framework/widgets/blk-header.component';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';
import { QrCodeComponent } from '../../framework/widgets/qr-code.component';
import { StateComponent } from '../../framework/widgets/state.component';
import { ChainRecordsComponent } from './chain-records.component';

/** The address on the chain that pays into the player's account, and what has come in by it. */
@Component({
  selector: 'page-wallet-recharge',
  imports: [BlkHeaderComponent, ChainRecordsComponent, PageWrapComponent, QrCodeComponent, StateComponent],
  templateUrl: './wallet-recharge.page.html',
  styleUrl: './wallet-recharge.page.css',
})
export class WalletRechargePage extends BLKComponent {
  override pageName = 'WalletRechargePage';
  /** A link from the server opens the page without parameters. */
  readonly params = pageParams<{ currencyType: TokenType } | undefined>();
  readonly currencyType = this.params?.currencyType ?? TokenType.QXT;
  /**
   * A numeric enum maps a value back to its name, so this is the name of the member; a number that
   * the enum lacks gives an empty text.
   */
  readonly ticker = TokenType[this.currencyType] ?? '';
  icon = '';
  currencyAddress = '';
  readonly reading = new Reading();
  readonly list = new PagedList<ChainTransferRecord>(15, async ({ pageNum: pageNo, pageSize }) => {
    // An answer without a list counts as an empty page.
    const { list = [] } = await answerOf(api.blockChain.getDepositTransferListForApp({ pageNo, pageSize }));
    return list;
  });

  protected override onInit() {
    // Neither call waits for the other, so a slow icon doesn't hold up the address.
    void this.initQRCode();
    void TokenData.inst.getTokenIcon(this.currencyType).then(icon => (this.icon = icon));
  }
  willEnter() {
    void this.list.restart(); // the states go on while the player looks elsewhere
  }
  initQRCode() {
    return this.reading.run(
      () => answerOf(api.blockChain.getBlockWalletAddress({ tokenType: this.currencyType })),
      ({ address }) => {
        // Thrown before the assignment, so an answer without an address leaves currencyAddress as
        // it was.
        if (!address) throw new Failure('没有取得充币地址');
        this.currencyAddress = address;
      },
    );
  }
  copyAddressClick(text: string) {
    // The copying happens while the title is being worked out: what copysome returns picks the
    // words.
    CommonAlert.inst.createAlert({
      title: copysome(text) ? '复制地址成功' : '复制地址失败，请重新尝试',
      cssClass: 'withdrawAlertClass',
      enableBackdropDismiss: false,
    });
  }
}
