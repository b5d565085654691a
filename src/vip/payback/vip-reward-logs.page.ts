/*
 * Shows the rebate rules of the VIP levels and the player's own rebate records, and leads on to
 * buying a level or giving one away. The rules are read once when the page is set up, whereas the
 * paged records begin anew whenever it is entered. Rules pass through rebateRules into ruleData,
 * from which the common ticker is derived; records stay in transmitLogs, and nameOf and paid turn
 * them into text. Both ways onward go through the sign-in check first.
 */
import { Component } from '@angular/core';
import { api } from '../../core/api';
import type { VipRebateLogRecord } from '../../core/api/vip-system';
import { UserData } from '../../core/data/user-data';
import { VIPData } from '../../core/data/vip-data';
import { pictureData } from '../../core/media/picture-data';
import { decimal } from '../../core/util/decimals';
import { publicName } from '../../core/util/texts';
import { answerOf } from '../../core/rpc/answer-of';
import { textOf } from '../../core/util/numbers';
import { BLKComponent } from '../../framework/blk-component';
import { pageHelp } from '../../framework/page-help';
import { PagedList } from '../../framework/paged-list';
import { pageParams } from '../../framework/pages';
import { Reading } from '../../framework/reading';
import { BlkHeaderComponent } from '../../framework/widgets/blk-header.component';
import { FoldComponent } from '../../framework/widgets/fold.component';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';
import { PagedEndComponent } from '../../framework/widgets/paged-end.component';
import { StateComponent } from '../../framework/widgets/state.component';
import { VipRebateRuleRow, rebateRules } from './payback-rules';

/** What comes back of the price of a VIP level, and what has come back so far. */
@Component({
  selector: 'vip-reward-logs',
  imports: [BlkHeaderComponent, FoldComponent, PageWrapComponent, PagedEndComponent, StateComponent],
  templateUrl: './vip-reward-logs.page.html',
  styleUrl: './vip-reward-logs.page.css',
})
export class VipRewardLogsPage extends BLKComponent {
  override pageName = 'VipRewardLogsPage';
  /** `isSend`: the list of invited friends, who may get a level as a gift, lies under this page. */
  readonly params = pageParams<{ isSend?: boolean } | undefined>();
  readonly banner = pictureData.getPicture('1569671700632.jpeg');
  readonly VIPData = VIPData.inst;
  readonly textOf = textOf;
  ruleData?: VipRebateRuleRow[];
  readonly reading = new Reading();
  readonly transmitLogs = new PagedList(10, async ({ pageNum: offset, pageSize: pagSize }) => {
    // A guest gets an empty page instead of a failed request, so the list simply ends for him.
    if (!(await UserData.inst.getIsLogin())) return [];
    return (await answerOf(api.vipSystem.getVIPPaymentRebate({ offset, pagSize }))).logs ?? [];
  });

  protected override onInit() {
    void this.loadRules();
  }
  willEnter() {
    void this.transmitLogs.restart();
  }

  loadRules() {
    return this.reading.run(
      () => answerOf(api.vipSystem.getVipConfigListInfo({})),
      ({ vipConfigList }) => (this.ruleData = rebateRules(vipConfigList ?? [])),
    );
  }
  /** All prices are in one token, or each names its own. */
  get ticker() {
    // Before the rules arrive the set is built from undefined and is empty, so the result is ''
    // just as for mixed tokens. Three rules in QXT leave one entry and give 'QXT'; a QXT and a QXS
    // rule leave two and give ''.
    const tickers = new Set(this.ruleData?.map(({ ticker }) => ticker));
    return tickers.size === 1 ? [...tickers][0] : '';
  }
  nameOf({ userInfo }: VipRebateLogRecord) {
    return publicName(userInfo);
  }
  /**
   * The days already paid are the whole term less the days that remain. With 1.5 a day, 30 days in
   * all and 12 remaining, 18 days are paid and the text is "27.00".
   */
  paid({ rebatePerDay, maxRebateDays, remainDays }: VipRebateLogRecord) {
    return decimal(rebatePerDay)
      .times(maxRebateDays - remainDays)
      .toFixed(2);
  }

  async toBuyVip() {
    if (await pageHelp.userInfoOrToLoginPage()) void pageHelp.push('VipCenterPage');
  }
  async toSendVip() {
    // The check may have led him to the sign-in page, so nothing is pushed or popped on top of
    // that.
    if (!(await pageHelp.userInfoOrToLoginPage())) return;
    void (this.params?.isSend ? pageHelp.pop() : pageHelp.push('channelInvitePage'));
  }
}
