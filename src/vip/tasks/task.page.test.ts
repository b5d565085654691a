import { TestBed } from '@angular/core/testing';
import { TaskState } from '../../core/enums/task';
import { fakeServer } from '../../core/rpc/fake-server';
import { pageHelp } from '../../framework/page-help';
import { PageRef } from '../../framework/pages';
import { TaskPage } from './task.page';

it('offers no reward once more that is claimed while the tasks are read anew', async () => {
  vi.spyOn(console, 'log').mockReturnValue();
  vi.spyOn(pageHelp, 'alert').mockReturnValue(undefined as never);
  let status = TaskState.TASK_UNCLAIMED;
  let answer = () => {};
  let slow: Promise<void> | undefined;
  fakeServer({
    'task.getTaskList': async () => {
      const rst = [{ title: '启动游戏', taskUserInfo: { taskId: 7, status, progress: 1 } }];
      await slow;
      return { rst };
    },
    'task.drawTaskAward': () => {
      status = TaskState.TASK_CLAIMED;
      return { rst: '5QXT' };
    },
  });
  TestBed.configureTestingModule({ providers: [{ provide: PageRef, useValue: new PageRef({}) }] });
  const page = TestBed.createComponent(TaskPage).componentInstance;
  await page.list.more();
  slow = new Promise(resolve => (answer = resolve));
  document.dispatchEvent(new Event('visibilitychange')); // he is back
  await vi.waitFor(() => expect(page.list.rows).toHaveLength(1));
  slow = undefined;
  await page.getReward(page.list.rows[0]);
  answer();
  await new Promise(resolve => setTimeout(resolve, 20));
  expect(page.list.rows.map(({ state }) => state)).toEqual([TaskState.TASK_CLAIMED]);
});
