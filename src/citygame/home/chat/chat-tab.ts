import type { ChatRecord as ServerRecord } from '../../../core/api/chat';
import { ChatChannelType, SystemChatChannelID } from '../../../core/enums/chat';
import { formatDateMS } from '../../../core/util/format-date';
import { Deed } from '../../../framework/deed';
import { withPicture } from '../with-picture';

export interface ChatRecord extends ServerRecord {
  /** Said by the player himself. */
  mine: boolean;
  time: string;
}

/** A channel with what is loaded of it, and what the player is about to say there. */
export class ChatTab {
  /** Rising by id. A new list for every change. */
  records: ChatRecord[] = [];
  /** The newest record that the server has told of. */
  newRecordId = 0;
  /** The server has older records than the loaded ones. */
  recordMore = true;
  draft = '';
  readonly sending = new Deed({ name: 'sendMessage', inForm: true });
  /** What was sent last, and the newest record by then. */
  sent = '';
  sentAfter = 0;
  /** Older records are on their way, or didn't arrive. */
  history?: 'loading' | 'failed';

  readonly name: string;

  constructor(
    readonly channelId: number,
    name: string | null | undefined,
    /** What the player is told about it hangs on this alone: a friend may call himself "官方频道". */
    readonly type = channelId > SystemChatChannelID.MaxSystemChannel ? ChatChannelType.Friend : ChatChannelType.Public,
  ) {
    this.name = name || '好友';
  }

  get maxRecordId(): number {
    return this.records.at(-1)?.id ?? 0;
  }
  /** There are records that aren't loaded yet. */
  get unread(): boolean {
    return this.newRecordId > this.maxRecordId;
  }
  get isPrivate(): boolean {
    return this.type === ChatChannelType.Friend;
  }
  get tabTitle(): string {
    return this.isPrivate ? `与好友【${this.name}】聊天` : this.name;
  }

  /** Adds what isn't there yet: loads overlap, and the server repeats the record it was asked about. */
  concatRecords(records: ServerRecord[], myId?: number): number {
    const known = new Set(this.records.map(({ id }) => id));
    const fresh = records.filter(({ id }) => !known.has(id) && known.add(id));
    if (fresh.length) this.records = [...this.records, ...dealRecords(fresh, myId)].sort((a, b) => a.id - b.id);
    this.settle();
    return fresh.length;
  }
  /** What got no answer may stand there nevertheless: then it doesn't wait to be said once more. */
  settle() {
    const { sent, sentAfter, sending } = this;
    if (!sending.fault) return;
    if (!this.records.some(({ id, mine, content }) => mine && id > sentAfter && content === sent)) return;
    sending.fault = '';
    if (this.draft === sent) this.draft = '';
  }
}

const dealRecords = (records: ServerRecord[], myId?: number): ChatRecord[] =>
  records.map(record => ({
    ...withPicture(record),
    mine: record.senderId === myId,
    time: formatDateMS(record.timeMS, 'MM-dd hh:mm'),
  }));
