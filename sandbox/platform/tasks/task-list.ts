/*
 * Builds the catalogue of tasks as one array when the module loads. The helpers `daily`,
 * `achievement` and `packet` choose the list and hand a compact row to `task`, which splits the
 * award text and numbers the result. Nothing about a player is kept here; progress and payment are
 * worked out elsewhere from `paramName` or `counts`, `paramValue` and the id.
 */
import { TaskParamName as Param, TaskTitle, TokenType } from '../../../src/core/enums';
import { levelNames } from '../vip/vip-levels';

/** What is counted beside the actions that the app knows by name. */
export type Counted = Param | 'energyAmount' | 'energyDays';

/**
 * A task is done when the count for `counts`, or for `paramName` if that is unset, reaches
 * `paramValue`; it then pays `value` of `awardType`.
 */
export interface Task {
  id: number;
  list: TaskTitle;
  title: string;
  content: string;
  paramName: Param;
  paramValue: number;
  value: number;
  awardType: TokenType;
  /** Counts something else than `paramName` says. */
  counts?: Counted;
  /** Empty: the description says it all. */
  hint: string;
  /** Only for who has a WeChat account bound. */
  needsProof?: boolean;
  /** Only for new players. */
  isForNewcomers?: boolean;
}

/**
 * The award is an amount directly followed by a key of `TokenType`, such as '200QXS'.
 */
type Row = [title: string, content: string, paramName: Param, paramValue: number, award: string, hint?: string];
type More = Pick<Task, 'counts' | 'needsProof' | 'isForNewcomers'>;

/**
 * Ids start at 1 and follow the order in which the rows are built, so a row inserted in the middle
 * shifts the ids after it. They must stay below 1000, because the ids of daily tasks are made as
 * day * 1000 + id.
 */
let lastId = 0;
const task = (
  list: TaskTitle,
  [title, content, paramName, paramValue, award, hint = '']: Row,
  more: More = {},
): Task => {
  // '10QXT' splits into '10' and 'QXT'. A text of another shape makes `exec` return null, and the
  // module then fails to load.
  const [, value, token] = /^([\d.]+)(\w+)$/.exec(award)!;
  const awardType = TokenType[token as keyof typeof TokenType];
  return { id: ++lastId, list, title, content, paramName, paramValue, value: Number(value), awardType, hint, ...more };
};
const daily = (row: Row, more?: More) => task(TaskTitle.Daily, row, more);
const achievement = (row: Row, more?: More) => task(TaskTitle.Achievement, row, more);
/**
 * The one text serves as title and content, and the amount is turned into an award: 28 becomes
 * '28CNY'.
 */
const packet = (content: string, param: Param, times: number, yuan: number, more?: More) =>
  task(TaskTitle.Activity1888, [content, content, param, times, `${yuan}CNY`], more);

/**
 * Yuan for reaching levels 1 to 8: index i belongs to level i + 1, so 8 is for level 1 and 688 for
 * level 8. They add up to 1824, and the three other packets of 8, 18 and 38 bring the total to
 * 1888.
 */
const packets = [8, 28, 68, 128, 208, 308, 388, 688];

