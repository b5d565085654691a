import type { EnergyLogRecord } from '../../../src/core/api/energy';
import type { GameLevelConfig, MyGameRecord } from '../../../src/core/api/game';
import { EnergyCode } from '../../../src/core/enums';
import { type Clock, startOfDay, dayOf } from '../../clock';
import { gameById } from './catalogue';

const [minMS, hourMS] = [60_000, 3_600_000];

/** The table of levels, the same for every game. */
export const levels = Array.from({ length: 20 }, (_, index): GameLevelConfig => {
  const level = index + 1;
  return {
    level,
    qxtWei: 10 * level ** 2 * 1e6,
    value: 500 * level,
    enshrinesSpeedM: level,
    miningSpeedM: 4 + level,
    energyMax: 600 + 200 * level,
  };
});
/** Mining at such a multiple of the speed is what collecting a game is good for. */
export const storedMultiple = 2;
/** Play that counts: at a time, and of a day in all games together. */
const [longestPlayMS, longestDayMS] = [2 * hourMS, 6 * hourMS];

/** What a player has in one game. QXT amounts are in millionths. */
export interface Progress {
  isStored: boolean;
  /** Since when energy waits. */
  collectedMS: number;
  /** Play in all, what of it still waits to become energy, and that of today. */
  playedMS: number;
  waitingMS: number;
  todayMS: number;
  /** Energy collected today. */
  energy: number;
  level: number;
  /** In all: the table of levels says how much a level takes. */
  experience: number;
  income: number;
  yesterday: number;
}
export type EnergyLog = EnergyLogRecord & { gId: number };

/** One player's games, what he collected from them, and the one that he plays right now. */
export class PlayerGames {
  readonly games = new Map<number, Progress>();
  readonly energyLog: EnergyLog[] = [];
  slots = 3;
  private playing?: { gId: number; sinceMS: number };

  constructor(private readonly clock: Clock) {}

  /** Also for a game that the player has never touched. */
  in(gId: number): Progress {
    const progress = this.games.get(gId) ?? {
      isStored: false,
      collectedMS: this.clock.nowMS,
      ...{ playedMS: 0, waitingMS: 0, todayMS: 0, energy: 0 },
      ...{ level: 1, experience: 0, income: 0, yesterday: 0 },
    };
    this.games.set(gId, progress);
    return progress;
  }
  get stored(): number[] {
    return [...this.games].filter(([, { isStored }]) => isStored).map(([gId]) => gId);
  }

  /** How much of today's play may still count. */
  private get leftMS(): number {
    return [...this.games.values()].reduce((left, { todayMS }) => left - todayMS, longestDayMS);
  }

  start(gId: number) {
    this.stop();
    this.playing = { gId, sinceMS: this.clock.nowMS };
  }
  /** Back from playing: what the day still allows counts. */
  stop() {
    if (!this.playing) return;
    const { gId, sinceMS } = this.playing;
    this.playing = undefined;
    const progress = this.in(gId);
    const playedMS = Math.max(0, Math.min(this.clock.nowMS - sinceMS, longestPlayMS, this.leftMS));
    progress.playedMS += playedMS;
    progress.waitingMS += playedMS;
    progress.todayMS += playedMS;
  }

  recordOf(gId: number, energyOfAll: number): MyGameRecord {
    const progress = this.games.get(gId);
    const { level = 1, isStored, collectedMS = this.clock.nowMS, energy, todayMS = 0 } = progress ?? {};
    const { miningSpeedM, enshrinesSpeedM, energyMax } = levels[level - 1];
    return {
      gId,
      status: isStored ? 0 : 1,
      ...{ level, miningSpeedM, enshrinesSpeedM, energyMax },
      lastEndTimeS: Math.floor(collectedMS / 1000),
      energyInfo: energy ?? 0,
      GameTotalEnergy: energyOfAll,
      experience: progress?.experience ?? 0,
      totalIncome: progress?.income ?? 0,
      yesTotalQXT: progress?.yesterday ?? 0,
      gameRuntimeMS: todayMS,
      remainMineTimeMS: this.leftMS,
    };
  }

  note(
    gId: number,
    energy: number,
    proVipEnergy: number,
    proGuildEnergy: number,
    content = `《${gameById(gId)?.name}》的活力值`,
  ) {
    const kind = { event: EnergyCode.ENERGY_INITIATIVE, discountEnergy: 0 };
    const collectTimeMS = this.clock.nowMS;
    this.energyLog.unshift({ gId, content, collectTimeMS, energy, proVipEnergy, proGuildEnergy, ...kind });
  }
  /** A new day: the game's QXT for what was collected in it, and the levels that follow. */
  earn(gId: number, qxtWei: number) {
    const progress = this.in(gId);
    progress.income += qxtWei;
    progress.yesterday = qxtWei;
    progress.experience += qxtWei;
    while (progress.experience >= this.needed(progress)) progress.level++;
    progress.energy = progress.todayMS = 0;
  }
  private needed = ({ level }: Progress) => (level < levels.length ? levels[level - 1].qxtWei : Infinity);
}

/** Everybody starts with two games in the collection and a third one that was played. */
export function beginner(clock: Clock): PlayerGames {
  const player = new PlayerGames(clock);
  const since = { collectedMS: clock.nowMS - hourMS };
  const played = (ms: number) => ({ playedMS: ms, waitingMS: ms, todayMS: ms });
  Object.assign(player.in(1), since, played(30 * minMS), { isStored: true, level: 2, experience: 18e6, energy: 240 });
  Object.assign(player.in(3), since, { isStored: true, experience: 4e6 });
  Object.assign(player.in(4), since, played(15 * minMS));
  clock.at(since.collectedMS, () => player.note(1, 240, 11, 20));
  return player;
}
/** A fortnight of energy behind him. */
export function addPast(player: PlayerGames, clock: Clock) {
  const today = dayOf(clock.nowMS);
  const latest = player.energyLog.splice(0);
  for (let day = today - 14; day < today; day++)
    for (const gId of [1, 3, 4]) {
      const energy = 180 + ((day * 37 + gId * 53) % 140);
      clock.at(startOfDay(day) + 20 * hourMS + gId * 7 * minMS, () => player.note(gId, energy, 12, gId === 1 ? 20 : 0));
    }
  player.energyLog.unshift(...latest);
}
