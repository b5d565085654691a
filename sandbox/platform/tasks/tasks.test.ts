/*
 * Checks the payment of tasks and the rise through VIP levels, each in a new world with one newly
 * registered player. Days pass by moving the world's clock, which also triggers the nightly
 * payments.
 */
import { expect, it } from 'vitest';
import { TaskParamName, TaskState, TaskTitle, TokenType } from '../../../src/core/enums';
import { World } from '../../world';

const dayMS = 86_400_000;
/**
 * `task` and `cny` are functions so that each call reads the present state, not a copy from the
 * start.
 */
function newcomer() {
  const world = new World();
  const { id } = world.accounts.register('18600000001');
  const task = (list: TaskTitle, title: string) => world.tasks.list(id, list).find(task => task.title === title)!;
  return { world, id, task, cny: () => world.wallets.balance(id, TokenType.CNY) };
}

it('pays a task once, and a daily one again the next day', () => {
  const { world, id, task } = newcomer();
  const qxt = world.wallets.balance(id, TokenType.QXT);
  expect(world.tasks.rewardWaits(id)).toBe(false);
  world.tasks.did(id, TaskParamName.TASK_ORDINARY_SET_MINE);
  expect(world.tasks.rewardWaits(id)).toBe(true);
  // This id contains today's day number, which is why it no longer finds a task after the clock
  // moves on.
  const { taskId } = task(TaskTitle.Daily, '启动游戏').taskUserInfo!;
  expect(world.tasks.claim(id, taskId)).toBe('5QXT');
  expect(() => world.tasks.claim(id, taskId)).toThrow('已经领取');
  expect(world.wallets.balance(id, TokenType.QXT)).toBe(qxt + 5);
  world.clock.pass(dayMS);
  expect(task(TaskTitle.Daily, '启动游戏').taskUserInfo).toMatchObject({ status: TaskState.TASK_UNDONE, progress: 0 });
  expect(() => world.tasks.claim(id, taskId)).toThrow('过期');
});

it('raises a player for his friends, or for what the levels differ by, and pays the packets on the way', () => {
  const { world, id, task, cny } = newcomer();
  const [start, qxs] = [cny(), world.wallets.balance(id, TokenType.QXS)];
  for (let friends = 0; friends < 3; friends++) world.tasks.friendCame(id);
  // The third friend completes the newcomers' packet of 38 yuan, paid without a claim.
  expect(cny()).toBe(start + 38);
  // Three friends earn level 1, so it costs no QXS.
  world.vip.buy(id, 1, { phone: '' });
  expect(world.wallets.balance(id, TokenType.QXS)).toBe(qxs);
  expect([cny(), task(TaskTitle.Activity1888, '升级白银会员').status]).toEqual([
    start + 38 + 8,
    TaskState.TASK_CLAIMED,
  ]);
  world.vip.buy(id, 2, { phone: '' });
  // Level 2 would need ten friends, so the difference is paid: 29,800 - 9,800 = 20,000.
  expect(world.wallets.balance(id, TokenType.QXS)).toBe(qxs - 20_000);
  expect(() => world.vip.buy(id, 3, { phone: '' })).toThrow('余额不足');
  expect(world.tasks.giftBalance(id)).toMatchObject({ claimed: 38 + 8 + 28, balance: 1888 - 74 });
  world.clock.pass(3 * dayMS);
  // Each night returns 20,000 * 1.2 / 30 = 800.
  expect(world.wallets.balance(id, TokenType.QXS)).toBe(qxs - 20_000 + 3 * 800);
});
