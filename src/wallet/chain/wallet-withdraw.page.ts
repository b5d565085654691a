/*
 * Takes an address and an amount, has them checked against the balance and the fee rule, and sends
 * the withdrawal once the player has agreed. Entering the page fills userTokenNum and feeConfig,
 * on which the getters and the check depend. A click turns the fields into a checked order, and
 * from there on only that order is passed along: to the question, then to the request. After
 * sending, the amount is emptied and balance, fee and list are read again.
 */
import { Component } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { api } from '../../core/api';
import type { ChainTransferRecord } from '../../core/api/block-chain';
import { TokenData } from '../../core/data/token-data';
import { TokenType } from '../../core/enums/token-type';
import { Failure } from '../../core/rpc/failure';
import { decimal } from '../../core/util/decimals';
import { numberOf, textOf } from '../../core/util/numbers';
import { answerOf } from '../../core/rpc/answer-of';
import { BLKComponent } from '../../framework/blk-component';
import { Deed } from '../../framework/deed';
import { markup, pageHelp } from '../../framework/page-help';
import { PagedList } from '../../framework/paged-list';
import { pageParams } from '../../framework/pages';
import { Reading } from '../../framework/reading';
import { atSeenPrice } from '../../framework/seen-price';
import { BlkHeaderComponent } from '../../framework/widgets/blk-header.component';
import { NumberInput } from '../../framework/widgets/number-input.directive';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';
import { sumWithFee } from '../amounts';
import { ChainRecordsComponent } from './chain-records.component';
import { FeeConfig, checkWithdrawal, maxDecimal, minValue, withdrawFee } from './withdrawal';

/** Pays a token out to an address on the chain, and lists what was paid out before. */
@Component({
  selector: 'page-wallet-withdraw',
  imports: [BlkHeaderComponent, ChainRecordsComponent, FormsModule, NumberInput, PageWrapComponent],
  templateUrl: './wallet-withdraw.page.html',
  styleUrl: './wallet-withdraw.page.css',
})
export class WalletWithdrawPage extends BLKComponent {
  override pageName = 'WalletWithdrawPage';
  /** A link from the server opens the page without parameters. */
  readonly params = pageParams<{ currencyType: TokenType } | undefined>();
  readonly currencyType = this.params?.currencyType ?? TokenType.QXT;
  readonly ticker = TokenType[this.currencyType] ?? '';
  readonly textOf = textOf;
  readonly maxDecimal = maxDecimal;

  address = '';
  withdrawNum: number | null = null;
  /** Unknown until the server has told them: nothing is sent before. */
  userTokenNum?: number;
  feeConfig?: FeeConfig;
  QXTA?: number;
  readonly reading = new Reading();
  readonly withdrawing = new Deed({ payment: 'withdrawal' });
  readonly list = new PagedList<ChainTransferRecord>(15, async ({ pageNum: pageNo, pageSize }) => {
    // Unlike the deposits, withdrawals are asked for by token. An answer without a list counts as
    // an empty page.
    const { list = [] } = await answerOf(
      api.blockChain.getBlockWithdrawList({ pageNo, pageSize, type: this.currencyType }),
    );
    return list;
  });

  willEnter() {
    void this.load();
    void this.list.restart(); // the states go on while the player looks elsewhere
  }
  load() {
    // Kept out of the reading below: getQXTA turns its own failure into an undefined balance, so
    // it can't stop a withdrawal.
    void this.getQXTA();
    // Promise.all rejects as soon as one of the two fails, so the reading succeeds only with both.
    // Each call stores its own result, which leaves nothing for the second callback to do.
    return this.reading.run(
      () => Promise.all([this.checkBalance(), this.getFeeForWithdrawFee()]),
      () => undefined,
    );
  }
  private async checkBalance() {
    const held = await TokenData.inst.getUserTokenInfoItem(this.currencyType).getData(true);
    // No record leaves the balance undefined, which means unknown and not zero; checkWithdrawal
    // then refuses with a message of its own.
    this.userTokenNum = held?.balance;
  }
  private async getFeeForWithdrawFee() {
    const call = api.blockChain.getFeeForWithdrawFee({ tokenType: this.currencyType, value: null });
    const { config } = await answerOf(call);
    // Number.isFinite converts nothing, so undefined, null, NaN and digits in a string all count
    // as unknown, while a fee of 0 is known.
    const isKnown = Number.isFinite(config?.feeRatio) && Number.isFinite(config?.feeMin);
    // Cleared before the throw, so that no later order is reckoned with an outdated fee rule.
    this.feeConfig = isKnown ? config : undefined;
    if (!isKnown) throw new Failure('获取手续费出错');
  }
  private async getQXTA() {
    this.QXTA = (await TokenData.inst.getUserTokenInfoData(TokenType.QXTA).catch(() => null))?.balance;
  }

