import { UserData } from '../core/data/user-data';
import { pageHelp } from '../framework/page-help';

/** What the server's icons may call by name, and nothing else; the page adds what only it can do. */
export const miningTargets = {
  goGame: () => pageHelp.selectTab(1),
  goLogin: () => pageHelp.push('LoginPage'),
  goToVipCenter: () => pageHelp.push('VipCenterPage', { justShow: true }),
  goTaskPage: () => pageHelp.push('TaskPage'),
  goToActiveTask: () => pageHelp.push('ActiveTaskPage'),
  goRedPacketPage: () => pageHelp.push('RedPacketPage'),
  goCrowdFundingPage: () => pageHelp.push('CrowdFundingPage'),
  goAuctionPage: () => pageHelp.push('AuctionListPage'),
  toAuctionPage: () => pageHelp.push('AuctionListPage'),
  toUserAuctionPage: () => pageHelp.push('CityMineAuctionListPage'),
  toCityPage: () => pageHelp.push('CityMinePage'),
  goToChannel: () => pageHelp.push('ChannelPage'),
  share: () => pageHelp.push('InviteRebatePage'),
  shareQxora: () => pageHelp.toInvitePage(),
  /** Binds an inviter to the player himself, not to whose phone number was typed here last. */
  async goToInvite() {
    const user = await UserData.inst.userInfo.getData();
    if (user) await pageHelp.push('InviteCodePage', { phoneVal: user.phone });
  },
  goBounsPage: () => pageHelp.push('BounsExplainPage'),
  goRulePage: () => pageHelp.push('RulePage'),
  turnToNewCenter: () => pageHelp.push('NewsCenterPage'),
};
