/*
 * Shows a bank's owner either its depositors or its transfer records, together with the rates that
 * belong to that view. The page parameter isTransfer makes the choice once, at construction, and
 * decides both which rates are offered and which list is read. On entering, the bank's figures and
 * the chosen list are requested side by side. The figures supply the current rates and an
 * announced next one, and a rate picked for change is handed to RateBox with its present value in
 * percent. Each list gets its pages from its own query, whose answer is turned into rows of
 * display text.
 */
import { Component, viewChild } from '@angular/core';
import { api } from '../../../core/api';
import type { BankMoneyRecord, BankUser } from '../../../core/api/city-game-company';
import { DeviceData } from '../../../core/data/device-data';
import { safeAdd, percent } from '../../../core/util/decimals';
import { momentOf } from '../../../core/util/format-date';
import { textOf } from '../../../core/util/numbers';
import { numberCutByLength } from '../../../core/util/texts';
import { answerOf } from '../../../core/rpc/answer-of';
import { BLKComponent } from '../../../framework/blk-component';
import { pageHelp } from '../../../framework/page-help';
import { PagedList, pageOf } from '../../../framework/paged-list';
import { pageParams } from '../../../framework/pages';
import { PageBarComponent } from '../../../framework/widgets/page-bar.component';
import { PagedScrollComponent } from '../../../framework/widgets/paged-scroll.component';
import { RoviVora } from '../../data';
import { CgPageWrap, CgRetry } from '../../kit';
import { BankFigures } from '../figures';
import { type BankRate, RateBox } from './rate-box';

/**
 * The part of a query that PagedList supplies; both list methods spread it into their own request.
 */
interface PageQuery {
  pageNum: number;
  pageSize: number;
}

/**
 * The balance shown is the settled amount plus what was just saved, a missing part counting as 0:
 * 100.5 and 20 give 120.5, and 100 with nothing just saved stays 100.
 */
const customerRow = (user: BankUser) => ({
  id: user.userId,
  userName: user.nickName,
  creditCard: numberCutByLength(user.bankCardIdStr, 4).join(' '),
  startTime: momentOf(user.createTimeS),
  num: textOf(safeAdd(user.amount ?? 0, user.justSaveAmount ?? 0)),
  interest: textOf(user.totalInterest),
});
/**
 * The record's description is shown as the server wrote it; just the time is formatted.
 */
const transferRow = ({ desc, timeS }: BankMoneyRecord) => ({ log: desc, time: momentOf(timeS) });

/** Where a bank's owner sets what it pays for deposits and takes for transfers. */
@Component({
  selector: 'city-game-bank-deposit',
  imports: [CgPageWrap, CgRetry, PageBarComponent, PagedScrollComponent, RateBox],
  templateUrl: './bank-desk.page.html',
  styleUrl: './bank-desk.page.css',
})
export class CityGameBankDepositPage extends BLKComponent {
  override pageName = 'CityGameBankDepositPage';
  /** `id`: the bank. `isTransfer`: its transfers in place of its deposits. */
  readonly params = pageParams<{ id: number; isTransfer?: boolean }>({ id: '银行' });
  /**
   * Field initialisers run from top to bottom, so this must stay below params and above rates,
   * which reads it.
   */
  readonly isTransfer = !!this.params.isTransfer;
  /**
   * The rate names are also the keys under which the figures hold the values, so updateRateHandle
   * can look one up directly.
   */
  readonly rates: { name: string; rate: BankRate }[] = this.isTransfer
    ? [
        { name: '同行转账手续费', rate: 'transferFeeRate' },
        { name: '跨行转账手续费', rate: 'crossBankTransferFeeRate' },
      ]
    : [{ name: '当前利率', rate: 'rate' }];
  readonly figures = new BankFigures(this.params.id);
  /**
   * Both lists exist in either view, but willEnter starts just the one that the view shows.
   */
  readonly list = new PagedList(15, page => this.getCustoms(page));
  readonly transferList = new PagedList(15, page => this.getTransferLogs(page));
  protected readonly percent = percent;
  private readonly rateBox = viewChild.required(RateBox);

  willEnter() {
    // Neither request waits for the other, so rows may appear before the rates do, or after them.
    void this.figures.load();
    void (this.isTransfer ? this.transferList : this.list).restart();
  }
  /** An announced interest and when it begins, by the server's clock. */
  get next() {
    // Until the figures have come, the time falls back to 0 and the getter gives undefined.
    const { nextRate, nextRateExecuteTimeS = 0 } = this.figures.info ?? {};
    // A rate that begins this very second is no longer announced: with the server at 1000, a start
    // at 1000 gives undefined and one at 1001 is shown.
    if (nextRateExecuteTimeS <= DeviceData.inst.timeOfServerS()) return undefined;
    return { rate: percent(nextRate), time: momentOf(nextRateExecuteTimeS) };
  }
  toLogs() {
    void pageHelp.push('CityGameDepositLogsPage', { bankId: this.params.id, type: 'bank' });
  }
  updateRateHandle(rate: BankRate) {
    // The box gets the percentage as text, taken from the figures at hand; it doesn't read the
    // rate itself.
    this.rateBox().open(rate, percent(this.figures.info?.[rate]));
  }

  private async getCustoms(page: PageQuery) {
    // Largest deposits first, limited to this bank's customers. The const assertions keep the keys
    // as literal types instead of plain strings.
    const query = {
      ...page,
      order: [{ key: 'amount' as const, sort: 'DESC' as const }],
      keys: [{ key: 'playerCompanyId' as const, value: this.params.id }],
    };
    // An answer without the list counts as an empty page.
    const { bankUsers = [] } = await answerOf(api.cityGameCompany.getBankUserList(query));
    return pageOf(bankUsers, customerRow);
  }
  private async getTransferLogs(page: PageQuery) {
    // Here the bank is named by a field of its own rather than through keys, and operaType narrows
    // its records to transfers, newest first.
    const query = {
      ...page,
      order: [{ key: 'timeS' as const, sort: 'DESC' as const }],
      playerCompanyId: this.params.id,
      seeObjectType: RoviVora.StoreHouseType.Company,
      operaType: RoviVora.BankOperaType.Transfer,
    };
    const { records = [] } = await answerOf(api.cityGameCompany.getBankMoneyRecord(query));
    return pageOf(records, transferRow);
  }
}
