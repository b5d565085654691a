import type { Slice } from '../../../src/core/api/list-query';
import type { RankListEntry, RankReward } from '../../../src/core/api/rank';
import { RankingType, TokenType, TransferEventCode } from '../../../src/core/enums';
import { safeAdd } from '../../../src/core/util/decimals';
import { residents } from '../../citygame/people/residents';
import type { Methods } from '../../contract';
import { slice } from '../../list-query';
import type { World } from '../../world';
import { personOf, residentPeople } from '../people';

type BoardName = 'qxtBalance' | 'sumOfGameLevel' | 'totalDayMine' | 'pullNew';

/** What a player with an account is ranked by. */
const figures: Record<BoardName, (world: World, playerId: number) => number> = {
  qxtBalance: ({ wallets }, id) => wallets.balance(id, TokenType.QXT),
  sumOfGameLevel: ({ collections }, id) => [...collections.of(id).values()].reduce((sum, { level }) => sum + level, 0),
  totalDayMine: ({ wallets, clock }, id) =>
    wallets
      .ledger(id, TokenType.QXT)
      .filter(
        ({ event, createTimeMS }) => event === TransferEventCode.SYSTEM_MINE && createTimeMS > clock.nowMS - dayMS,
      )
      .reduce((sum, { value }) => safeAdd(sum, value), 0),
  pullNew: ({ family }, id) => family.friendsOf(id).length,
};
const dayMS = 86_400_000;
/** The residents have no wallets and no games: the best of them has this much, the others less and less. */
const best: Record<BoardName, number> = { qxtBalance: 8604.36, sumOfGameLevel: 64, totalDayMine: 96.5, pullNew: 28 };
const shareOf = (index: number) => 0.86 ** index;

interface Place extends Omit<RankListEntry, 'reward'> {
  playerId: number;
}
function placesOf(world: World, board: BoardName): Place[] {
  const isAmount = board === 'qxtBalance' || board === 'totalDayMine';
  const known = world.accounts.all.map(({ id }) => ({
    playerId: id,
    userInfo: personOf(world, id),
    value: figures[board](world, id),
  }));
  const others = residentPeople.slice(0, 40).map((userInfo, index) => {
    const value = best[board] * shareOf(index);
    return { playerId: residents[index].id, userInfo, value: isAmount ? Number(value.toFixed(2)) : Math.floor(value) };
  });
  return [...known, ...others]
    .filter(({ value }) => value > 0)
    .sort((a, b) => b.value - a.value)
    .map((place, index) => ({ ...place, ranking: index + 1 }));
}

const rewards = [188.8, 88.8, 38.8, 18.8, ...Array.from({ length: 16 }, () => 8.8)];
const rewardOf = (ranking: number): RankReward | null =>
  ranking <= rewards.length ? { rewardType: TokenType.QXT, rewardValue: rewards[ranking - 1] } : null;
const list =
  (board: BoardName) =>
  (part: Slice, { world }: { world: World }) => ({
    list: slice(placesOf(world, board), part).map(({ playerId: _, ...place }) => ({
      ...place,
      reward: rewardOf(place.ranking),
    })),
  });

export const rank: Methods<'rank'> = {
  userQxt: list('qxtBalance'),
  userSumOfGameLevel: list('sumOfGameLevel'),
  userDayMine: list('totalDayMine'),
  pullNew: list('pullNew'),
  userRankings({ listNames }, { world, session }) {
    const mine = listNames.map(name => placesOf(world, name).find(({ playerId }) => playerId === session.me.id));
    return {
      rankings: mine.map(place => place?.ranking ?? null),
      values: mine.map(place => place?.value ?? null),
      rewards: mine.map(place => (place ? rewardOf(place.ranking) : null)),
    };
  },
  rewardConfig({ type, ...part }) {
    const list = rewards.map((rewardValue, index) => ({
      id: Object.values(RankingType).indexOf(type) * 100 + index + 1,
      type,
      ranking: index + 1,
      rewardType: TokenType.QXT,
      rewardValue,
    }));
    return { list: slice(list, part) };
  },
};
