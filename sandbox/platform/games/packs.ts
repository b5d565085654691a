import { randomUUID } from 'node:crypto';
import type { GamePackPool } from '../../../src/core/api/game';
import { TokenType, TransferEventCode } from '../../../src/core/enums';
import type { Clock } from '../../clock';
import { Refusal } from '../../refusal';
import type { GameCollections } from './game-collections';
import type { Wallets } from '../wallet/wallets';

type Kind = Omit<GamePackPool, 'id' | 'key'>;
interface Pool extends GamePackPool {
  gameId: number;
  packsNum: number;
}
interface Code {
  key: string;
  receiveTimeS: number;
}

const dayS = 86_400;
/** Every state that a pack can be in. Times count from the sandbox's start. */
const kinds: Kind[] = [
  { name: '见面礼包', content: '金币×500、体力×20', packsNum: 860 },
  { name: '<b>典藏</b>礼包', content: '限定外观×1、金箔×10', consume: 68, token_type: TokenType.QXS, packsNum: 300 },
  { name: '常客礼包', content: '体力×60、加速卡×3', gameTimeMS: 900_000, endTimeS: 23 * dayS, packsNum: 120 },
  { name: '感恩礼包', content: '金币×2000', rechargeNum: 8000, recharge_type: TokenType.QXS, packsNum: 50 },
  { name: '开服纪念礼包', content: '纪念徽章×1', packsNum: 0 },
  { name: '上周限时礼包', content: '烟花×5', endTimeS: -dayS, packsNum: 40 },
  { name: '周末特惠礼包', content: '钥匙×3', consume: 1.5, token_type: TokenType.QXT, startTimeS: dayS, packsNum: 99 },
];
const weekly = Array.from({ length: 18 }, (_, week): Kind => ({
  name: `第${week + 1}周补给`,
  content: `燃料×${10 + week}`,
  packsNum: 200,
}));
/** Some games offer more, some less, and some nothing. */
const offers = [kinds, kinds.slice(0, 2), weekly, [], kinds.slice(0, 4), kinds.slice(0, 1)];

/** Gift packs of the partner games, and who has got which codes. */
export class GamePacks {
  private readonly pools = new Map<number, Pool[]>();
  private readonly codes = new Map<string, Code[]>();
  private readonly startS: number;

  constructor(
    private readonly clock: Clock,
    private readonly books: { collections: GameCollections; wallets: Wallets },
  ) {
    this.startS = clock.nowS;
  }
  of(gameId: number): Pool[] {
    const from = (timeS = 0) => timeS && this.startS + timeS;
    const make = (kind: Kind, i: number): Pool => ({
      consume: 0,
      packsNum: 0,
      ...kind,
      id: gameId * 100 + i,
      gameId,
      startTimeS: from(kind.startTimeS),
      endTimeS: from(kind.endTimeS),
    });
    const pools = this.pools.get(gameId) ?? (offers[(gameId - 1) % offers.length] ?? []).map(make);
    this.pools.set(gameId, pools);
    return pools;
  }
  codesOf(playerId: number, poolId: number): Code[] {
    return this.codes.get(`${playerId} ${poolId}`) ?? [];
  }
  /** Hands one out, for its price if it has one; free ones once. */
  draw(playerId: number, poolId: number): string {
    const pool = this.of(Math.floor(poolId / 100)).find(({ id }) => id === poolId);
    const [owned] = this.codesOf(playerId, poolId);
    if (owned && !pool?.consume) return owned.key;
    const obstacle = pool ? this.obstacle(playerId, pool) : '没有这个礼包';
    if (!pool || obstacle) throw new Refusal(2042, obstacle);
    if (pool.consume) this.books.wallets.change(playerId, pool.token_type!, -pool.consume, costIn(pool));
    pool.packsNum--;
    const code = { key: randomUUID().slice(0, 13).toUpperCase(), receiveTimeS: this.clock.nowS };
    this.codes.set(`${playerId} ${poolId}`, [...this.codesOf(playerId, poolId), code]);
    return code.key;
  }
  private obstacle(playerId: number, pool: Pool): string {
    const { collections, wallets } = this.books;
    const { nowS } = this.clock;
    const { packsNum, startTimeS = 0, endTimeS, gameTimeMS = 0, rechargeNum = 0, recharge_type } = pool;
    if (packsNum <= 0) return '该礼包已经领完了';
    if (startTimeS > nowS) return '活动还没有开始';
    if (endTimeS && endTimeS <= nowS) return '活动已经结束';
    if ((collections.of(playerId).get(pool.gameId)?.playedMS ?? 0) < gameTimeMS) return '游戏时长不足';
    const { event, payload } = costIn(pool);
    const spent = wallets
      .ledger(playerId, recharge_type ?? TokenType.QXS)
      .filter(entry => entry.fromId === playerId && entry.event === event && entry.payload === payload)
      .reduce((sum, { value }) => sum + value, 0);
    return spent < rechargeNum ? '游戏中的充值金额不足' : '';
  }
}
const costIn = ({ gameId }: Pool) => ({
  event: TransferEventCode.COST_CP_GAME,
  payload: String(gameId),
  desc: '购买礼包',
});
