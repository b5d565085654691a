import { LinkType, TokenType } from '../../src/core/enums';

/** A message as it is written; what players have done with it, `Messages` knows. */
export interface Letter {
  title: string;
  body: string;
  /** Days before the sandbox started. */
  ago?: number;
  /** Paid to whoever reads it. */
  gift?: [TokenType, number];
  /** A page by its name, or a game by its number. */
  link?: string | number;
  /** Was read before. */
  read?: boolean;
}
export const linkOf = ({ link = '' }: Letter) => ({
  linkType: typeof link === 'number' ? LinkType.gameId : LinkType.pageName,
  link: String(link),
});

const { QXS, QXTA } = TokenType;

/** Whoever comes new to the platform gets these. */
export const welcome: Letter[] = [
  { title: '好友带你来的吗？', body: '填写他的邀请码，你们各得 50 QXT。', link: 'InviteCodePage' },
  { title: '请完成账号验证', body: '为保障资产安全，请在设置里验证一个常用账号。', link: 'SettingPage' },
  {
    title: '欢迎来到 QXORA',
    body: '先收藏一款游戏，它每分钟都会为你产出活力。随信送上 20 贡献分。',
    gift: [QXTA, 20],
    link: 1,
  },
];

/** Those who were here before: more than a page. What they say has come in stands in the past of the wallets, too. */
export const earlier: Letter[] = [
  {
    title: '星火寻宝奖励',
    body: '你在星火寻宝中找到了 3 个宝箱，188 QXS 随信送到。',
    gift: [QXS, 188],
    link: 'WalletPage',
    ago: 0.2,
  },
  { title: '持币福利到账', body: '可在 QXS 的财务记录里查看。', link: 'WalletPage', ago: 0.95 },
  { title: '每周福利', body: '本周的 60 贡献分，阅读后到账。', gift: [QXTA, 60], ago: 2 },
  { title: '每日任务还差一步', body: '再启动一次游戏，就能领取今天的奖励。', link: 'TaskPage', ago: 3.3, read: true },
  { title: '你收藏的游戏更新了', body: '新增三张地图，断线后从原处继续。', link: 1, ago: 4.5 },
  {
    title: '请完成账号验证',
    body: '为保障资产安全，请在设置里验证微信或支付宝。',
    link: 'SettingPage',
    ago: 5,
    read: true,
  },
  { title: '活力值已经收满', body: '收满后不再产出，记得每天收取。', ago: 6.2, read: true },
  { title: '充值到账', body: '3000 QXS 已经到账，感谢支持。', link: 'WalletPage', ago: 5.2, read: true },
  { title: '连续签到七天', body: '88 QXS 已经到账，明天开始新的一轮。', ago: 9.6, read: true },
  { title: '积分清零提醒', body: '本月的排行榜将在月底结算，排名靠前的玩家有额外奖励。', ago: 9, read: true },
  { title: '社区更新了', body: '现在发帖可以带图片，来晒晒你的进度吧。', ago: 11, read: true },
  { title: '客服回复', body: '你反馈的加载问题已经修复，请更新到最新版本。', ago: 13, read: true },
  { title: '好友接受了邀请', body: '30 贡献分已经到账。', ago: 12.3, read: true },
  { title: '支付密码已修改', body: '如果不是你本人操作，请立即联系客服。', ago: 17, read: true },
  { title: '游戏熟练度提升', body: '你在一款游戏中的熟练度达到了 5 级。', ago: 19, read: true },
  { title: '等级说明', body: '会员等级越高，每天收取的活力越多。', link: 'VipDescriptionPage', ago: 22, read: true },
  { title: '欢迎来到 QXORA', body: '先收藏一款游戏，它每分钟都会为你产出活力。', ago: 27, read: true },
];

export const notices: Letter[] = [
  { title: '服务器维护通知', body: '周四 4:00 至 5:00 维护，期间活力照常产出。', ago: 0.6 },
  { title: '规则攻略更新', body: '新增现金福利的说明，建议都看一看。', link: 'RulePage', ago: 4 },
  { title: '反诈骗提醒', body: '官方人员不会索要密码和验证码，转账前请核对手机号。', ago: 12, read: true },
];
