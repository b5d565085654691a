/**
 * Numeric codes for a task's state and range, the headings tasks appear under, and the names by
 * which the app reports them.
 */
export enum TaskState {
  TASK_UNDONE = 0,
  TASK_UNCLAIMED = 1,
  /**
   * The one negative state: sorted by value, claimed tasks come before undone ones, and a plain
   * truth test takes them for set.
   */
  TASK_CLAIMED = -1,
  TASK_INVAILD = 2,
}

export enum TaskType {
  TASK_RANGE_ORDINARY = 0,
  TASK_RANGE_ALL = 2,
}

/** Shown as headings. */
export enum TaskTitle {
  /**
   * The values are the displayed text itself, so rewording one also changes what it is compared
   * with.
   */
  Daily = '每日任务',
  Achievement = '成就',
  Activity1888 = '1888活动',
}

/** The task that the app reports as done when the player does the thing (`UserData.inst.submitTask`). */
export enum TaskParamName {
  TASK_ALL_ENSHRINE_GAME = 'enshrine',
  TASK_ALL_AL_ENERGY = 'energy',
  TASK_ALL_LOG_ENERGY = 'energyLog',
  TASK_ALL_DETAIL_GAME = 'gameDetail',
  TASK_ALL_SET_HEAD = 'userHead',
  TASK_ALL_ADD_GUILD = 'addGuild',
  TASK_ALL_SET_WEIXI = 'weixi',
  TASK_ALL_SET_SHARE = 'share',
  TASK_ORDINARY_SET_MINE = 'mine',
  TASK_ORDINARY_SET_INVITE = 'invite',
  TASK_ORDINARY_LOG_QXT = 'qxtLog',
  TASK_ORDINARY_LOGIN_VELMOR = 'loginVelmor',
  TASK_ALL_SET_APP_WEIXI = 'appWeixi',
  TASK_ALL_SET_APP_ALIPAY = 'alipay',
  TASK_ALL_SET_APP_QQ = 'qq',
  TASK_ALL_UPGRADE_VIP = 'upvip',
  TASK_ALL_ENSHRINE_GAME_SAME_TIME = 'enshrineSameTime',
  TASK_ALL_GAME_MAX_LEVEL = 'gameMaxLevel',
  TASK_ALL_CREATE_GUILD_NUM = 'createGuildNum',
}
