import { publish } from '../../core/settings/publish';

/** Texts of a share; one is drawn at random in proportion to the weights. Lines end in a carriage return. */
export const shareContent: Record<number, { content: string; weight: number }> = {
  0: { weight: 50, content: '玩游戏也能赚收益，来QXORA和我一起边玩边赚！' },
  1: {
    weight: 10,
    content:
      '下载QXORA，一个基于区块链理念的游戏平台。\r在这里玩游戏就能获得QXT，QXT可以用于游戏充值、幸运抽奖、有奖竞猜和道具交易。\r你的每一分钟都有价值，快来加入我们！',
  },
  2: {
    weight: 2,
    content:
      '什么是行为挖矿？\r过去，我们在游戏里投入的时间和热情，关掉手机就什么也没有留下。\r行为挖矿把这些投入记录下来：玩得越久、越用心，获得的活力值越多，每天再按活力值分配QXT。\r不需要矿机，也不需要懂技术，只要像平时一样玩游戏。\r下载QXORA，玩游戏获得QXT，用于游戏充值、幸运抽奖、有奖竞猜和道具交易。',
  },
  3: {
    weight: 10,
    content:
      '昨晚睡前随手抽了一次幸运大转盘，居然抽中了6666个QXT！\r同事看完我的手机，当场就下载了QXORA。下一个会是你吗？',
  },
  4: {
    weight: 10,
    content:
      '玩家的点击、停留和分享，一直是流量主的收入来源，玩家自己却分文未得。这一次换个玩法：加入QXORA，一个属于玩家自己的游戏平台，让创造价值的人分享价值。',
  },
};
publish({ shareContent });
