/**
 * Maps page names to their selectors and to functions that import the page's class when called, so
 * that no page's code is loaded along with this table. Each `load` picks one named export from its
 * module. The three reward detail pages live in one module and share `charts`; a repeated import
 * gives the same module again, so its code is loaded once for all three.
 */
const charts = () => import('./charts/reward-detail.pages');

export const invitePages = {
  ShareQxoraPage: {
    selector: 'page-share-qxora',
    load: () => import('./poster/share-qxora.page').then(m => m.ShareQxoraPage),
  },
  InviteCodePage: {
    selector: 'page-invite-code',
    load: () => import('./code/invite-code.page').then(m => m.InviteCodePage),
  },
  InviteRebatePage: {
    selector: 'page-invite-rebate',
    load: () => import('./rebate/invite-rebate.page').then(m => m.InviteRebatePage),
  },
  ChannelPage: { selector: 'page-channel', load: () => import('./channel/channel.page').then(m => m.ChannelPage) },
  PlatformCostInviterRewardDetailPage: {
    selector: 'platform-cost-inviter-reward-detail',
    load: () => charts().then(m => m.PlatformCostInviterRewardDetailPage),
  },
  EnergyInviterRewardDetailPage: {
    selector: 'energy-inviter-reward-detail',
    load: () => charts().then(m => m.EnergyInviterRewardDetailPage),
  },
  CpOrderInviterRewardDetailPage: {
    selector: 'cp-order-inviter-reward-detail',
    load: () => charts().then(m => m.CpOrderInviterRewardDetailPage),
  },
  channelInvitePage: {
    selector: 'page-channel-invite',
    // Key and exported class both start with a small letter here, unlike the other entries.
    load: () => import('./friends/channel-invite.page').then(m => m.channelInvitePage),
  },
  ChannelRewardPage: {
    selector: 'page-channel-reward',
    load: () => import('./logs/channel-reward.page').then(m => m.ChannelRewardPage),
  },
  BounsExplainPage: {
    selector: 'page-bouns-explain',
    load: () => import('./bonus/bouns-explain.page').then(m => m.BounsExplainPage),
  },
  ShareBonusPage: {
    selector: 'page-share-bonus',
    load: () => import('./bonus/share-bonus.page').then(m => m.ShareBonusPage),
  },
  RedPacketPage: {
    selector: 'page-red-packet',
    load: () => import('./packets/red-packet.page').then(m => m.RedPacketPage),
  },
  RedPacketrulePage: {
    selector: 'page-red-packetrule',
    // The red packet page pushes 'RedPacketrulePage', spelled like this key with a small r in
    // "rule"; the page's own `pageName` is spelled differently.
    load: () => import('./packets/red-packetrule.page').then(m => m.RedPacketrulePage),
  },
};