export const tasks: Task[] = [
  daily([
    '收取活力值',
    '在挖矿页收取3次活力值',
    Param.TASK_ALL_AL_ENERGY,
    3,
    '10QXT',
    '点一下挖矿页里的球，就能收取活力值',
  ]),
  daily(['启动游戏', '通过APP启动任意一款游戏', Param.TASK_ORDINARY_SET_MINE, 1, '5QXT', '在游戏详情页点“启动”']),
  daily(
    [
      '累计收取活力值',
      '今天一共收取2000点活力值',
      Param.TASK_ALL_AL_ENERGY,
      2000,
      '20QXT',
      '收藏更多游戏，活力值产出更快',
    ],
    { counts: 'energyAmount' },
  ),
  daily(['收藏游戏', '收藏一款新的游戏', Param.TASK_ALL_ENSHRINE_GAME, 1, '5QXT', '在游戏大厅点游戏右边的“收藏”']),
  daily([
    '邀请好友',
    '邀请一位好友注册，并由好友本人完成第一个每日任务',
    Param.TASK_ORDINARY_SET_INVITE,
    1,
    '200QXS',
    '把邀请海报发给好友，好友扫码注册就可以了',
  ]),
  daily(['查看活力值记录', '打开一次活力值记录', Param.TASK_ALL_LOG_ENERGY, 1, '2QXT', '在挖矿页点活力值的图标']),
  daily(['查看QXT记录', '打开一次QXT的明细', Param.TASK_ORDINARY_LOG_QXT, 1, '2QXT', '在钱包里点QXT']),
  daily(['看看新游戏', '打开3次游戏详情页', Param.TASK_ALL_DETAIL_GAME, 3, '3QXT']),

  achievement(['初次收获', '第一次收取活力值', Param.TASK_ALL_AL_ENERGY, 1, '5QXT']),
  achievement(['收获能手', '一共收取100次活力值', Param.TASK_ALL_AL_ENERGY, 100, '50QXT', '每天收取几次，很快就到了']),
  achievement([
    '槽位全满',
    '同时收藏3款游戏',
    Param.TASK_ALL_ENSHRINE_GAME_SAME_TIME,
    3,
    '10QXT',
    '取消收藏后槽位就空出来了',
  ]),
  achievement(['换个头像', '设置自己的头像', Param.TASK_ALL_SET_HEAD, 1, '3QXT', '在“我”的个人信息里点头像']),
  achievement(['广而告之', '分享10次邀请海报', Param.TASK_ALL_SET_SHARE, 10, '20QXT']),
  achievement(
    ['呼朋引伴', '邀请3位好友', Param.TASK_ORDINARY_SET_INVITE, 3, '500QXS', '好友完成第一个每日任务才算数'],
    {
      needsProof: true,
    },
  ),
  achievement(
    ['门庭若市', '邀请10位好友', Param.TASK_ORDINARY_SET_INVITE, 10, '2000QXS', '好友完成第一个每日任务才算数'],
    {
      needsProof: true,
    },
  ),
  achievement(['白银时代', '成为白银会员', Param.TASK_ALL_UPGRADE_VIP, 1, '10QXT', '购买会员，或者邀请3位好友']),
  achievement(['黄金时代', '成为黄金会员', Param.TASK_ALL_UPGRADE_VIP, 2, '30QXT', '购买会员，或者邀请10位好友']),
  achievement(['王者归来', '成为王者会员', Param.TASK_ALL_UPGRADE_VIP, 8, '888QXT']),
  achievement([
    '游戏高手',
    '一款游戏的熟练度达到5级',
    Param.TASK_ALL_GAME_MAX_LEVEL,
    5,
    '20QXT',
    '多玩这款游戏，经验满了就能升级',
  ]),
  achievement(['志同道合', '加入一个公会', Param.TASK_ALL_ADD_GUILD, 1, '10QXT', '在游戏详情页可以看到这个游戏的公会']),
  achievement(['一呼百应', '创建一个公会', Param.TASK_ALL_CREATE_GUILD_NUM, 1, '50QXT']),
  achievement(['新人见面礼', '注册后第一周分享3次邀请海报', Param.TASK_ALL_SET_SHARE, 3, '5QXT'], {
    isForNewcomers: true,
  }),

  ...packets.map((yuan, i) => packet(`升级${levelNames[i + 1]}`, Param.TASK_ALL_UPGRADE_VIP, i + 1, yuan)),
  packet('首次收取活力值', Param.TASK_ALL_AL_ENERGY, 1, 8),
  packet('累计7天收取活力值', Param.TASK_ALL_AL_ENERGY, 7, 18, { counts: 'energyDays' }),
  packet('首周邀请3位好友', Param.TASK_ORDINARY_SET_INVITE, 3, 38, { isForNewcomers: true }),
];
