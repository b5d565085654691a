import { Component } from '@angular/core';
import { api } from '../../core/api';
import type { ChainTransferRecord } from '../../core/api/block-chain';
import { BlockChainWithdrawTransferState as State } from '../../core/enums/wallet';
import { Failure, failureText } from '../../core/rpc/failure';
import { timeMan } from '../../core/util/format-date';
import { textOf } from '../../core/util/numbers';
import { answerOf } from '../../framework/answer-of';
import { BLKComponent } from '../../framework/blk-component';
import { pageParams } from '../../framework/pages';
import { BlkHeaderComponent } from '../../framework/widgets/blk-header.component';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';
import { StateComponent } from '../../framework/widgets/state.component';
import { Icon } from '../../theme/icon';
import { chainStateClass, chainStateText } from '../../wallet/chain/transfer-states';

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
  readonly params = pageParams<{ id: number }>();
  readonly textOf = textOf;
  readonly setStatus = (state: State) => chainStateText(state, true);
  readonly chainStateClass = chainStateClass;
  detailData?: ChainTransferRecord;
  failure = '';

  willEnter() {
    void this.getBlockWithdrawTransferDeatil();
  }
  async getBlockWithdrawTransferDeatil() {
    this.failure = '';
    try {
      const { detail } = await answerOf(api.blockChain.getTransferDetailById({ id: this.params?.id }));
      if (!detail) throw new Failure('没有找到这条记录');
      this.detailData = detail;
    } catch (error) {
      console.error(error);
      this.failure = failureText(error);
    }
  }
  iconOf(state: State) {
    return icons[state] ?? 'wait';
  }
  timeOf({ updateTimeMS }: ChainTransferRecord) {
    return updateTimeMS ? timeMan(updateTimeMS / 1000) : '--';
  }
}
