import type { LuckyTurntableAward, LuckyTurntableConfig, LuckyTurntableUser } from '../../../src/core/api/activity';
import { BusinessReturnCode, TokenType, TransferEventCode as Event } from '../../../src/core/enums';
import { safeDiv } from '../../../src/core/util/decimals';
import type { Accounts } from '../../accounts/accounts';
import type { CityGame } from '../../citygame/city-game';
import { type Clock, dayOf, startOfDay } from '../../clock';
import { Refusal } from '../../refusal';
import { tokenPicture } from '../pictures/picture-names';
import type { Wallets } from '../wallet/wallets';

interface Award extends LuckyTurntableAward {
  /** How often it comes, beside the others. */
  weight: number;
  tokens?: [type: TokenType, value: number];
  /** Goes to the player's warehouse in the city game. */
  diamonds?: number;
}
const award = (name: string, image: string, weight: number, gift: Partial<Award> = {}): Omit<Award, 'id'> => ({
  name,
  image,
  showImage: image,
  weight,
  ...gift,
});
/** Clockwise from the top. What has no gift here comes by post. */
const awards: Award[] = [
  award('100 QXT', tokenPicture('qxt'), 6, { tokens: [TokenType.QXT, 100] }),
  award('8元红包', 'turntable/packet.png', 12, { tokens: [TokenType.CNY, 8] }),
  award('小熊阿福', 'cityGame/resicon/toy.png', 2),
  award('50 QXS', tokenPicture('qxs'), 34, { tokens: [TokenType.QXS, 50] }),
  award('折光手机', 'turntable/phone.png', 0.1),
  award('谢谢参与', 'turntable/thanks.png', 20),
  award('88 钻石', 'cityGame/resicon/diamond.png', 24, { diamonds: 88 }),
  award('云雀耳机', 'turntable/headphones.png', 1),
].map((record, index) => ({ ...record, id: 301 + index }));

const config: LuckyTurntableConfig = {
  costQXTWei: 10_000_000,
  freeOnce: false,
  freeOnceEveryday: true,
  playCountTotal: 60,
  playCountEveryday: 3,
  bgColor: '#b81f26',
  bgImage: 'turntable/festival.png',
  rule: [
    '1. 每天第一次抽奖免费，之后每次消耗10QXT，每天最多3次。',
    '2. 奖品即时发放：QXT、QXS和红包进入钱包，钻石进入商途星火的仓库，实物由客服在三个工作日内联系。',
    '3. 当天未使用的次数不会累积到第二天。',
  ].join('\n'),
};
const refuse = (words: string) => new Refusal(BusinessReturnCode.BuyFail, words);

/** The lucky turntable: who spun when, and what came of it. */
export class Turntable {
  readonly id = 1;
  readonly config = config;
  readonly awards: LuckyTurntableAward[] = awards.map(({ id, name, image, showImage }) => ({
    id,
    name,
    image,
    showImage,
  }));
  readonly startTimeS: number;
  readonly endTimeS: number;
  private readonly spins: { playerId: number; timeS: number; award: Award }[] = [];
  /** Between 0 and 1; a test decides itself what is drawn. */
  luck = Math.random;

  constructor(
    private readonly clock: Clock,
    private readonly books: { accounts: Accounts; cityGame: CityGame; wallets: Wallets },
  ) {
    const today = dayOf(clock.nowMS);
    this.startTimeS = startOfDay(today - 4) / 1000;
    this.endTimeS = startOfDay(today + 11) / 1000 - 1;
    const [{ id: playerId }] = books.accounts.all;
    for (const [ago, hour, index] of [
      [3, 19.92, 6],
      [2, 12.68, 5],
      [1, 21.03, 1],
    ])
      this.spins.push({
        playerId,
        timeS: Math.floor(startOfDay(today - ago) / 1000 + hour * 3600),
        award: awards[index],
      });
  }

  /** The newest first. */
  logs(playerId: number) {
    const his = this.spins.filter(spin => spin.playerId === playerId).reverse();
    return his.map(({ timeS: createTimeS, award: { name: awardName } }) => ({ createTimeS, awardName }));
  }
  userOf(playerId: number): LuckyTurntableUser {
    const times = this.logs(playerId).map(({ createTimeS }) => createTimeS);
    const sameDay = (timeS: number) => dayOf(timeS * 1000) === dayOf(times[0] * 1000);
    return {
      lastPlayTimeS: times[0] ?? 0,
      playCountTotal: times.length,
      playCountLastDay: times.filter(sameDay).length,
      extraFreeCount: 0,
      extraFreeCountUsed: 0,
    };
  }
  spin(playerId: number, isFree: boolean): LuckyTurntableAward {
    const { nowS, nowMS } = this.clock;
    if (nowS < this.startTimeS || nowS > this.endTimeS) throw refuse('活动未进行');
    const { lastPlayTimeS, playCountTotal, playCountLastDay } = this.userOf(playerId);
    const today = dayOf(lastPlayTimeS * 1000) === dayOf(nowMS) ? playCountLastDay : 0;
    if (today >= config.playCountEveryday || playCountTotal >= config.playCountTotal) throw refuse('没有抽奖次数');
    if (isFree && today) throw refuse('今天的免费次数已经用完');
    const { wallets, cityGame } = this.books;
    const desc = '幸运转盘';
    if (!isFree) {
      const event = Event.ACTIVITY_LUCKY_TURNABLE_COST;
      wallets.change(playerId, TokenType.QXT, -safeDiv(config.costQXTWei, 1_000_000), { event, desc });
    }
    const won = this.draw();
    this.spins.push({ playerId, timeS: nowS, award: won });
    if (won.tokens) wallets.change(playerId, ...won.tokens, { event: Event.ACTIVITY_LUCKY_TURNABLE_AWARD, desc });
    if (won.diamonds) {
      const { warehouses, people } = cityGame;
      warehouses.move(warehouses.system, people.citizen(playerId).house, [{ id: 1, num: won.diamonds }], desc);
    }
    return this.awards.find(({ id }) => id === won.id)!;
  }
  private draw(): Award {
    let left = this.luck() * awards.reduce((sum, { weight }) => sum + weight, 0);
    return awards.find(({ weight }) => (left -= weight) < 0) ?? awards[0];
  }
}
