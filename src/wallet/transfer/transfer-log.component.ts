import { Component, effect, input, untracked } from '@angular/core';
import { TokenType } from '../../core/enums/token-type';
import { TransferEventCode } from '../../core/enums/transfer-event-code';
import { formatDateMS } from '../../core/util/format-date';
import { textOf } from '../../core/util/numbers';
import { BLKComponent } from '../../framework/blk-component';
import { PagedEndComponent } from '../../framework/widgets/paged-end.component';
import { ledgerList } from '../ledger/ledger-list';

/** What the player and others have sent each other of one token, without the fees. */
@Component({
  selector: 'transfer-log',
  imports: [PagedEndComponent],
  template: `
    <h2 class="head">转账记录</h2>
    <div class="list">
      @for (log of list.rows; track log) {
        <div class="row" [class.paid]="log.isOut" [class.new]="!log.isOut">
          <div class="main">
            <p class="head">
              {{ log.isOut ? '转出' : '转入' }}
              <span class="num">转账金额: {{ textOf(log.value) }} {{ token().name }}</span>
            </p>
            <p class="num note">
              {{ log.isOut ? '收款者' : '转出者' }}: {{ (log.isOut ? log.toPhone : log.fromPhone) || '--' }}<br />
              订 单 号: {{ log.payload }}<br />
              日期: {{ log.date }}
            </p>
          </div>
        </div>
      }
      @if (!list.rows.length) {
        <paged-end auto [list]="list" end="暂无数据" />
      }
    </div>
    @if (list.rows.length) {
      <paged-end auto [list]="list" end="没有更多" />
    }
  `,
  styles: `
    :host {
      display: block;
    }
    .row.paid {
      background: linear-gradient(var(--gold) 0 0) 0 / 3px 60% no-repeat;
    }
    h2.head {
      padding: 0 var(--s1) var(--s1);
    }
  `,
})
export class TransferLogComponent extends BLKComponent {
  override pageName = 'TransferLogComponent';
  readonly token = input({ type: TokenType.QXT, name: 'QXT' });
  readonly textOf = textOf;
  readonly list = ledgerList(
    10,
    () => ({ tokenType: this.token().type, transferType: 0, events: [TransferEventCode.TRANSFER_ACCOUNT] }),
    (record, userId) => ({
      ...record,
      isOut: record.fromId === userId,
      date: formatDateMS(record.createTimeMS, 'yyyy.MM.dd hh:mm'),
    }),
  );

  constructor() {
    super();
    effect(() => {
      this.token();
      this.list.rows = []; // they would pass for those of the new token
      untracked(() => this.initLogs());
    });
  }
  initLogs() {
    void this.list.restart();
  }
}
