/*
 * Lists money records, newest first and fifteen to a page, either for the player's own card at one
 * bank or for the bank as a whole. The page's `type` parameter decides which, and with it whether
 * a user must be logged in. Each record becomes a row with a title, a colour and a readable time
 * before the template sees it.
 */
import { Component } from '@angular/core';
import { api } from '../../../core/api';
import type { BankMoneyRecord } from '../../../core/api/city-game-company';
import { momentOf } from '../../../core/util/format-date';
import { answerOf } from '../../../core/rpc/answer-of';
import { BLKComponent } from '../../../framework/blk-component';
import { pageHelp } from '../../../framework/page-help';
import { PagedList, pageOf, type PageQuery } from '../../../framework/paged-list';
import { pageParams } from '../../../framework/pages';
import { PageBarComponent } from '../../../framework/widgets/page-bar.component';
import { PagedScrollComponent } from '../../../framework/widgets/paged-scroll.component';
import { RoviVora } from '../../data';
import { CgPageWrap } from '../../kit';

const { Company, Person } = RoviVora.StoreHouseType;
const { InterestSettlement, TakeOut, Transfer } = RoviVora.BankOperaType;

/**
 * Ready for the template, which does no formatting of its own.
 */
interface MoneyRecordRow {
  title: string;
  /** The title's colour. */
  tone: string;
  time: string;
  content: string;
}
/**
 * Kinds that need a title of their own; `undefined` in the type makes the reader provide for a
 * kind that isn't here.
 */
const kinds: { [type: number]: [title: string, tone: string] | undefined } = {
  [TakeOut]: ['取款', 'bad'],
  [Transfer]: ['转账', 'call'],
  [InterestSettlement]: ['结息', 'good'],
};
function moneyRecordRow({ desc, operaType, timeS }: BankMoneyRecord): MoneyRecordRow {
  // Any kind without an entry is shown as a deposit, so a new sort of outgoing money needs its own
  // entry above.
  const [title, tone] = kinds[operaType] ?? ['存款', 'good'];
  return { title, tone, time: momentOf(timeS), content: desc };
}

/** What went in and out of the player's card at a bank, or of all cards of the bank. */
@Component({
  selector: 'city-game-deposit-log',
  imports: [CgPageWrap, PageBarComponent, PagedScrollComponent],
  template: `
    <cg-page-wrap>
      <page-bar title="资金记录" />
      <paged-scroll [list]="list" [end]="list.rows.length ? '没有更多啦！' : '没有任何记录'">
        @for (row of list.rows; track $index) {
          <article>
            <div class="line">
              <b class="main" [class]="row.tone">{{ row.title }}</b>
              <time class="note num">{{ row.time }}</time>
            </div>
            <p>{{ row.content }}</p>
          </article>
        }
      </paged-scroll>
    </cg-page-wrap>
  `,
  styles: `
    article {
      padding: var(--s3) var(--side);
      border-bottom: 1px solid var(--hair);
    }
  `,
})
export class CityGameDepositLogsPage extends BLKComponent {
  override pageName = 'CityGameDepositLogsPage';
  /** `bankId`: a player company's. */
  readonly params = pageParams<{ bankId: number; type: 'person' | 'bank' }>({ bankId: '银行', type: '银行' });
  readonly list = new PagedList(15, page => this.getMineList(page));

  willEnter() {
    // Starts again at the first page on each entry, so records made meanwhile appear at the top.
    void this.list.restart();
  }
  private async getMineList(page: PageQuery) {
    const { bankId, type } = this.params;
    const ofPerson = type === 'person';
    // The log of a bank needs no user, so nobody is sent to the login page for it.
    const user = ofPerson ? await pageHelp.userInfoOrToLoginPage() : undefined;
    // Must end here: the query below chooses by `user`, so a missing one would ask for the records
    // of the whole bank instead of the player's.
    if (ofPerson && !user) return [];
    const query = {
      ...page,
      order: [{ key: 'timeS' as const, sort: 'DESC' as const }],
      playerCompanyId: bankId,
      ...(user ? { seeObjectType: Person, userId: user.id } : { seeObjectType: Company }),
    };
    // An answer without records counts as an empty page.
    const { records = [] } = await answerOf(api.cityGameCompany.getBankMoneyRecord(query));
    return pageOf(records, moneyRecordRow);
  }
}
