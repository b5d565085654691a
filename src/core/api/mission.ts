import { method, namespace } from './method';

export const mission = namespace('task', {
  getTaskList: method(),
  drawTaskAward: method(),
  showTaskTips: method(),
  /** Reports a task as done; `name` is a TaskParamName. */
  setTaskMark: method<{ name: string; value: number; type: number }, unknown>(),
  redTaskWarn: method(),
  get1888Balance: method(),
});
