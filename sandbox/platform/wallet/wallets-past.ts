import { TokenType, TransferEventCode as Event } from '../../../src/core/enums';
import { safeAdd, safeMul, safeSub } from '../../../src/core/util/decimals';
import type { Accounts } from '../../accounts/accounts';
import { type Clock, dayOf, startOfDay } from '../../clock';
import { catalogue } from '../games/catalogue';
import type { Move } from './ledger';

/** What everybody has at first: newcomers as a gift, the others at the end of the weeks that they have been here. */
export const welcomeGifts: [TokenType, number][] = [
  [TokenType.QXT, 128.5],
  [TokenType.QXS, 26_800],
  [TokenType.QXTA, 360],
  [TokenType.CNY, 50],
  [TokenType.HZM, 600],
  [TokenType.WFB, 20],
];

const weeks = 28;
const { QXT, QXS, QXTA, CNY, BTC } = TokenType;

/** One player's earning and spending, a little different for each. */
function* month(playerId: number): Generator<Move> {
  const some = (day: number, salt: number) => (day * 7 + salt * 3 + playerId * 11) % 10;
  const gameOf = (id: number) => ({ payload: String(id), name: `《${catalogue.find(game => game.id === id)?.name}》` });
  for (let day = weeks; day > 0; day--) {
    const move = (type: TokenType, by: number, event: Event, desc: string, hour: number, payload = ''): Move => {
      return { playerId, type, by, event, desc, payload, ago: day - hour / 24 };
    };
    yield move(QXS, safeMul(10 + some(day, 1), 1.2), Event.SYSTEM_ALLOT_QXS, '持有 QXT 的每日福利', 1);
    yield move(QXTA, 2 + (some(day, 2) % 3), Event.MISSION_AWARD_ORDINARY, '每日任务', 9);
    if (day <= 14)
      for (const id of [1, 3, 4]) {
        const { payload, name } = gameOf(id);
        yield move(QXT, (8 + some(day, id)) / 10, Event.SYSTEM_MINE, `${name}的活力值所得`, 2 + id / 10, payload);
      }
    if (day % 6 === 2) {
      const { payload, name } = gameOf(day % 4 === 0 ? 1 : 3);
      yield move(QXS, -60 * (1 + some(day, 3)), Event.COST_CP_GAME, `${name}道具`, 20, payload);
      yield move(QXT, -1.5, Event.COST_CP_GAME, `${name}体力`, 21, payload);
    }
    if (day % 7 === 3) yield move(QXS, 88, Event.MISSION_AWARD_SIGN, '连续签到七天', 8);
    if (day % 9 === 4) yield move(QXTA, 30, Event.SYSTEM_INVITE, '邀请好友注册', 15);
    if (day === 20 || day === 6) yield move(QXS, 3000, Event.RECHARGQXS, '支付宝支付 30.00 元', 19);
    if (day === 11) yield move(BTC, 0.0000012, Event.ACTIVITY_LUCKY_TURNABLE_AWARD, '幸运转盘', 18);
  }
}

/** The holding bonus of every night. */
const bonuses = (playerId: number, clock: Clock): Move[] =>
  Array.from({ length: weeks }, (_, night) => ({
    ...{ playerId, type: CNY, by: 1.28, event: Event.SYSTEM_GRANT, desc: '持币福利' },
    ago: night + (clock.nowMS - startOfDay(dayOf(clock.nowMS))) / 86_400_000,
  }));

/** What players sent each other, with the fee apart. */
function* transfers(ids: number[]): Generator<Move> {
  const sent: [from: number, to: number, type: TokenType, value: number, ago: number][] = [
    [0, 1, QXS, 500, 12.3],
    [1, 0, QXT, 8, 4.6],
    [6, 0, QXS, 1200, 2.4],
    [0, 5, QXS, 60, 1.2],
  ];
  for (const [from, to, type, value, ago] of sent) {
    const payload = `T${ids[from]}${Math.round(ago * 10)}`;
    const common = { type, payload, ago };
    yield { ...common, playerId: ids[to], by: value, event: Event.TRANSFER_ACCOUNT, from: ids[from], desc: '好友转账' };
    const fee = -Math.max(0.1, value / 100);
    yield { ...common, playerId: ids[from], by: fee, event: Event.TRANSFER_ACCOUNT_FEE, desc: '转账手续费' };
  }
}

/** A month of entries for those who were here before. It ends at what newcomers begin with. */
export function pastMoves(clock: Clock, accounts: Accounts, more: Move[]): Move[] {
  const ids = accounts.all.map(({ id }) => id);
  const moves = [...ids.flatMap(id => [...month(id), ...bonuses(id, clock)]), ...transfers(ids), ...more].sort(
    (a, b) => b.ago - a.ago,
  );
  const changeOf = (playerId: number, type: TokenType) =>
    moves
      .filter(move => move.type === type)
      .flatMap(({ playerId: id, from, by }) => [id === playerId ? by : 0, from === playerId ? -by : 0])
      .reduce(safeAdd, 0);
  const gifts = ids.flatMap(playerId =>
    welcomeGifts.map(([type, gift]): Move => {
      const by = safeSub(gift, changeOf(playerId, type));
      return { playerId, type, by, event: Event.SYSTEM_GRANT, desc: '新人礼包', ago: weeks + 1 };
    }),
  );
  return [...gifts, ...moves];
}
