import type { GameLevelConfig, MyGameRecord } from '../../src/core/api/game';
import { BusinessReturnCode, TaskParamName } from '../../src/core/enums';
import type { Clock } from '../clock';
import type { Methods } from '../contract';
import { Refusal } from '../refusal';
import { catalogue, labels } from './catalogue';

const level = (n: number): GameLevelConfig => ({
  level: n,
  qxtWei: 10 * n ** 2 * 1e6,
  value: 500 * n,
  enshrinesSpeedM: n,
  miningSpeedM: 4 + n,
  energyMax: 600 + 200 * n,
});
const levels = Array.from({ length: 20 }, (_, index) => level(index + 1));

interface Progress {
  isStored: boolean;
  collectedMS: number;
  playedMS: number;
}
const slots = 3;

/** Which games a player collected or plays, and since when energy waits there. */
export class GameCollections {
  private readonly players = new Map<number, Map<number, Progress>>();
  constructor(private readonly clock: Clock) {}

  /** Everybody starts with two games in the collection and a third one that was played. */
  of(playerId: number): Map<number, Progress> {
    const hourMS = 3_600_000;
    const start = (isStored: boolean, playedMS: number): Progress => ({
      isStored,
      playedMS,
      collectedMS: this.clock.nowMS - hourMS,
    });
    const games =
      this.players.get(playerId) ??
      new Map([
        [1, start(true, hourMS / 2)],
        [3, start(true, 0)],
        [4, start(false, hourMS / 4)],
      ]);
    this.players.set(playerId, games);
    return games;
  }
  stored(playerId: number): number[] {
    return [...this.of(playerId)].filter(([, { isStored }]) => isStored).map(([id]) => id);
  }
}

export const game: Methods<'game'> = {
  getGameIdList({ pageNo, pageSize, search }) {
    const found = catalogue.filter(({ name }) => name.includes(search ?? ''));
    return { gameIds: found.slice((pageNo - 1) * pageSize, pageNo * pageSize).map(({ id }) => id) };
  },
  getGameInfoByIds: ({ gameIds }) => ({ gameList: catalogue.filter(({ id }) => gameIds.includes(id)) }),
  getGameBrieflyInfoByIds({ gameIds }, { world, session }) {
    const stored = session.player ? world.collections.stored(session.player.id) : [];
    const found = catalogue.filter(({ id }) => gameIds.includes(id));
    return { gameList: found.map(record => ({ ...record, isEnshrine: stored.includes(record.id) })) };
  },
  getAllGameTotal: () => ({ total: catalogue.length }),
  getGameLabel: () => ({ labelList: labels }),
  getGameActivateDataByGameIds: ({ gameIds }) => ({
    gameActivateDatas: gameIds.map(id => ({
      packageNames: [`sandbox.game${id}`],
      schemeUrls: [`sandboxgame${id}://`],
    })),
  }),
  getGameMineConfig: () => ({ gameMineConfig: levels }),

  getMyGameIds({ status }, { world, session }) {
    const games = [...world.collections.of(session.me.id)];
    return { myGameIds: games.filter(([, { isStored }]) => isStored === (status === 0)).map(([id]) => id) };
  },
  getMyGameInfoByIds({ gameIds }, { world, session }) {
    const games = world.collections.of(session.me.id);
    const myGames = gameIds.map((gId): MyGameRecord => {
      const progress = games.get(gId);
      const { miningSpeedM, enshrinesSpeedM, energyMax } = level(2);
      return {
        gId,
        status: progress?.isStored ? 0 : 1,
        miningSpeedM,
        enshrinesSpeedM,
        energyMax,
        lastEndTimeS: Math.floor((progress?.collectedMS ?? world.clock.nowMS) / 1000),
        level: 2,
        experience: 18e6,
        energyInfo: 240,
        GameTotalEnergy: 186_000,
        totalIncome: 36e6,
        yesTotalQXT: 1.5e6,
        gameRuntimeMS: progress?.playedMS ?? 0,
        remainMineTimeMS: 86_400_000,
      };
    });
    return { myGames };
  },
  enshrineMyGame({ gId }, { world, session }) {
    const stored = world.collections.stored(session.me.id);
    if (stored.includes(gId)) throw new Refusal(BusinessReturnCode.EnshrineAlready, '已经收藏过这个游戏');
    if (stored.length >= slots) throw new Refusal(BusinessReturnCode.EnshrineLimit, '收藏槽位已满');
    const games = world.collections.of(session.me.id);
    games.set(gId, { playedMS: games.get(gId)?.playedMS ?? 0, isStored: true, collectedMS: world.clock.nowMS });
    world.tasks.did(session.me.id, TaskParamName.TASK_ALL_ENSHRINE_GAME);
    return { code: 0 };
  },
  cancelEnshrineMyGame({ gId }, { world, session }) {
    const progress = world.collections.of(session.me.id).get(gId);
    if (!progress?.isStored) throw new Refusal(BusinessReturnCode.DisEnshrineFail, '没有收藏这个游戏');
    progress.isStored = false;
    return { code: 0 };
  },
};

export const energy: Methods<'energy'> = {
  switchApp: (_, { world }) => ({ total: ++world.platform.switchBacks }),
  runTime: (_, { world, session }) => ({
    totalTime: [...world.collections.of(session.me.id)].map(([gId, { playedMS }]) => ({ gId, totalTimeMS: playedMS })),
  }),
};

export const enshrineSystem: Methods<'enshrineSystem'> = {
  getEnshrineGameConfigByEnshrineNum: ({ slotNo }) => ({
    positionConfigList: slotNo.map(slot => ({ slotNo: slot, value: slot <= slots ? 0 : 1000 * (slot - slots) })),
  }),
};
