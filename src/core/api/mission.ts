import type { TaskParamName, TaskState, TaskTitle } from '../enums/task';
import type { TokenType } from '../enums/token-type';
import type { Page } from './list-query';
import { method, namespace } from './method';

export interface TaskRecord {
  title: string;
  /** Describes the task; a hint is asked for under this text. */
  content: string;
  /** The reward. */
  value: number;
  awardType: TokenType;
  /** What the player has to do, and how often. */
  paramName: TaskParamName;
  paramValue: number;
  /** How far he is; `taskId` claims the reward. Tasks of the 1888 activity have only `status`. */
  taskUserInfo?: { taskId: number; status: TaskState; progress: number };
  status?: TaskState;
}

/** The 1888 activity, in yuan. */
export interface Activity1888BalanceRecord {
  /** What the player got of his gift, and what is left of it. */
  claimed: number;
  balance: number;
  /** The prize pool, and what it has paid out. */
  awardTotal: number;
  awarded: number;
}

export const mission = namespace('task', {
  getTaskList: method<Page & { taskTitle: TaskTitle }, { rst?: TaskRecord[] }>(),
  /** `rst` says what the player got. */
  drawTaskAward: method<{ userTaskId: number }, { rst: string }>(),
  /** A hint for the task with that `content`; may be empty. */
  showTaskTips: method<{ taskTitle: string }, { rst: string }>(),
  /** Reports a task as done. */
  setTaskMark: method<{ name: TaskParamName; value: number; type: number }, unknown>(),
  /** Whether a reward waits. */
  redTaskWarn: method<{}, { rst: boolean }>(),
  get1888Balance: method<{}, Activity1888BalanceRecord>(),
});
