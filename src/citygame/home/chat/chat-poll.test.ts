import { ChatPoll } from './chat-poll';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

it('asks ever more rarely while the chat is closed, then no more; every 5 s while it is open', () => {
  const asked: number[] = [];
  let open = false;
  const begin = Date.now();
  const poll = new ChatPoll(
    () => asked.push((Date.now() - begin) / 1000),
    () => open,
  );
  poll.getUnreadChatRecordInterval();
  vi.advanceTimersByTime(3_600_000);
  expect(asked).toHaveLength(25);
  expect([asked[4], asked[5], asked[24]]).toEqual([25, 35, 375]);

  open = true;
  poll.startOften();
  vi.advanceTimersByTime(300_000);
  expect(asked).toHaveLength(85);
  open = false; // the count goes on from 1
  vi.advanceTimersByTime(30_000);
  expect(asked).toHaveLength(90);
  poll.clearChannelTimer();
  vi.advanceTimersByTime(3_600_000);
  expect(asked).toHaveLength(90);
});
