/** Keys of the key-value store (`storage`). */
export const StorageKeys = {
  /** Whether the energy records page has been seen. */
  enteredAssetRecordsPage: 'enteredAssetRecordsPage',
  /** Ids of the apps installed on the device. */
  allAppIds: 'allAppIds',
  /** Phone number last signed in or registered here, to fill the field in advance. The player's own is in `userInfo`. */
  userPhoneVal: 'userPhoneVal',
  /** Phone number that an SMS code was sent to since then. */
  typedPhone: 'typedPhone',
  lastAppVersion: 'lastAppVersion',
  /** The release that ran at the last check; another one now means that the app was updated. */
  lastHotVersion: 'lastHotVersion',
  /** The app version whose optional update was already offered. */
  lastAlertUpdateVersion: 'lastAlertUpdateVersion',
  downloadInfo: 'downloadInfo',
  /** "showRule" or "noShowRule": the mining rule before a game's mining starts. */
  showRule: 'showRule',
  isNotFirstIn: 'isFirstIn',
  isFirstIn: 'isFirstIn',
  isnotFirstStore: 'isnotFirstStore',
  lastNoticeVersion: 'lastNoticeVersion',
  lastNoticeTimeMS: 'lastNoticeTimeMS',
  /** When the invite share was last opened (device clock, ms). */
  lastClickShareTime: 'lastClickShareTime',
  /** Number of collection slots at the last visit. It is the player's, and so in local storage. */
  lastSlotNum: 'lastSlotNum',
  /** "remind" or "noRemind": the reminder before an uncollected game is launched. */
  remindPlayer: 'remindPlayer',
  isNotFirstIntro: 'isNotFirstIntro',
  /** "false" switches the console output off. */
  logTurn: 'logTurn',
  /** Whether the rule page was opened, and whether it had loaded. */
  isLookHelpPage: 'isLookHelpPage',
  isShowedAppRule: 'isShowedAppRule',
  /** Per partner game the account of the last sign-in: a list of { gId, guId }. */
  lastGameUserId: 'lastGameUserId',
} as const;
