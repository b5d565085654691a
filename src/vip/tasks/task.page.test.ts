/*
 * Checks that the task page keeps claims and days straight while its list is being read again. The
 * fake server answers from variables that each test changes on the way, and some answers are held
 * back by a promise until the test lets them go, which fixes the order in which things arrive.
 * Four tests create the component alone and call its methods; the last one starts the app and
 * moves between pages. A visibilitychange event stands for the player coming back to the app.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { UserData } from '../../core/data/user-data';
import { TaskState } from '../../core/enums/task';
import { fakeServer } from '../../core/rpc/fake-server';
import { oneDayMS } from '../../core/util/time';
import { pageHelp } from '../../framework/page-help';
import { PageRef } from '../../framework/pages';
import { startTestApp } from '../../framework/test-app';
import { TaskPage } from './task.page';

@Component({ template: '' })
class AboutPage {}

// Takes back the spies on console, pageHelp and above all Date.now, or the shifted day would leak
// into the next test.
afterEach(() => vi.restoreAllMocks());

it('offers no reward once more that is claimed while the tasks are read anew', async () => {
  vi.spyOn(console, 'log').mockReturnValue();
  vi.spyOn(pageHelp, 'alert').mockReturnValue(undefined as never);
  let status = TaskState.TASK_UNCLAIMED;
  let answer = () => {};
  let slow: Promise<void> | undefined;
  fakeServer({
    'task.getTaskList': async () => {
      // The status is read before the wait below, so an answer that is held back still says
      // unclaimed even if the reward is drawn in the meantime.
      const rst = [{ title: '启动游戏', taskUserInfo: { taskId: 7, status, progress: 1 } }];
      await slow;
      return { rst };
    },
    'task.drawTaskAward': () => {
      status = TaskState.TASK_CLAIMED;
      return { rst: '5QXT' };
    },
  });
  // The page is created without the router of the app, so it has to be given a PageRef here.
  TestBed.configureTestingModule({ providers: [{ provide: PageRef, useValue: new PageRef({}) }] });
  const fixture = TestBed.createComponent(TaskPage);
  const page = fixture.componentInstance;
  await page.list.more();
  slow = new Promise(resolve => (answer = resolve));
  document.dispatchEvent(new Event('visibilitychange')); // he is back
  await vi.waitFor(() => expect(page.list.rows).toHaveLength(1));
  // Later requests are answered at once; one that is already waiting keeps the promise it was
  // given.
  slow = undefined;
  // Not awaited yet, so that the page can be drawn while the claim is under way.
  const claimed = page.getReward(page.list.rows[0]);
  fixture.detectChanges();
  const busy = (fixture.nativeElement as Element).querySelector('[aria-busy=true]')!;
  expect(busy.classList).not.toContain('dot'); // the ring that turns there is drawn in the same place
  await claimed;
  // Only now, after the claim, does the outdated answer come in. The 20 ms give it time to reach
  // the list, which must not fall back to the unclaimed state.
  answer();
  await new Promise(resolve => setTimeout(resolve, 20));
  expect(page.list.rows.map(({ state }) => state)).toEqual([TaskState.TASK_CLAIMED]);
});

it('shows that a reward is being claimed also when the tasks are read anew meanwhile', async () => {
  vi.spyOn(console, 'log').mockReturnValue();
  vi.spyOn(pageHelp, 'alert').mockReturnValue(undefined as never);
  let answer = () => {};
  const task = { title: '启动游戏', taskUserInfo: { taskId: 7, status: TaskState.TASK_UNCLAIMED, progress: 1 } };
  fakeServer({
    'task.getTaskList': () => ({ rst: [task] }),
    'task.drawTaskAward': () => new Promise(resolve => (answer = () => resolve({ rst: '5QXT' }))),
  });
  TestBed.configureTestingModule({ providers: [{ provide: PageRef, useValue: new PageRef({}) }] });
  const fixture = TestBed.createComponent(TaskPage);
  const page = fixture.componentInstance;
  await page.list.more();
  const claimed = page.getReward(page.list.rows[0]);
  // The same task comes back as a new row object, so the busy mark must depend on the task's id,
  // 7, and not on the row that was tapped.
  await page.list.renew();
  fixture.detectChanges();
  expect((fixture.nativeElement as Element).querySelector('[aria-busy=true]')?.textContent.trim()).toBe('领取');
  answer();
  await claimed;
});

it('offers no reward once more that is claimed while the list begins anew', async () => {
  vi.spyOn(console, 'log').mockReturnValue();
  vi.spyOn(pageHelp, 'alert').mockReturnValue(undefined as never);
  let status = TaskState.TASK_UNCLAIMED;
  const answers: (() => void)[] = [];
  const { asked } = fakeServer({
    'task.getTaskList': async () => {
      const rst = [{ title: '启动游戏', taskUserInfo: { taskId: 7, status, progress: 1 } }];
      // Only the second request, the one from restart, is held; the first load and whatever
      // follows the claim are answered directly. Its rst is already built and says unclaimed.
      if (asked('task.getTaskList').length === 2) await new Promise<void>(resolve => answers.push(resolve));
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
  void page.list.restart(); // as after a refused claim, or on a new day
  // Makes sure the old status has been captured before the claim changes it; otherwise the test
  // would pass without the race it is about.
  await vi.waitFor(() => expect(answers).toHaveLength(1));
  await page.getReward(page.list.rows[0]);
  answers[0]();
  await new Promise(resolve => setTimeout(resolve, 20));
  expect(page.list.rows.map(({ state }) => state)).toEqual([TaskState.TASK_CLAIMED]);
});

it('finds the tasks of the new day later when only some of them came as the player came back', async () => {
  vi.spyOn(console, 'log').mockReturnValue();
  vi.spyOn(console, 'error').mockReturnValue();
  let [day, isOnline] = ['昨天', true];
  const { asked } = fakeServer({
    'task.getTaskList': ({ pageNo }: { pageNo: number }) => {
      if (pageNo > 1 && !isOnline) throw { code: -1, message: 'offline' };
      const task = (_: unknown, i: number) => ({ title: day, taskUserInfo: { taskId: pageNo * 10 + i } });
      // Ten tasks fill page one and two more make up page two, 12 in all. The ids run from 10 to
      // 19 and then 20 and 21, so none occurs twice.
      return { rst: Array.from({ length: pageNo > 1 ? 2 : 10 }, task) };
    },
  });
  TestBed.configureTestingModule({ providers: [{ provide: PageRef, useValue: new PageRef({}) }] });
  const page = TestBed.createComponent(TaskPage).componentInstance;
  await page.list.more();
  await page.list.more();
  // Keeps the real function, since a mock that called Date.now itself would never return.
  const now = Date.now;
  vi.spyOn(Date, 'now').mockImplementation(() => now() + oneDayMS);
  [day, isOnline] = ['今天', false];
  document.dispatchEvent(new Event('visibilitychange'));
  // Two requests loaded the two pages; numbers three and four are the same pages asked for again,
  // of which the second fails.
  await vi.waitFor(() => expect(asked('task.getTaskList')).toHaveLength(4));
  await new Promise(resolve => setTimeout(resolve, 20));
  // The new day's first page did arrive, but it isn't shown together with yesterday's second one:
  // the old list stays whole.
  expect(page.list.rows[0].title).toBe('昨天');
  isOnline = true;
  // Entering the page starts the list anew after a failure or on another day, and this time the
  // server answers.
  page.willEnter();
  await vi.waitFor(() => expect(page.list.rows[0].title).toBe('今天'));
});

it('has the tasks of a new day when the player comes back from another page after midnight', async () => {
  let title = '昨天的任务';
  let isOffline = false;
  const { asked } = fakeServer({
    'system.getServerTimeMS': () => Date.now(),
    'user.isLogin': () => ({ state: true }),
    'user.getUserInfo': () => ({ user: { id: 1 } }),
    'task.getTaskList': () => {
      if (isOffline) throw { code: -1, message: 'offline' };
      return { rst: [{ title, content: '', value: 1, paramValue: 1, status: 0 }] };
    },
  });
  UserData.inst.userChanged();
  const entry = { selector: 'page-task', load: async () => TaskPage };
  startTestApp({ TaskPage: entry, AboutPage: { selector: 'page-about', load: async () => AboutPage } });
  await pageHelp.open('TaskPage');
  const page = document.querySelector('page-task')!;
  const shows = (text: string) => vi.waitFor(() => expect(page.textContent).toContain(text));
  // The comma first awaits the other page and then hands back the promise of the pop, so awaiting
  // this covers both moves.
  const leaveAndReturn = async () => (await pageHelp.open('AboutPage'), pageHelp.pop());
  await shows('昨天的任务');

  title = '今天的任务';
  await leaveAndReturn(); // he finds it as he left it
  const now = Date.now;
  vi.spyOn(Date, 'now').mockImplementation(() => now() + oneDayMS);
  const failed = vi.spyOn(console, 'error').mockReturnValue();
  isOffline = true;
  document.dispatchEvent(new Event('visibilitychange')); // a phone that wakes up has no network yet
  // The failed request must be over before the network returns, or it might still succeed and hide
  // the case.
  await vi.waitFor(() => expect(failed).toHaveBeenCalled());
  isOffline = false;
  await leaveAndReturn();
  await shows('今天的任务');
  // One for the first load, one that failed on waking and one on the return after it. The first
  // trip to the other page, on the same day, asked for nothing.
  expect(asked('task.getTaskList')).toHaveLength(3);
});
