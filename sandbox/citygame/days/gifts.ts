import type { GamePackPool } from '../../../src/core/api/game';
import type { ResNum } from '../../../src/core/api/city-game-resource';
import { Refusal } from '../../refusal';
import { packPictures } from '../picture-names';

export const cityGameId = 193;

interface Pack {
  id: number;
  name: keyof typeof packPictures;
  content: string;
  price: ResNum[];
  holds: ResNum[];
}
const res = (...pairs: [id: number, num: number][]): ResNum[] => pairs.map(([id, num]) => ({ id, num }));

export const packs: Pack[] = [
  {
    id: 1,
    name: '新手礼包',
    content: '给刚来到这座城市的你：一笔启动资金和几样开工用的材料。领取后复制兑换码，到“兑换礼包”中兑换。',
    price: [],
    holds: res([2, 600], [9208, 100], [9209, 100]),
  },
  {
    id: 2,
    name: '成长礼包',
    content: '学一门手艺，公司才走得远。内含技能书两本。领取后复制兑换码，到“兑换礼包”中兑换。',
    price: res([2, 100]),
    holds: res([9603, 2]),
  },
  {
    id: 3,
    name: '商人礼包',
    content: '见客户的行头，一次配齐。领取后复制兑换码，到“兑换礼包”中兑换。',
    price: res([2, 400], [9302, 5]),
    holds: res([9504, 1], [9501, 1]),
  },
  {
    id: 4,
    name: '节日礼包',
    content: '蛋糕、果汁和一点热闹。领取后复制兑换码，到“兑换礼包”中兑换。',
    price: res([9102, 10]),
    holds: res([9406, 1], [9403, 3], [9407, 3]),
  },
  {
    id: 5,
    name: '荣誉礼包',
    content: '献给拓市模式里的强者。领取后复制兑换码，到“兑换礼包”中兑换。',
    price: res([1, 30]),
    holds: res([9503, 1], [9602, 2]),
  },
  {
    id: 6,
    name: '好友礼包',
    content: '这份礼物要和朋友一起拆：打开链接，邀请他来到这座城市。',
    price: [],
    holds: [],
  },
];

/** Codes that everybody may use once. The people in the world pass them on. */
export const openCodes: Record<string, ResNum[]> = {
  SHANGTU888: res([2, 888], [9601, 1]),
  XINGHUO2026: res([1, 6], [9102, 20]),
};

export class Gifts {
  /** The key of each pack that a player has taken, by player and pack. */
  private readonly taken = new Map<string, string>();
  /** Codes that came out of packs and are still good. */
  private readonly codes = new Map<string, ResNum[]>();
  private readonly used = new Set<string>();

  keyOf(userId: number, packId: number) {
    return this.taken.get(`${userId} ${packId}`);
  }
  /** Hands out a pack that has been paid for. A pack that holds nothing itself opens a web address. */
  take(userId: number, pack: Pack, address: string): string {
    const code = `XH${String(userId).slice(-4)}${pack.id}${Math.random().toString(36).slice(2, 8)}`.toUpperCase();
    const key = pack.holds.length ? code : address;
    this.taken.set(`${userId} ${pack.id}`, key);
    if (pack.holds.length) this.codes.set(code, pack.holds);
    return key;
  }
  /** Uses up a code and says what it is good for. */
  redeem(userId: number, typed: string): ResNum[] {
    const code = String(typed).trim().toUpperCase();
    const open = Object.hasOwn(openCodes, code) ? openCodes[code] : undefined;
    const holds = open ?? this.codes.get(code);
    if (!holds) throw new Refusal(2040, '兑换码不存在，请核对后重试');
    const use = open ? `${userId} ${code}` : code;
    if (this.used.has(use)) throw new Refusal(2041, '该兑换码已经使用过了');
    this.used.add(use);
    return holds;
  }
}

export const packRecord = ({ id, name, content }: Pack, costCityGameResStr: string, key?: string): GamePackPool => ({
  id,
  name,
  content,
  costCityGameResStr,
  key,
  consume: 0,
  packsNum: 999,
});
