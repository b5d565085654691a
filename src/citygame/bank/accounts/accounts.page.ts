/*
 * Loads three things side by side whenever the page is entered: a sorted list of banks, the
 * player's cards and his own money. Fresh cards are handed on to the deposit and transfer boxes,
 * so that an open box doesn't go on with old figures. The first time cards turn up, the page
 * slides to them, unless the player has already chosen a tab or has a box open. Rows are built
 * from the server's records by the helpers in `rows`, with the server's clock deciding which rate
 * holds.
 */
import { Component, viewChild, viewChildren } from '@angular/core';
import { api } from '../../../core/api';
import { DeviceData } from '../../../core/data/device-data';
import { answerOf } from '../../../core/rpc/answer-of';
import { BLKComponent } from '../../../framework/blk-component';
import { pageHelp } from '../../../framework/page-help';
import { PagedList, pageOf, type PageQuery } from '../../../framework/paged-list';
import { pageParams } from '../../../framework/pages';
import { PageBarComponent } from '../../../framework/widgets/page-bar.component';
import { PagedScrollComponent } from '../../../framework/widgets/paged-scroll.component';
import { SlidesComponent } from '../../../framework/widgets/slides.component';
import { TabRowComponent } from '../../../framework/widgets/tab-row.component';
import { TimeLeftComponent } from '../../../framework/widgets/time-left.component';
import { SpecialResType, cityGameMethod } from '../../data';
import { CgMoneyMark, CgPageWrap } from '../../kit';
import { SortRow } from '../sort-row';
import { BankCard } from './bank-card';
import { DepositBox } from './deposit-box';
import { type BankCardRow, type BankRow, bankCardRow, bankRow } from './rows';
import { TransferBox } from './transfer-box';

const leastBankLevel = 5;

/** The player's money at banks: the banks to choose from, and his cards. */
@Component({
  selector: 'city-game-person-deposit',
  imports: [
    BankCard,
    CgMoneyMark,
    CgPageWrap,
    DepositBox,
    PageBarComponent,
    PagedScrollComponent,
    SlidesComponent,
    SortRow,
    TabRowComponent,
    TimeLeftComponent,
    TransferBox,
  ],
  templateUrl: './accounts.page.html',
  styleUrl: './accounts.page.css',
})
export class CityGamePersonDepositPage extends BLKComponent {
  override pageName = 'CityGamePersonDepositPage';
  readonly params = pageParams<{ type?: 'deposit' } | undefined>();
  readonly sorts = [
    { key: 'totalAmount', label: '总存款' },
    { key: 'rate', label: '利率' },
  ] as const;
  /**
   * Read by `getBankList` at each request, so later pages follow the same order as the first.
   */
  sort: (typeof this.sorts)[number] = this.sorts[0];
  readonly list = new PagedList<BankRow>(15, page => this.getBankList(page));
  readonly credits = new PagedList<BankCardRow>(100, page => this.getCardList(page));
  slideIndex = 0;
  /** The player has chosen a tab, or his cards have shown themselves. */
  isChanged = false;
  /** His own 钻石, once they are known. */
  mine?: number;
  protected readonly diamond = SpecialResType.diamond;
  /**
   * Turns milliseconds into seconds and stops at 1, so a moment that has just passed gives neither
   * zero nor a negative time.
   */
  protected readonly timeText = (leftMS: number) =>
    cityGameMethod.computedCutDown(Math.max(leftMS / 1000, 1), false, 0);
  private readonly depositBox = viewChild.required(DepositBox);
  private readonly transferBox = viewChild.required(TransferBox);
  /**
   * In the order of the template; `changeSort` counts on the list of banks being the first.
   */
  private readonly scrolls = viewChildren(PagedScrollComponent);

  willEnter() {
    this.reload();
  }
  reload() {
    // None of the three waits for another, so slow cards don't hold up the banks.
    void this.list.restart();
    void this.reloadCard();
    void this.getMineGold();
  }
  private async reloadCard() {
    // Must be awaited: the boxes and the checks below need the new rows.
    await this.credits.restart();
    // A box holds the row it was opened with. `DepositBox` looks for the same id among the new
    // rows and keeps its old row if there is none.
    for (const box of [this.depositBox(), this.transferBox()]) box.renew(this.credits.rows);
    // `changeSlides` sets `isChanged`, so this move happens once at most, and not after the
    // player's own choice.
    if (this.isChanged || !this.credits.rows.length) return;
    // Leaves `isChanged` false, so a later reload may still show the cards once the box is closed.
    if (this.depositBox().isOpen || this.transferBox().isOpen) return;
    this.changeSlides(1);
  }
  private async getMineGold() {
    try {
      this.mine = (await cityGameMethod.getGold()).pvp;
    } catch (error) {
      // After a failure `mine` keeps its last value, or stays undefined if it had none;
      // `DepositBox` treats undefined as not yet known and sends nothing.
      console.error(error);
    }
  }

  changeSlides(index: number) {
    this.isChanged = true;
    this.slideIndex = index;
  }
  changeSort(sort: (typeof this.sorts)[number]) {
    // Comes before the restart, whose request reads it.
    this.sort = sort;
    this.scrolls()[0].toTop();
    void this.list.restart();
  }
  depositHandle(row: BankRow | BankCardRow, drawing = false) {
    this.depositBox().open(row, drawing);
  }
  transferHandle(card: BankCardRow) {
    this.transferBox().open(card);
  }
  toLog({ id }: BankCardRow) {
    // With `person` the log is narrowed to the player's own records; the id is that of the bank,
    // not the number of the card.
    void pageHelp.push('CityGameDepositLogsPage', { bankId: id, type: 'person' });
  }

  private async getBankList(page: PageQuery) {
    const order = [{ key: this.sort.key, sort: 'DESC' as const }];
    const query = { minCompanyLevel: leastBankLevel, ...page, order };
    const { banks = [] } = await answerOf(api.cityGameCompany.getBankList(query));
    return pageOf(banks, bankRow);
  }
  private async getCardList(page: PageQuery) {
    const user = await pageHelp.userInfoOrToLoginPage();
    // Without a user there is nobody to ask for, so the list is simply empty and the page doesn't
    // slide to the cards.
    if (!user) return [];
    const query = {
      ...page,
      order: [{ key: 'amount' as const, sort: 'DESC' as const }],
      keys: [{ key: 'userId' as const, value: user.id }],
    };
    const { bankUsers = [] } = await answerOf(api.cityGameCompany.getBankUserList(query));
    // Taken after the answer has come, and once for the whole page: a rate that began while the
    // request ran already counts as begun, and all cards are judged by the same moment.
    const nowS = DeviceData.inst.timeOfServerS();
    return pageOf(bankUsers, card => bankCardRow(card, nowS));
  }
}
