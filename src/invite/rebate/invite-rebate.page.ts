/*
 * Loads the sums a player has earned through his friends and a paged list of records, sorted by
 * one of three keys. `willEnter` starts both reads side by side, so the list doesn't wait for the
 * totals. The list's loader takes the order from `sortType` with each request, so a new order
 * needs the field set first and the list restarted after it.
 */
import { Component } from '@angular/core';
import { api } from '../../core/api';
import type { InviteExtraRecord } from '../../core/api/user';
import { UserData } from '../../core/data/user-data';
import { safeAdd } from '../../core/util/decimals';
import { publicName } from '../../core/util/texts';
import { answerOf } from '../../core/rpc/answer-of';
import { BLKComponent } from '../../framework/blk-component';
import { pageHelp } from '../../framework/page-help';
import { PagedList, pageOf } from '../../framework/paged-list';
import { CalculateQxtPipe } from '../../framework/pipes/calculate-qxt.pipe';
import { DateMdhmPipe } from '../../framework/pipes/date.pipes';
import { Reading } from '../../framework/reading';
import { BlkHeaderComponent } from '../../framework/widgets/blk-header.component';
import { FoldComponent } from '../../framework/widgets/fold.component';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';
import { PagedEndComponent } from '../../framework/widgets/paged-end.component';

type SortType = 'extraQXT1' | 'extraQXT2' | 'extraQXS1';

/** What a player's friends have brought him, in all and one by one. */
@Component({
  selector: 'page-invite-rebate',
  imports: [BlkHeaderComponent, CalculateQxtPipe, DateMdhmPipe, FoldComponent, PagedEndComponent, PageWrapComponent],
  templateUrl: './invite-rebate.page.html',
  styleUrl: './invite-rebate.page.css',
})
export class InviteRebatePage extends BLKComponent {
  override pageName = 'InviteRebatePage';
  /** Nothing until they are known. */
  totals?: { qxt: number; level1: number; level2: number; qxs: number };
  totalInviteNum?: number;
  readonly reading = new Reading();
  sortType: SortType = 'extraQXT1';
  /**
   * The keys go to the server unchanged as the `order` key, so they have to be names it can sort
   * by.
   */
  readonly sorts: { key: SortType; name: string }[] = [
    { key: 'extraQXT1', name: `一级返利\n(${this.NAMES.QXT})` },
    { key: 'extraQXT2', name: `二级返利\n(${this.NAMES.QXT})` },
    { key: 'extraQXS1', name: `${this.NAMES.QXS}\n消费返利` },
  ];
  /**
   * Ten rows a page, and a missing list counts as an empty one. Each row gets its friend's
   * `slaveId` as `id`. `publicName` reads `nickName` while the record says `nickname`, hence the
   * extra field.
   */
  readonly rebates = new PagedList<InviteExtraRecord & { id: number }>(10, async ({ pageNum: pageNo, pageSize }) => {
    const order = { key: this.sortType, desc: true };
    const { list = [] } = await answerOf(api.user.getInviteExtraDetail({ pageNo, pageSize, order }));
    return pageOf(list, row => ({ ...row, id: row.slaveId, nickname: publicName({ ...row, nickName: row.nickname }) }));
  });
  /**
   * A template reaches only members of its class, so the imported function is passed on as a
   * field.
   */
  readonly safeAdd = safeAdd;

  willEnter() {
    void this.loadTotals();
    void this.rebates.restart();
  }
  async loadTotals() {
    await this.reading.run(
      () => answerOf(api.user.getInviteExtraTotal({})),
      ({ totalQXT1 = 0, totalQXT2 = 0, totalQXS1 = 0, totalQXS2 = 0 }) => {
        // With `totalQXT1` 12 and `totalQXT2` 3, `qxt` is 15 and the levels stay 12 and 3. The two
        // QXS amounts are kept only as their sum.
        const [qxt, qxs] = [safeAdd(totalQXT1, totalQXT2), safeAdd(totalQXS1, totalQXS2)];
        this.totals = { qxt, level1: totalQXT1, level2: totalQXT2, qxs };
      },
    );
    // A failed read becomes undefined, and the number known before stays. A count of 0 does
    // replace it.
    const user = await UserData.inst.userInfo.getData(true).catch(() => undefined);
    this.totalInviteNum = user?.totalInviteNum ?? this.totalInviteNum;
  }
  sortByFilter(key: SortType) {
    this.sortType = key;
    this.host.querySelector('main')?.scrollTo(0, 0);
    void this.rebates.restart();
  }
  toInvite() {
    void pageHelp.toInvitePage();
  }
}
