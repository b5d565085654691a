import type { ResNum } from '../../../src/core/api/city-game-resource';
import type { Clock } from '../../clock';
import { Refusal } from '../../refusal';
import type { Citizen } from '../people/people';

const restMS = 4 * 3_600_000;

interface Find {
  desc: string;
  finds: ResNum[];
}
const find = (desc: string, ...pairs: [id: number, num: number][]): Find => ({
  desc,
  finds: pairs.map(([id, num]) => ({ id, num })),
});

/** In rising order of worth; influence opens the better ones. */
const stories: Find[] = [
  find('你沿着黄浦江走了一下午，江风很好，可惜什么也没捡到。'),
  find('你在城郊帮农户收了半天稻子，临走时他们塞给你一袋新米。', [9102, 8], [2, 60]),
  find('码头上一位船长的货单算不清，你帮他理好了账。', [2, 180], [9124, 3]),
  find('旧仓库翻修，你抢在拆迁队之前捡回一批还能用的木料。', [9201, 12], [2, 90]),
  find('雨后的山道上，你发现了一小片无主的果树。', [9111, 15], [9112, 10]),
  find('你在黄河商学院旁听了一堂课，教授送了你一本自己的书。', [9603, 1], [2, 120]),
  find('市集收摊时，一位老人非要用他的瓷瓶换你的雨伞。', [9417, 1]),
  find('你替研究院找回了丢失的样品箱，他们用最新的芯片表示感谢。', [9312, 3], [1, 5]),
  find('一位从不露面的收藏家请你喝茶，离开时桌上多了一只盒子。', [1, 20], [9503, 1]),
];

export class Exploration {
  /** When each player set out last. */
  private readonly setOut = new Map<number, number>();
  constructor(
    private readonly clock: Clock,
    private readonly chance: () => number = Math.random,
  ) {}

  restS({ id }: Citizen) {
    const left = (this.setOut.get(id) ?? -Infinity) + restMS - this.clock.nowMS;
    return Math.max(0, Math.ceil(left / 1000));
  }
  /** Lets a player set out sooner. */
  refresh({ id }: Citizen, ms: number) {
    const setOut = this.setOut.get(id);
    if (setOut) this.setOut.set(id, setOut - ms);
  }
  go(citizen: Citizen): Find {
    if (this.restS(citizen)) throw new Refusal(2030, '探险队还在休整，请稍后再出发');
    const first = !this.setOut.has(citizen.id);
    this.setOut.set(citizen.id, this.clock.nowMS);
    // Nobody comes home empty-handed from the first journey.
    if (first) return stories[1];
    const reach = Math.min(stories.length, 5 + Math.floor(citizen.influence / 150));
    return stories[Math.floor(this.chance() * reach)];
  }
}
