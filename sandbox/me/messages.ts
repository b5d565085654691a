/*
 * Keeps a message box for each player, made when it is first needed and then changed in place.
 * Players known at the start find older letters in it, later ones a welcome, and both get the
 * notices. Reading a message marks it and pays its gift.
 */
import type { AppNewsRecord } from '../../src/core/api/user';
import { AppNewsStatus, AppNewsType, TransferEventCode } from '../../src/core/enums';
import type { Accounts } from '../accounts/accounts';
import type { Clock } from '../clock';
import type { Wallets } from '../platform/wallet/wallets';
import { Letter, earlier, linkOf, notices, welcome } from './letters';

interface Message extends AppNewsRecord {
  type: AppNewsType;
  gift?: Letter['gift'];
}
const dayMS = 86_400_000;

/** What the platform writes to its players. Each has a copy of his own, also of what goes to all. */
export class Messages {
  private readonly boxes = new Map<number, Message[]>();
  private readonly veterans: Set<number>;
  private readonly startMS: number;
  private lastId = 0;

  constructor(
    private readonly clock: Clock,
    private readonly wallets: Wallets,
    accounts: Accounts,
  ) {
    this.startMS = clock.nowMS;
    // Whoever has an account at this moment counts as an old player, so the first accounts must
    // exist before this is built.
    this.veterans = new Set(accounts.all.map(({ id }) => id));
  }

  /** The newest first. */
  of(playerId: number, type?: AppNewsType): Message[] {
    const all = this.box(playerId).filter(message => type === undefined || message.type === type);
    // `filter` has made a copy, so sorting leaves the box as it is.
    return all.sort((a, b) => b.createTimeMS - a.createTimeMS);
  }
  unread(playerId: number, type?: AppNewsType): number {
    return this.of(playerId, type).filter(({ status }) => status === AppNewsStatus.UnRead).length;
  }
  send(playerId: number, letter: Letter) {
    this.box(playerId).push(this.written(letter, AppNewsType.Privates, this.clock.nowMS));
  }
  /** Hands out what is attached, once. */
  read(playerId: number, ids: number[]) {
    for (const message of this.box(playerId)) {
      // Ids from other boxes match nothing, and a message already read is skipped, so its gift
      // cannot be paid again.
      if (!ids.includes(message.id) || message.status === AppNewsStatus.HaveRead) continue;
      message.status = AppNewsStatus.HaveRead;
      if (message.gift)
        this.wallets.change(playerId, ...message.gift, { event: TransferEventCode.SYSTEM_GRANT, desc: message.title });
    }
  }

  private box(playerId: number): Message[] {
    const known = this.boxes.get(playerId);
    if (known) return known;
    const { nowMS } = this.clock;
    // Dated back from the sandbox's start, not from the first look: 0.2 days is 4.8 hours before
    // it.
    const before = (letter: Letter, type: AppNewsType) =>
      this.written(letter, type, this.startMS - (letter.ago ?? 0) * dayMS);
    // Welcome letters are set one millisecond apart, so that sorting by time keeps the order in
    // which they are written.
    const own = this.veterans.has(playerId)
      ? earlier.map(letter => before(letter, AppNewsType.Privates))
      : welcome.map((letter, i) => this.written(letter, AppNewsType.Privates, nowMS - i));
    const box = [...own, ...notices.map(letter => before(letter, AppNewsType.Notice))];
    // Has to be stored, since read marks and later letters live in this array.
    this.boxes.set(playerId, box);
    return box;
  }
  private written(letter: Letter, type: AppNewsType, createTimeMS: number): Message {
    const { title, body, gift, read } = letter;
    // One counter for all boxes, so each player's copy of a notice has its own id.
    const id = ++this.lastId;
    const status = read ? AppNewsStatus.HaveRead : AppNewsStatus.UnRead;
    return {
      id,
      type,
      title,
      body,
      createTimeMS,
      status,
      gift,
      attachmentId: gift ? `${id}` : 'null',
      ...linkOf(letter),
    };
  }
}
