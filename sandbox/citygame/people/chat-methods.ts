import type { Methods } from '../../contract';
import { Refusal } from '../../refusal';
import { worldChannelId } from './chat';

/** So many characters in one message. */
const longest = 50;

export const chatMethods: Methods<'chat'> = {
  enterChannel({ channelId }, { world, session }) {
    const { chat, cities } = world.cityGame;
    if (cities.all.some(({ chatChannelId }) => chatChannelId === Number(channelId)))
      chat.listen(session.me.id, channelId);
    return {};
  },
  getUnreadChatChannel(_, { world, session }) {
    const { chat, neighbours, people } = world.cityGame;
    neighbours.notice(people.citizen(session.me.id));
    return { channels: chat.unread(session.me.id) };
  },
  getChatChannelUserName: ({ channelIds }, { world, session }) => ({
    names: channelIds.map(id => {
      const { people, chat } = world.cityGame;
      const partner = chat.channelFor(session.me.id, id).members?.find(member => member !== session.me.id);
      return partner ? people.nameOf(partner) : Number(id) === worldChannelId ? '世界频道' : '城市频道';
    }),
  }),
  getChatRecordByRecordId({ channelId, num, front, recordId }, { world, session }) {
    const { chat } = world.cityGame;
    const { id } = session.me;
    return { records: chat.read(id, chat.channelFor(id, channelId), Number(recordId), num, front) };
  },
  sendChat({ channelId, content }, { world, session }) {
    const { chat, friends, missions, neighbours, people } = world.cityGame;
    const { id } = session.me;
    const text = String(content).trim();
    if (!text) throw new Refusal(2011, '说点什么再发送吧');
    if (text.length > longest) throw new Refusal(2011, `一次最多说${longest}个字`);
    const channel = chat.channelFor(id, channelId);
    const [one, other] = channel.members ?? [];
    if (one && !friends.pair(one, other)) throw new Refusal(2012, '你们已经不是好友了，先加回好友再聊吧');
    chat.say(channel.id, id, text);
    neighbours.hear(channel, people.citizen(id), text);
    missions.count(id, 'talk');
    return {};
  },
  getChannelIdByFriendId({ friendId }, { world, session }) {
    const { chat, friends } = world.cityGame;
    if (!friends.pair(session.me.id, friendId)) throw new Refusal(2012, '你们还不是好友');
    const { id, records } = chat.between(session.me.id, Number(friendId));
    return { channelId: id, maxRecordId: records.at(-1)?.id };
  },
};

export const friendMethods: Methods<'friend'> = {
  getAllFriends: (_, { world, session }) => ({ friends: world.cityGame.friends.of(session.me.id) }),
  getFriendRequests: (_, { world, session }) => ({ requests: world.cityGame.friends.requestsTo(session.me.id) }),
  searchUser: ({ key }, { world }) => ({ users: world.cityGame.people.search(key) }),
  sendFriendRequest({ friendId, msg }, { world, session }) {
    world.cityGame.friends.ask(session.me.id, Number(friendId), msg);
    return {};
  },
  dealFriendRequest({ requestId, ok }, { world, session }) {
    world.cityGame.friends.answer(session.me.id, requestId, ok);
    return {};
  },
  deleteFriend({ friendId }, { world, session }) {
    world.cityGame.friends.part(session.me.id, Number(friendId));
    return {};
  },
};