  get overMax() {
    // Exactly the whole balance is not over the maximum here, though checkWithdrawal still refuses
    // it if a fee comes on top. An unknown balance gives false.
    return this.userTokenNum !== undefined && decimal(this.withdrawNum).gt(this.userTokenNum);
  }
  get feeNum() {
    const value = numberOf(this.withdrawNum);
    // With feeRatio 100 and feeMin 1, an amount of 250 costs 2.5, and 50 costs 1 because 0.5 lies
    // below the minimum.
    return this.feeConfig && value > 0 ? withdrawFee(value, this.feeConfig) : undefined;
  }
  get amountErrorTipsVal() {
    return numberOf(this.withdrawNum) < minValue ? `最低提币数量为${minValue}` : '';
  }

  /** What the player reads here is what is sent, whatever the fields hold by then. */
  confirmWithdrawClick() {
    // While a withdrawal is under way, a further click doesn't even bring up the question.
    if (this.withdrawing.running) return;
    const checked = checkWithdrawal(this.address, this.withdrawNum, this.userTokenNum, this.feeConfig);
    if ('obstacle' in checked) {
      void this.load(); // more may have come since
      return pageHelp.alertMsg(checked.obstacle);
    }
    const { value, fee, walletAddress } = checked;
    const [amount, charge] = [value, fee].map(number => textOf(number) + this.ticker);
    pageHelp.alert({
      title: '温馨提示',
      message: markup`<p>提币之前请仔细阅读注意事项</p><p>提币数量:<b>${amount}</b><br>手续费:<b>${charge}</b></p><p class="quote address">${walletAddress}</p>`,
      cssClass: 'withdrawAlertClass',
      enableBackdropDismiss: false,
      buttons: ['取消', { text: '继续', handler: () => void this.requestForWithdraw(checked) }],
    });
  }
  private async requestForWithdraw(order: { value: number; fee: number; walletAddress: string }) {
    // The sum that the player agreed to. `now` builds the same kind of text from a fee rule read
    // afresh; as both go through sumWithFee with the same value and ticker, they differ only if
    // the fee does.
    const sum = sumWithFee(order.value, order.fee, this.ticker);
    const now = async () => {
      await this.getFeeForWithdrawFee();
      // The assertion rests on getFeeForWithdrawFee, which throws unless it has just stored a
      // complete rule.
      return sumWithFee(order.value, withdrawFee(order.value, this.feeConfig!), this.ticker);
    };
    const send = () =>
      api.blockChain.requestForWithdraw({ tokenType: this.currencyType, ...order }, { hint: `提币：${sum}` });
    const done = await this.withdrawing.run(
      () => atSeenPrice(sum, now, send),
      () => this.changed(),
    );
    if (done) pageHelp.alertMsg('申请提币成功，请耐心等待到账！');
    else void this.load(); // the fee may have changed
  }
  /**
   * Runs after a lost answer as well as after a success, since the request may have arrived all
   * the same. The tokens are marked as modified before load reads the balance again.
   */
  private changed() {
    this.withdrawNum = null; // the button would send it once more
    void TokenData.inst.setAllUserTokenModified();
    void this.load();
    void this.list.restart();
  }
}
