import { TestBed } from '@angular/core/testing';
import { fakeServer } from '../../../core/rpc/fake-server';
import { CityGameData } from '../../data';
import { HomeFrame } from '../home-frame';
import { HomeChat } from './chat';

const city = { cityId: 1, cityName: '上海市', level: 3, chatChannelId: 11 };
const news = 'chat.getUnreadChatChannel';

function openChat(methods: Parameters<typeof fakeServer>[0]) {
  const server = fakeServer({
    [news]: () => ({ channels: [] }),
    'chat.enterChannel': () => ({}),
    'cityGamePlayer.getCityConfigS': () => ({ list: [city] }),
    ...methods,
  });
  CityGameData.inst.userCity.setLocalCityId(1);
  TestBed.configureTestingModule({ providers: [HomeFrame] });
  const fixture = TestBed.createComponent(HomeChat);
  fixture.detectChanges();
  const chat = fixture.componentInstance;
  chat.willEnter();
  chat.ready();
  return { server, chat };
}
afterEach(() => void vi.useRealTimers());

it('asks for nothing once the screen is left, whatever was under way', async () => {
  vi.useFakeTimers();
  let enter!: (answer: object) => void;
  const entered = new Promise<object>(resolve => (enter = resolve));
  const { server, chat } = openChat({ 'chat.enterChannel': () => entered });
  chat.flodRecord(false);
  await vi.advanceTimersByTimeAsync(100);
  expect(server.asked('chat.enterChannel')).not.toEqual([]);
  const before = server.asked(news).length;
  chat.left();
  enter({});
  await vi.advanceTimersByTimeAsync(600_000);
  expect(server.asked(news)).toHaveLength(before);
  expect(vi.getTimerCount()).toBe(0);
});

it('keeps a message that couldn’t be sent in the field, with the reason', async () => {
  const refuse = vi.fn(() => {
    throw { code: 2012, message: '你们已经不是好友了' };
  });
  const { chat } = openChat({ 'chat.sendChat': refuse });
  await vi.waitFor(() => expect(chat.channels.current.channelId).toBe(11));
  chat.channels.current.draft = '在吗';
  const enter = { key: 'Enter', preventDefault: () => undefined } as KeyboardEvent;
  chat.keydownHandle({ ...enter, isComposing: true });
  expect(refuse).not.toHaveBeenCalled();
  chat.keydownHandle(enter);
  await vi.waitFor(() => expect(chat.channels.current.sending.fault).toBe('你们已经不是好友了'));
  expect(chat.channels.current.draft).toBe('在吗');
});

it('says nothing twice that stood there before its answer was lost', async () => {
  const record = { id: 5, senderId: 1, nickName: '沈知意', headImg: '', content: '在吗', timeMS: 0 };
  let isSaid = false;
  let lose = () => {};
  const { chat } = openChat({
    'user.isLogin': () => ({ state: true }),
    'user.getUserInfo': () => ({ user: { id: 1 } }),
    [news]: () => ({ channels: isSaid ? [{ channelId: 11, maxRecordId: 5 }] : [] }),
    'chat.getChatRecordByRecordId': () => ({ records: [record] }),
    'chat.sendChat': () => {
      isSaid = true;
      return new Promise((_, lost) => (lose = () => lost({ code: -1, message: 'post error: lost' })));
    },
  });
  const { channels } = chat;
  await vi.waitFor(() => expect(channels.current.channelId).toBe(11));
  channels.current.draft = '在吗';
  const sent = chat.sendMessage();
  await vi.waitFor(() => expect(isSaid).toBe(true));
  await channels.update(); // as it does every five seconds
  expect(channels.current.records).toHaveLength(1);
  lose();
  await sent;
  await vi.waitFor(() => expect([channels.current.draft, channels.current.sending.fault]).toEqual(['', '']));
});
