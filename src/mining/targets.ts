import { UserData } from '../core/data/user-data';
import { pageHelp } from '../framework/page-help';

/** What the server's icons may call by name, and nothing else; the page adds what only it can do. */
export const miningTargets = {
  goGame: () => pageHelp.selectTab(1),
  goLogin: () => pageHelp.push('LoginPage'),
  goToVipCenter: () => pageHelp.open('VipCenterPage', { justShow: true }),
  goTaskPage: () => pageHelp.open('TaskPage'),
  goToActiveTask: () => pageHelp.open('ActiveTaskPage'),
  goRedPacketPage: () => pageHelp.open('RedPacketPage'),
  goCrowdFundingPage: () => pageHelp.open('CrowdFundingPage'),
  goAuctionPage: () => pageHelp.open('AuctionListPage'),
  toAuctionPage: () => pageHelp.open('AuctionListPage'),
  toUserAuctionPage: () => pageHelp.open('CityMineAuctionListPage'),
  toCityPage: () => pageHelp.open('CityMinePage'),
  goToChannel: () => pageHelp.open('ChannelPage'),
  share: () => pageHelp.open('InviteRebatePage'),
  shareQxora: () => pageHelp.toInvitePage(),
  /** Binds an inviter to the player himself, not to whose phone number was typed here last. */
  async goToInvite() {
    const user = await UserData.inst.userInfo.getData();
    if (user) await pageHelp.open('InviteCodePage', { phoneVal: user.phone });
  },
  goBounsPage: () => pageHelp.open('BounsExplainPage'),
  goRulePage: () => pageHelp.open('RulePage'),
  turnToNewCenter: () => pageHelp.open('NewsCenterPage'),
};
