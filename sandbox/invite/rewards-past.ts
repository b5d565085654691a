/*
 * Makes up four weeks of play for invited friends, so that the sandbox starts with rewards to
 * show. It walks down from each player without an inviter and draws for every friend and day at
 * most one purchase, yield or collection. The draws are computed, not random: the same ids and
 * clock give the same acts. `Rewards` turns them into shares when it is built.
 */
import { TokenType } from '../../src/core/enums';
import type { Accounts } from '../accounts/accounts';
import { type Clock, dayOf, startOfDay } from '../clock';
import { catalogue } from '../platform/games/catalogue';
import type { Act, Stream } from './act';
import type { Family } from './family';

const days = 28;
const minuteMS = 60_000;
/** What one buys in a game. */
const wares: [name: string, price: number, token: TokenType][] = [
  ['新手礼包', 68, TokenType.QXS],
  ['月卡', 3000, TokenType.QXS],
  ['体力', 30, TokenType.QXT],
  ['限定皮肤', 680, TokenType.QXS],
];

const slot = { gameId: undefined, amount: 1000, tokenType: TokenType.QXS, desc: '购买收藏槽位' };

/** A month in which the friends of those who were here before played, earned and spent: each of them now and then. */
export function pastActs(family: Family, { all }: Accounts, clock: Clock): Act[] {
  const below = (id: number): { id: number; sinceMS: number }[] =>
    family.friendsOf(id).flatMap(friend => [friend, ...below(friend.id)]);
  const today = dayOf(clock.nowMS);
  const friends = all.filter(({ id }) => family.inviterOf(id) === undefined).flatMap(({ id }) => below(id));
  const acts = friends.flatMap(({ id, sinceMS }) =>
    Array.from({ length: days }, (_, ago) => ago).flatMap((ago): Act[] => {
      // A number from 0 to count - 1. The same salt and count repeat the same number, so both
      // tests of `some(4, 5)` split one draw: 0 and 1 mean energy, 2 may mean mining.
      const some = (salt: number, count: number) => (id * 31 + ago * 17 + salt * 7 + ((id * ago) % 11)) % count;
      const game = catalogue[some(1, 6)];
      // From 7:00 to 22:59, so an act stays within its day.
      const timeMS = startOfDay(today - ago) + (7 + some(2, 16)) * 60 * minuteMS + some(3, 60) * minuteMS;
      const act = { friendId: id, gameId: game.id, timeMS, tokenType: TokenType.QXT };
      const title = `《${game.name}》`;
      if (timeMS < sinceMS) return [];
      if (some(4, 5) < 2) return [{ ...act, stream: 'energy', amount: 120 + some(5, 40) * 10, desc: title }];
      if (some(4, 5) === 2 && some(6, 3) === 0)
        return [{ ...act, stream: 'mining', amount: 1 + some(7, 9) / 4, desc: `${title}的活力值所得` }];
      if (some(8, 17) === 0) {
        const [name, amount, tokenType] = wares[some(9, wares.length)];
        const bought = { ...act, amount, tokenType, desc: `${title}${name}` };
        // A purchase in QXS feeds two streams, as in `Rewards.noticed`.
        const streams: Stream[] = tokenType === TokenType.QXS ? ['game', 'spending'] : ['game'];
        return streams.map(stream => ({ ...bought, stream }));
      }
      // `slot` must be spread after `act`, since it replaces the game and the token.
      if (some(10, 41) === 0) return [{ ...act, ...slot, stream: 'platform' }];
      return [];
    }),
  );
  // Drops what today has yet to bring. Oldest first, because `Rewards.of` reverses the book to get
  // the newest first.
  return acts.filter(({ timeMS }) => timeMS < clock.nowMS).sort((a, b) => a.timeMS - b.timeMS);
}
