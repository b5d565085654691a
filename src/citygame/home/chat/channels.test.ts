import { fakeServer } from '../../../core/rpc/fake-server';
import { ChatChannels } from './channels';
import { ChatTab } from './chat-tab';

interface Ask {
  channelId: number;
  num: number;
  front: boolean;
  recordId: number;
}
const records = (from: number, to: number) =>
  Array.from({ length: Math.max(0, to - from + 1) }, (_, index) => ({
    id: from + index,
    senderId: 7,
    nickName: '林溪',
    headImg: 'a.png',
    content: '<b>价</b>',
    timeMS: 0,
  }));
const city = 11;

/** A server with `newest` records in each channel. Its pages hold the record they were asked about, or don't. */
function chatServer(newest: Record<number, number>, { repeats = true, names = ['林溪'] as string[] | null } = {}) {
  return fakeServer({
    'chat.getUnreadChatChannel': () => ({
      channels: Object.entries(newest).map(([id, maxRecordId]) => ({ channelId: Number(id), maxRecordId })),
    }),
    'chat.getChatChannelUserName': () => {
      if (!names) throw { code: 1001, message: '' };
      return { names };
    },
    'chat.getChatRecordByRecordId': ({ channelId, num, front, recordId }: Ask) => {
      const own = repeats ? 0 : 1;
      const found = front
        ? records(Math.max(1, recordId - own - num + 1), recordId - own)
        : records(recordId + own, Math.min(newest[channelId], recordId + own + num - 1));
      return { records: found };
    },
  });
}
const idsOf = (channels: ChatChannels) => channels.current.records.map(({ id }) => id);
async function open(newest: number) {
  const channels = new ChatChannels();
  channels.setCity(city);
  await channels.update();
  expect(idsOf(channels).at(-1)).toBe(newest);
  return channels;
}

it.each([true, false])('pages back to the very first record (the server repeats the asked one: %s)', async repeats => {
  const newest = repeats ? 47 : 46;
  chatServer({ [city]: 47 }, { repeats });
  const channels = await open(newest);
  for (let pull = 0; pull < 9 && channels.current.recordMore; pull++) await channels.getHistory();
  expect(idsOf(channels)).toEqual(records(1, newest).map(({ id }) => id));
});

it('shows every record once, in order, when loads overlap', async () => {
  const newest = { [city]: 30 };
  chatServer(newest);
  const channels = await open(30);
  newest[city] = 33;
  await Promise.all([channels.update(), channels.getHistory(), channels.update(), channels.getHistory()]);
  expect(idsOf(channels)).toEqual(records(2, 33).map(({ id }) => id));
  expect(channels.current.recordMore).toBe(true);
  expect(channels.current.unread).toBe(false);
});

it('gives each new conversation one tab with its name, as soon as the name can be had', async () => {
  const newest = { [city]: 3, 100_001: 5, 100_002: 6 };
  chatServer(newest, { names: null });
  const channels = await open(3);
  expect(channels.tabs).toHaveLength(2);
  chatServer(newest, { names: ['林溪', '官方频道'] });
  await Promise.all([channels.update(), channels.update()]);
  expect(channels.tabs.map(({ name, unread }) => [name, unread])).toEqual([
    ['世界频道', false],
    ['城市频道', false],
    ['官方频道', true],
    ['林溪', true],
  ]);
  channels.current = channels.tabs[2];
  await channels.getUnreadChatRecordLimt();
  expect(channels.current.unread).toBe(false);
  expect(channels.current.tabTitle).toBe('与好友【官方频道】聊天'); // a nickname doesn't make a public channel
});

it('keeps what was said in one city out of the next', async () => {
  chatServer({ [city]: 30 });
  const channels = await open(30);
  const late = [channels.getHistory(), channels.update()];
  channels.setCity(12);
  await Promise.all(late);
  expect(channels.current).toBe(channels.tabs[1]);
  expect([channels.current.channelId, idsOf(channels), channels.tabs.length]).toEqual([12, [], 2]);
  chatServer({ 12: 25 });
  await channels.update();
  await channels.getHistory();
  expect(idsOf(channels)).toEqual(records(1, 25).map(({ id }) => id));
});

it('no longer waits to say what got no answer, once it stands there', () => {
  const tab = new ChatTab(city, '城市频道');
  const said = (id: number) => ({ ...records(id, id)[0], content: '在吗' });
  const lost = (sentAfter: number, draft: string) => {
    Object.assign(tab, { sent: '在吗', sentAfter, draft });
    tab.sending.fault = '没有收到回复';
  };
  lost(3, '在吗');
  tab.concatRecords([said(3)], 7); // that was another time
  expect(tab.draft).toBe('在吗');
  tab.concatRecords([said(4)], 7);
  expect([tab.draft, tab.sending.fault]).toEqual(['', '']);
  lost(4, '有人吗'); // he went on typing
  tab.concatRecords([said(5)], 7);
  expect([tab.draft, tab.sending.fault]).toEqual(['有人吗', '']);
});
