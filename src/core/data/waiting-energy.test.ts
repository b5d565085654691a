/*
 * Runs waitingEnergy through a table of cases, each with a game record, the inputs and the
 * expected baseNum and vipProNum. The helpers fill in plain defaults, speed 1 and cap 100, so that
 * a case names just what matters to it and its numbers can be read as minutes.
 */
import { MyGameRecord } from '../api/game';
import { EnergyInputs, waitingEnergy } from './waiting-energy';

const stored = (record: Partial<MyGameRecord>): MyGameRecord => ({
  gId: 1,
  status: 0,
  miningSpeedM: 1,
  enshrinesSpeedM: 1,
  lastEndTimeS: 0,
  energyMax: 100,
  ...record,
});
/**
 * The huge enshrinesSpeedM would show at once if time away were counted for a game of status 1.
 */
const played = (record: Partial<MyGameRecord>) => stored({ status: 1, enshrinesSpeedM: 1000, ...record });
/**
 * Records start with lastEndTimeS 0, so away is also the number of minutes since the last
 * collection.
 */
const minutes = (away: number, play: number, more: Partial<EnergyInputs> = {}): EnergyInputs => ({
  nowS: away * 60,
  playMS: play * 60_000,
  storedMultiple: 1,
  vipSpeed: 0,
  vipCap: 0,
  guild: 0,
  ...more,
});

// In the case that shares what is left, play gives 60 and VIP 30, in total 90. That reaches 100 -
// 30, so the bonus shrinks to 100 - 90 = 10 and the base becomes 80.
it.each<[string, MyGameRecord, EnergyInputs, [number, number]]>([
  [
    'counts whole minutes',
    stored({ enshrinesSpeedM: 2, miningSpeedM: 3 }),
    { ...minutes(0, 0), nowS: 125, playMS: 150_000 },
    [10, 0],
  ],
  [
    'counts nothing before the first minute is full',
    stored({}),
    { ...minutes(0, 0), nowS: 59, playMS: 59_999 },
    [0, 0],
  ],
  [
    'is never negative while the clock lags behind the last collection',
    stored({ lastEndTimeS: 5 }),
    minutes(0, 0, { vipSpeed: 50, guild: 10 }),
    [0, 0],
  ],
  ['multiplies the play of a collected game', stored({}), minutes(10, 10, { storedMultiple: 3 }), [40, 0]],
  ['is there for the first collection, too', stored({ lastEndTimeS: undefined }), minutes(100, 0), [100, 0]],
  ['ends at the cap', stored({}), minutes(100, 50), [100, 0]],
  [
    'lets the bonus use what VIP adds to the cap',
    stored({}),
    minutes(100, 50, { vipSpeed: 20, vipCap: 10 }),
    [100, 10],
  ],
  ['adds the bonus to what is below the cap', stored({}), minutes(60, 20, { vipSpeed: 5, guild: 7.5 }), [80, 10]],
  ['cuts the bonus at the cap', stored({}), minutes(60, 30, { vipSpeed: 20 }), [90, 10]],
  ['adds the guild’s percent, rounded down', stored({}), minutes(40, 25, { guild: 10 }), [65, 6]],
  [
    'of an uncollected game comes from play alone',
    played({}),
    minutes(500, 10, { vipSpeed: 50, guild: 50, storedMultiple: 9 }),
    [10, 5],
  ],
  ['of an uncollected game ends at the cap', played({}), minutes(0, 120), [100, 0]],
  ['of an uncollected game shares what is left', played({}), minutes(0, 60, { vipSpeed: 50 }), [80, 10]],
])('waiting energy %s', (_, game, inputs, [baseNum, vipProNum]) => {
  expect(waitingEnergy(game, inputs)).toEqual({ baseNum, vipProNum });
});
