/*
 * Draws a table of chain transfers from a paged list that the parent page creates and passes in
 * together with the kind. The kind decides the headings, the column widths and whether the
 * receiving address is shown. The same list goes to the paged-end element, which stands below the
 * rows, or in place of the table while there are none. The class itself never restarts the list;
 * the pages that own it do that when they are entered.
 */
import { Component, input } from '@angular/core';
import type { ChainTransferRecord } from '../../core/api/block-chain';
import { BlockChainWithdrawTransferState as State } from '../../core/enums/wallet';
import { momentOf } from '../../core/util/format-date';
import { textOf } from '../../core/util/numbers';
import { pageHelp } from '../../framework/page-help';
import { PagedList } from '../../framework/paged-list';
import { PagedEndComponent } from '../../framework/widgets/paged-end.component';
import { chainStateClass, chainStateText } from './transfer-states';

/** What the player has withdrawn to the chain or deposited from it, page by page; a tap opens one. */
@Component({
  selector: 'chain-records',
  imports: [PagedEndComponent],
  template: `
    @let isOut = kind() === 'withdrawal';
    <h2 class="head">{{ isOut ? '提币记录' : '充币记录' }}</h2>
    <div class="list">
      @if (list().rows.length) {
        <div class="table num" [class]="kind()">
          <div class="tr th">
            <span>时间</span>
            @if (isOut) {
              <span>收款地址</span>
            }
            <span>{{ isOut ? '提币金额' : '充值金额' }}</span>
            <span>状态</span>
          </div>
          @for (record of list().rows; track record.id) {
            <button type="button" class="tr" (click)="goToDetailUrl(record.id)">
              <span>{{ timeOf(record) }}</span>
              @if (isOut) {
                <span>{{ record.to }}</span>
              }
              <span>{{ textOf(record.value) }}</span>
              <span [class]="chainStateClass(record.state)">{{ setStatus(record.state) }}</span>
            </button>
          }
        </div>
      } @else {
        <paged-end auto [list]="list()" [end]="isOut ? '暂无提币记录' : '暂无充币记录'" />
      }
    </div>
    @if (list().rows.length) {
      <paged-end auto [list]="list()" end="没有更多记录" />
    }
  `,
  styles: `
    .withdrawal {
      --cols: 6.2em minmax(0, 1fr) 4em 5em;
    }
    .deposit {
      --cols: minmax(0, 1fr) 6em 6em;
    }
  `,
})
export class ChainRecordsComponent {
  /**
   * The value doubles as the CSS class of the table, so its two words must match the style rules
   * that set `--cols`.
   */
  readonly kind = input.required<'withdrawal' | 'deposit'>();
  readonly list = input.required<PagedList<ChainTransferRecord>>();
  /**
   * The template reaches only members of the class, so imported functions are passed on as fields.
   */
  protected readonly textOf = textOf;
  protected readonly chainStateClass = chainStateClass;

  protected timeOf({ createTimeMS }: ChainTransferRecord) {
    // momentOf is given seconds while the record holds milliseconds: 5000 becomes 5. A time of 0
    // or none shows as dashes.
    return createTimeMS ? momentOf(createTimeMS / 1000) : '--';
  }
  /** What a withdrawal passes through on the chain is no state of a deposit. */
  protected setStatus(state: State) {
    // Relies on the numeric order of the enum: for a deposit, a state numbered above Exception
    // leaves the cell empty.
    return this.kind() === 'deposit' && state > State.Exception ? '' : chainStateText(state);
  }
  protected goToDetailUrl(id: number) {
    void pageHelp.push('BlockTransferDetailPage', { id });
  }
}
