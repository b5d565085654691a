/*
 * Passes the app's task calls on to `world.tasks` for the session's player. Reports of actions
 * named in `seen` are accepted but not counted here, since counting them again would advance a
 * task twice.
 */
import { TaskParamName as Param } from '../../../src/core/enums';
import type { Methods } from '../../contract';
import { page } from '../../list-query';
import { tasks } from './task-list';

/** What the sandbox sees by itself and needn't be told by the app. */
const seen: string[] = [
  Param.TASK_ALL_AL_ENERGY,
  Param.TASK_ALL_ENSHRINE_GAME,
  Param.TASK_ORDINARY_SET_INVITE,
  Param.TASK_ORDINARY_SET_MINE,
];

export const mission: Methods<'mission'> = {
  getTaskList({ pageNo, pageSize, taskTitle }, { world, session }) {
    return { rst: page(world.tasks.list(session.me.id, taskTitle), pageNo, pageSize) };
  },
  drawTaskAward: ({ userTaskId }, { world, session }) => ({ rst: world.tasks.claim(session.me.id, userTaskId) }),
  // Looks the task up by its content, although the parameter is called a title; no match or no
  // hint gives an empty string.
  showTaskTips: ({ taskTitle }) => ({ rst: tasks.find(({ content }) => content === taskTitle)?.hint ?? '' }),
  setTaskMark({ name, value }, { world, session }) {
    if (!seen.includes(name)) world.tasks.did(session.me.id, name, value);
    const { id } = session.me;
    // Sharing brings a friend 20 seconds later on the world's clock.
    if (name === Param.TASK_ALL_SET_SHARE) world.clock.after(20_000, () => world.tasks.friendCame(id));
    return {};
  },
  redTaskWarn: (_, { world, session }) => ({ rst: world.tasks.rewardWaits(session.me.id) }),
  get1888Balance: (_, { world, session }) => ({ ...world.tasks.giftBalance(session.me.id) }),
};
