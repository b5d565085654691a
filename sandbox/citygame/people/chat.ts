import type { ChatRecord } from '../../../src/core/api/chat';
import type { Clock } from '../../clock';
import { Refusal } from '../../refusal';
import type { People } from './people';

export interface Channel {
  id: number;
  /** The two players of a private channel. */
  members?: number[];
  records: ChatRecord[];
}

export const worldChannelId = 1;
const firstPrivateId = 100_001;

export class Chat {
  private readonly channels = new Map<number, Channel>();
  /** The city channel that each player listens to. */
  private readonly cityChannels = new Map<number, number>();
  /** The newest record that a player has loaded, by player and channel. */
  private readonly seen = new Map<string, number>();
  private recordCount = 0;
  constructor(
    private readonly clock: Clock,
    private readonly people: People,
  ) {}

  say(channelId: number, senderId: number, content: string, timeMS = this.clock.nowMS): ChatRecord {
    const channel = this.channel(channelId);
    const { nickName = '', headImg = '' } = this.people.brief(senderId) ?? {};
    const record = { id: ++this.recordCount, senderId, nickName, headImg, content, timeMS };
    channel.records.push(record);
    return record;
  }

  /** The channel of two players, made when they first need it. */
  between(one: number, other: number): Channel {
    const known = [...this.channels.values()].find(({ members }) => members?.includes(one) && members.includes(other));
    return known ?? this.channel(firstPrivateId + this.channels.size, [one, other]);
  }
  channel(id: number, members?: number[]): Channel {
    const known = this.channels.get(Number(id));
    if (known) return known;
    const channel = { id: Number(id), members, records: [] };
    this.channels.set(channel.id, channel);
    return channel;
  }
  /** A channel that this player may read and write. */
  channelFor(userId: number, id: number): Channel {
    const channel = this.channel(id);
    if (channel.members && !channel.members.includes(userId)) throw new Refusal(2010, '没有这个频道');
    return channel;
  }

  /** A home screen that is drawn anew has no records of the public channels yet. */
  startOver(userId: number) {
    for (const { id, members } of this.channels.values()) if (!members) this.seen.delete(`${userId} ${id}`);
  }
  listen(userId: number, cityChannelId: number) {
    this.cityChannels.set(userId, Number(cityChannelId));
  }
  cityChannelOf(userId: number) {
    return this.cityChannels.get(userId);
  }
  unread(userId: number) {
    return [...this.channels.values()]
      .filter(
        ({ id, members }) => members?.includes(userId) ?? [worldChannelId, this.cityChannelOf(userId)].includes(id),
      )
      .map(({ id, records }) => ({ channelId: id, maxRecordId: records.at(-1)?.id ?? 0 }))
      .filter(({ channelId, maxRecordId }) => maxRecordId > (this.seen.get(`${userId} ${channelId}`) ?? 0));
  }
  /** A record and up to `num` beside it, older (`front`) or newer. */
  read(userId: number, { id, records }: Channel, recordId: number, num: number, front: boolean): ChatRecord[] {
    const upTo = recordId || Infinity;
    const found = front
      ? records.filter(record => record.id <= upTo).slice(-num - 1)
      : records.filter(record => record.id >= recordId).slice(0, num + 1);
    const key = `${userId} ${id}`;
    this.seen.set(key, Math.max(this.seen.get(key) ?? 0, found.at(-1)?.id ?? 0));
    return found;
  }
}
