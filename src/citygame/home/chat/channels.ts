import { api } from '../../../core/api';
import { UserData } from '../../../core/data/user-data';
import { ChatChannelType, SystemChatChannelID } from '../../../core/enums/chat';
import { Failure } from '../../../core/rpc/failure';
import { answerOf } from '../../../core/rpc/answer-of';
import { sentIn } from '../../../core/rpc/gaps';
import { optional } from '../loading/progress';
import { ChatTab } from './chat-tab';

const NEWS = 20;
const HISTORY = 10;

/** The player's channels: the world's, the viewed city's, then the conversations, the latest one first. */
export class ChatChannels {
  tabs = [new ChatTab(SystemChatChannelID.World, '世界频道'), new ChatTab(0, '城市频道', ChatChannelType.Public)];
  /** The tab on the screen. */
  current = this.tabs[1];
  private readonly cities = new Map<number, ChatTab>();
  /** Whether the server could tell what is new. */
  news: 'waiting' | 'failed' | 'known' = 'waiting';

  /** The city's channel; for a city that wasn't viewed before an empty one. */
  setCity(channelId: number): void {
    const before = this.tabs[1];
    if (before.channelId === channelId) return;
    this.cities.set(before.channelId, before);
    this.tabs[1] = this.cities.get(channelId) ?? new ChatTab(channelId, before.name, before.type);
    if (this.current === before) this.current = this.tabs[1];
  }

  /** Asks for what is new everywhere, and loads it for the tab on the screen. Tells whether there was anything. */
  async update(): Promise<boolean> {
    const any = await this.initChannel();
    await this.getUnreadChatRecordLimt();
    return any;
  }

  /** Asks which channels have records that the player hasn't loaded. Conversations that nobody knew get a tab. */
  private async initChannel(): Promise<boolean> {
    const city = this.tabs[1];
    const { error, result } = await api.chat.getUnreadChatChannel({});
    this.news = error ? 'failed' : 'known';
    const channels = result?.channels ?? [];
    const unknown = channels.filter(({ channelId }) => !this.tabOf(channelId)).map(({ channelId }) => channelId);
    // Without a name there is no tab yet: the next time the server tells of the conversation again.
    const names = unknown.length ? await this.getFriendNameByChannel(unknown) : undefined;
    if (city !== this.tabs[1]) return false; // the player has gone to another city meanwhile
    for (const [index, channelId] of unknown.entries()) if (names) this.add(new ChatTab(channelId, names[index]));
    for (const { channelId, maxRecordId } of channels) {
      const tab = this.tabOf(channelId);
      if (tab) tab.newRecordId = Math.max(tab.newRecordId, maxRecordId);
    }
    return !!channels.length;
  }

  /** Nothing when they can't be had. */
  private async getFriendNameByChannel(channelIds: number[]): Promise<(string | null)[] | undefined> {
    const { result } = await api.chat.getChatChannelUserName({ channelIds });
    return result && (result.names ?? []);
  }

  /** Loads the next new records of the tab on the screen. */
  async getUnreadChatRecordLimt(): Promise<void> {
    const tab = this.current;
    if (!tab.unread) return;
    const front = !tab.records.length;
    const { error } = await this.load(tab, NEWS, front, front ? tab.newRecordId : tab.maxRecordId);
    this.news = error ? 'failed' : 'known';
  }

  /** Loads a page of older records of the tab on the screen. */
  async getHistory(): Promise<void> {
    const tab = this.current;
    if (!tab.records.length || !tab.recordMore || tab.history === 'loading') return;
    tab.history = 'loading';
    const { error, sent, added } = await this.load(tab, HISTORY, true, tab.records[0].id);
    tab.history = error && 'failed';
    // The page may hold the record it was asked about: only what the server sent tells whether it was a full one.
    if (!error) tab.recordMore = sent >= HISTORY && added > 0;
  }

  /** The conversation with a friend. Fails with the reason when it can't be had. */
  async openPrivate(friend: { id: number; nickName: string }): Promise<ChatTab> {
    const { channelId = 0, maxRecordId = 0 } = await answerOf(api.chat.getChannelIdByFriendId({ friendId: friend.id }));
    const known = this.tabOf(channelId);
    if (known) return known;
    const tab = new ChatTab(channelId, friend.nickName);
    tab.newRecordId = maxRecordId;
    const { error } = await this.load(tab, HISTORY, true, maxRecordId);
    if (error) throw Failure.of(error);
    return this.add(tab);
  }

  private tabOf(channelId: number) {
    return this.tabs.find(tab => tab.channelId === channelId);
  }
  /** A poll may have found the same conversation meanwhile. */
  private add(tab: ChatTab): ChatTab {
    const known = this.tabOf(tab.channelId);
    if (!known) this.tabs.splice(2, 0, tab);
    return known ?? tab;
  }
  private async load(tab: ChatTab, num: number, front: boolean, recordId: number) {
    const { channelId } = tab;
    const [{ error, result }, me] = await Promise.all([
      api.chat.getChatRecordByRecordId({ channelId, num, front, recordId }),
      optional(UserData.inst.userInfo.getData()),
    ]);
    const records = result?.records ?? [];
    return { error, sent: sentIn(records), added: tab.concatRecords(records, me?.id) };
  }
}
