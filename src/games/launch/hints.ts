import { CommonData } from '../../core/data/common-data';
import { storage } from '../../core/storage/storage';
import { StorageKeys } from '../../core/storage/storage-keys';
import type { AlertRecord } from '../../framework/alert-help.service';

/** What is explained before a game starts, until the player has read it often enough. */
interface Hint {
  isWanted(): boolean;
  want(wanted: boolean): void;
  key: string;
  on: string;
  off: string;
}
/** The rule of mining. */
export const ruleHint: Hint = {
  key: StorageKeys.showRule,
  on: 'showRule',
  off: 'noShowRule',
  isWanted: () => CommonData.inst.showMiningRule === 'showRule',
  want: wanted => (CommonData.inst.showMiningRule = wanted ? 'showRule' : 'noShowRule'),
};
/** That a collected game earns more. */
export const collectHint: Hint = {
  key: StorageKeys.remindPlayer,
  on: 'remind',
  off: 'noRemind',
  isWanted: () => CommonData.inst.remindPlayerUnStore === 'remind',
  want: wanted => (CommonData.inst.remindPlayerUnStore = wanted ? 'remind' : 'noRemind'),
};

/** Whether to show it; the choice outlives the run of the app. */
export async function isWanted(hint: Hint): Promise<boolean> {
  if (hint.isWanted() && (await storage.get(hint.key)) === hint.off) hint.want(false);
  return hint.isWanted();
}
/** The alert's box to tick; it counts at once, whatever button follows. */
export const noMore = (hint: Hint): AlertRecord['inputs'] => [
  {
    type: 'checkbox',
    label: '我知道了，不再提示',
    handler: ({ checked }) => {
      hint.want(!checked);
      void storage.set(hint.key, checked ? hint.off : hint.on);
    },
  },
];
