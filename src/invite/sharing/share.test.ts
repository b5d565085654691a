/*
 * Checks the links and what `shareTo` does with each answer of the native share plugin. `sdk`
 * installs a fake plugin whose behaviour the test chooses, while spies on the task mark and the
 * toast show what the player's side gets to see.
 */
import { api } from '../../core/api';
import { UserData } from '../../core/data/user-data';
import type { ShareAnswer } from '../../core/device/plugins';
import { pageHelp } from '../../framework/page-help';
import { type ShareWay, shareTo } from './share';
import { shareIntoLink } from './share-link';

type Done = (answer: ShareAnswer) => void;
const share = { title: '山海食肆', description: '来一起开店', link: 'https://a.example/app/' };
/**
 * One mock serves all three ways, so its calls form a single list in the order of sharing. Install
 * it before calling `shareTo`.
 */
const sdk = (answer: (done: Done, failed: () => void) => void) => {
  const way = vi.fn((_: object, done: Done, failed: () => void) => answer(done, failed));
  const plugins = { wechat: way, qq: way, system: way };
  Object.assign(globalThis, { shareSdk: plugins });
  return way;
};
// Restoring the mocks doesn't touch the global, which was assigned by hand and has to be reset
// separately.
afterEach(() => {
  Object.assign(globalThis, { shareSdk: undefined });
  vi.restoreAllMocks();
});

it('writes a link that opens the page again, with the sharer’s code unless the page leaves it out', async () => {
  vi.spyOn(UserData.inst.userInfo, 'getData').mockResolvedValue({ inviteCode: 'XH10001' } as never);
  const record = { name: 'goods-detail', payload: { itemId: 7 }, title: '茶', message: '' };
  // Undoes the link from the outside in: URI encoding first, then base64. `atob` is enough because
  // the payload is plain ASCII.
  const textOf = (link: string) => atob(decodeURIComponent(link.split('/app/?shareinto=')[1]));
  expect(textOf(await shareIntoLink(record))).toBe('{"n":"goods-detail","p":{"itemId":7},"i":"XH10001"}');
  // `JSON.stringify` drops a key whose value is undefined, so there is no "i" at all.
  expect(textOf(await shareIntoLink({ ...record, noInvite: true }))).toBe('{"n":"goods-detail","p":{"itemId":7}}');
});

it('counts what was sent for the task, tells a failure, and takes a share that was called off for neither', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  const mark = vi.spyOn(api.mission, 'setTaskMark').mockResolvedValue({});
  const toast = vi.spyOn(pageHelp, 'toast').mockReturnValue();
  // A missing answer counts as sent; only `completed: false` means called off.
  const cases: [answer: (done: Done, failed: () => void) => void, marks: number, toasts: number][] = [
    [done => done({ completed: true }), 1, 0],
    [done => done(undefined), 1, 0],
    [done => done({ completed: false }), 0, 0],
    [(_, failed) => failed(), 0, 1],
  ];
  for (const [answer, marks, toasts] of cases)
    for (const way of ['wechat', 'qq', 'other'] satisfies ShareWay[]) {
      // All twelve rounds share these spies, so without clearing the counts would add up.
      mark.mockClear();
      toast.mockClear();
      sdk(answer);
      await shareTo(way, share);
      // The way is compared with itself so that a failing round names it.
      expect([way, mark.mock.calls.length, toast.mock.calls.length]).toEqual([way, marks, toasts]);
    }
});

it('sends a picture as each app takes it', async () => {
  vi.spyOn(api.mission, 'setTaskMark').mockResolvedValue({});
  const given = sdk(done => done({ completed: true }));
  const picture = 'data:image/png;base64,QUJD';
  for (const way of ['wechat', 'qq', 'other'] satisfies ShareWay[]) await shareTo(way, { ...share, picture });
  // QQ gets only what follows the comma of the data address, the others the whole of it.
  expect(given.mock.calls.map(([request]) => request)).toMatchObject([
    { message: { media: { image: picture } } },
    { image: 'QUJD' },
    { file: picture, url: share.link },
  ]);
});
