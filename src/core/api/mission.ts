import { method, namespace } from './method';

export const mission = namespace('task', {
  getTaskList: method(),
  drawTaskAward: method(),
  showTaskTips: method(),
  setTaskMark: method(),
  redTaskWarn: method(),
  get1888Balance: method(),
});
