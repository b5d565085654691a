/*
 * Pins down the order in which `entryState` rules cases out: each row lays a few facts over one
 * base case and names the state that must come of it.
 */
import { expect, it } from 'vitest';
import { type EntryFacts, GameEntryState as State, entryState } from './entry-state';

const facts: EntryFacts = {
  platform: 'android',
  game: { android: true, ios: true },
  isStored: true,
  isInstalled: false,
  isDownload: false,
  isDelete: false,
  gameAPK: false,
};

// Some rows set two facts that compete: with both `isInstalled` and `gameAPK` the game is played,
// not installed again.
it.each<[State, Partial<EntryFacts>]>([
  [State.Unsupported, { platform: 'linux' }],
  [State.Unsupported, { game: { ios: true }, isInstalled: true }],
  [State.Unsupported, { game: { android: true }, platform: 'ios' }],
  [State.Mine, { isInstalled: true, gameAPK: true }],
  [State.MineUnstored, { isInstalled: true, isStored: false }],
  [State.Mine, { platform: 'ios' }],
  [State.MineUnstored, { platform: 'ios', isStored: false }],
  [State.Download, {}],
  [State.Downloading, { isDownload: true, isStored: false }],
  [State.Reinstall, { gameAPK: true }],
  [State.Deleting, { gameAPK: true, isDelete: true }],
])('offers %s for %o', (state, some) => expect(entryState({ ...facts, ...some })).toBe(state));
