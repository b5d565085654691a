/*
 * Shows one transfer between wallet and chain, found by the id in the page's parameters. It is
 * read again at each entry, since its state may have moved on meanwhile; the answer goes into
 * detailData, and small helpers turn state and time into text, class and icon.
 */
import { Component } from '@angular/core';
import { api } from '../../core/api';
import type { ChainTransferRecord } from '../../core/api/block-chain';
import { BlockChainWithdrawTransferState as State } from '../../core/enums/wallet';
import { Failure } from '../../core/rpc/failure';
import { momentOf } from '../../core/util/format-date';
import { textOf } from '../../core/util/numbers';
import { answerOf } from '../../core/rpc/answer-of';
import { BLKComponent } from '../../framework/blk-component';
import { pageParams } from '../../framework/pages';
import { Reading } from '../../framework/reading';
import { BlkHeaderComponent } from '../../framework/widgets/blk-header.component';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';
import { StateComponent } from '../../framework/widgets/state.component';
import { Icon } from '../../theme/icon';
import { chainStateClass, chainStateText } from './transfer-states';

/**
 * Only the two outcomes with an icon of their own are listed; iconOf gives any other state 'wait',
 * so a state added later needs no entry to be drawn.
 */
const icons: Partial<Record<State, string>> = { [State.Successed]: 'done', [State.Exception]: 'failed' };

/** One withdrawal to the chain, or one deposit from it. */
@Component({
  selector: 'page-block-transfer-detail',
  imports: [BlkHeaderComponent, Icon, PageWrapComponent, StateComponent],
  templateUrl: './block-transfer-detail.page.html',
  styleUrl: './block-transfer-detail.page.css',
})
export class BlockTransferDetailPage extends BLKComponent {
  override pageName = 'BlockTransferDetailPage';
  readonly params = pageParams<{ id: number }>({ id: '转账记录' });
  readonly textOf = textOf;
  readonly setStatus = (state: State) => chainStateText(state, true);
  readonly chainStateClass = chainStateClass;
  detailData?: ChainTransferRecord;
  readonly reading = new Reading();

  willEnter() {
    void this.getBlockWithdrawTransferDeatil();
  }
  getBlockWithdrawTransferDeatil() {
    return this.reading.run(
      () => answerOf(api.blockChain.getTransferDetailById({ id: this.params.id })),
      ({ detail }) => {
        // An answer without a record is treated as a failure, and detailData keeps what it had.
        if (!detail) throw new Failure('没有找到这条记录');
        this.detailData = detail;
      },
    );
  }
  iconOf(state: State) {
    return icons[state] ?? 'wait';
  }
  timeOf({ updateTimeMS }: ChainTransferRecord) {
    // momentOf is given seconds, so 1500000000000 ms is passed as 1500000000. A missing time, or
    // 0, shows as '--' rather than a date in 1970.
    return updateTimeMS ? momentOf(updateTimeMS / 1000) : '--';
  }
}
