/*
 * Lists the QXT entries of the signed-in player, ten to a page. ledgerList does the loading and
 * toAssetRow shapes each entry for the template, which adds the sign from isPlusOrMinus and sends
 * the server's words and the amount through pipes. The paged-end element at the bottom is given
 * the same list.
 */
import { Component } from '@angular/core';
import type { TransferLogRecord } from '../../core/api/wallet';
import { TokenType } from '../../core/enums/token-type';
import { BLKComponent } from '../../framework/blk-component';
import { CalculateQxtPipe } from '../../framework/pipes/calculate-qxt.pipe';
import { HtmlWordsPipe } from '../../framework/pipes/html.pipe';
import { PagedEndComponent } from '../../framework/widgets/paged-end.component';
import { ledgerList } from './ledger-list';
import { toLedgerRow } from './ledger-rows';

/** The ledger of QXT in short, as a block of a longer page. */
@Component({
  selector: 'qxt-record',
  imports: [CalculateQxtPipe, HtmlWordsPipe, PagedEndComponent],
  template: `
    <div class="list">
      @for (row of list.rows; track row) {
        <div class="row">
          <span class="main">
            {{ row.name }}
            <span class="note num">{{ row.time }}</span>
          </span>
          <span class="main note" [innerHTML]="row.event | htmlWords"></span>
          <b class="num" [class.in]="row.isPlusOrMinus">
            {{ row.isPlusOrMinus ? '+' : '-' }} {{ row.income | calculateQxt }}
          </b>
        </div>
      }
      <paged-end auto [list]="list" [end]="list.rows.length ? '没有更多' : '暂无数据'" />
    </div>
  `,
  styles: `
    .main > .note {
      display: block;
    }
  `,
})
export class QxtRecordComponent extends BLKComponent {
  override pageName = 'QxtRecordComponent';
  /**
   * toAssetRow is declared below the class. That works because this field is set when an instance
   * is made, after the module has run to its end; a static field would read it too early.
   */
  readonly list = ledgerList(10, () => ({ tokenType: TokenType.QXT, transferType: 0 }), toAssetRow);
}

/** Without the seconds. */
const toAssetRow = (record: TransferLogRecord, userId: number) => {
  const row = toLedgerRow(record, userId);
  // Cuts the last three characters, so 07:08:09 becomes 07:08. This depends on toLedgerRow ending
  // its time with the seconds.
  return { ...row, time: row.time.slice(0, -3) };
};
