import type { PlatformName } from '../../core/device/platform';

/** What the game's button offers. */
export enum GameEntryState {
  Unsupported = 'Unsupported',
  /** Plays a collected game. */
  Mine = 'Mine',
  /** Plays one that isn't collected. */
  MineUnstored = 'MineUnstored',
  Downloading = 'Downloading',
  Deleting = 'Deleting',
  Reinstall = 'Reinstall',
  Download = 'Download',
}

export interface EntryFacts {
  platform: PlatformName;
  /** Where the game runs. */
  game: { android?: boolean; ios?: boolean };
  isStored: boolean;
  /** Android only: the others don't tell. */
  isInstalled: boolean;
  /** Of its package. */
  isDownload: boolean;
  isDelete: boolean;
  gameAPK: boolean;
}

export function entryState(facts: EntryFacts): GameEntryState {
  const { platform, game, isStored, isInstalled, isDownload, isDelete, gameAPK } = facts;
  if ((platform !== 'android' && platform !== 'ios') || !game[platform]) return GameEntryState.Unsupported;
  if (platform === 'ios' || isInstalled) return isStored ? GameEntryState.Mine : GameEntryState.MineUnstored;
  if (isDownload) return GameEntryState.Downloading;
  if (!gameAPK) return GameEntryState.Download;
  return isDelete ? GameEntryState.Deleting : GameEntryState.Reinstall;
}
