/*
 * Counts what players do and derives from it which tasks are done, and pays for them. An action
 * enters through `did`, which updates the counts, pays finished packets and may credit the
 * inviter; daily tasks and achievements wait for `claim`. A task's status is not stored but
 * computed on demand from the notes and the other books. What is stored is the set of paid ids,
 * and that is what keeps a task from being paid twice.
 */
import type { Activity1888BalanceRecord, TaskRecord } from '../../../src/core/api/mission';
import {
  RpcErrorCode,
  TaskParamName as Param,
  TaskState,
  TaskTitle,
  TokenType,
  TransferEventCode as Event,
} from '../../../src/core/enums';
import type { Accounts } from '../../accounts/accounts';
import { Clock, dayOf } from '../../clock';
import { Refusal } from '../../refusal';
import type { Family } from '../../invite/family';
import type { GameCollections } from '../games/game-collections';
import type { Vips } from '../vip/vip';
import type { Wallets } from '../wallet/wallets';
import { Counted, Task, tasks } from './task-list';

/** What tasks look at besides the actions that they count. */
interface Books {
  accounts: Accounts;
  family: Family;
  collections: GameCollections;
  vip: Vips;
  wallets: Wallets;
}
interface Notes {
  /**
   * Set when the notes are begun and not changed afterwards: false for player 10001, true for
   * everybody else.
   */
  isNew: boolean;
  /**
   * Counts over all days, for tasks that aren't daily.
   */
  total: Map<Counted, number>;
  /**
   * Counts of one day, for daily tasks; `notesOf` replaces them when the day has changed.
   */
  today: { day: number; counts: Map<Counted, number> };
  /** Ids under which the player's tasks are paid. */
  claimed: Set<number>;
}
const gifts = tasks.filter(({ list }) => list === TaskTitle.Activity1888);
/**
 * Ids of the achievement and the packet for reaching level 1. The veteran starts at that level, so
 * `begin` marks them as paid.
 */
const firstLevel = tasks
  .filter(({ paramName, paramValue }) => paramName === Param.TASK_ALL_UPGRADE_VIP && paramValue === 1)
  .map(({ id }) => id);
const reasons = {
  [TaskTitle.Daily]: [Event.MISSION_AWARD_ORDINARY, '每日任务'],
  [TaskTitle.Achievement]: [Event.MISSION_AWARD_ALL, '成就'],
  [TaskTitle.Activity1888]: [Event.SYSTEM_GRANT, '1888元礼包'],
} as const;
/**
 * Adds amounts without looking at the token, so the list must hold one kind, as the packets do
 * with CNY.
 */
const sumOf = (list: Task[]) => list.reduce((sum, { value }) => sum + value, 0);
/** The activity's prize pool and what other players got of it, in yuan. */
const pool = { total: 2_000_000, paid: 713_570 };

/** The platform's tasks: counts what players do, and pays for it. */
export class Tasks {
  private readonly players = new Map<number, Notes>();
  constructor(
    private readonly clock: Clock,
    private readonly books: Books,
  ) {}

  /** The player did something that tasks may count. */
  did(playerId: number, what: Counted, times = 1) {
    const { total, today } = this.notesOf(playerId);
    for (const counts of [total, today.counts]) counts.set(what, (counts.get(what) ?? 0) + times);
    // Comes after the counting, so that a packet completed by this very action is paid at once.
    this.payGifts(playerId);
    // One finished daily task is the sign that an invited player really plays; only then is
    // `family` asked for an inviter to credit.
    const started = tasks.some(task => task.list === TaskTitle.Daily && this.isDone(playerId, task));
    const inviterId = started ? this.books.family.plays(playerId) : undefined;
    // The inviter goes through the same steps: this may finish his own daily invitation task and
    // so reach the one who invited him.
    if (inviterId) this.did(inviterId, Param.TASK_ORDINARY_SET_INVITE);
  }
  /** He collected that much energy from a game. */
  collected(playerId: number, energy: number) {
    // Must run before the next line, which sets the key tested here; otherwise no day would be
    // counted. Two collections of 50 on one day give 1 in `energyDays`, 2 collections and 100 in
    // `energyAmount`.
    if (!this.notesOf(playerId).today.counts.has(Param.TASK_ALL_AL_ENERGY)) this.did(playerId, 'energyDays');
    this.did(playerId, Param.TASK_ALL_AL_ENERGY);
    this.did(playerId, 'energyAmount', energy);
  }
  /** A resident accepts his invitation, and plays. */
  friendCame(playerId: number) {
    // The guest has to be in `family` before `did` runs, because the invitation packet reads its
    // progress from there.
    this.books.family.guestComes(playerId);
    this.did(playerId, Param.TASK_ORDINARY_SET_INVITE);
  }

  list(playerId: number, title: TaskTitle): TaskRecord[] {
    return tasks
      .filter(({ list }) => list === title)
      .map(task => {
        const { title, content, value, awardType, paramName, paramValue } = task;
        const status = this.statusOf(playerId, task);
        // Capped at the target: 2,300 collected of 2,000 shows as 2,000.
        const progress = Math.min(paramValue, this.progressOf(playerId, task));
        const taskUserInfo = { taskId: this.idOf(task), status, progress };
        // Packets carry their status directly; other tasks carry it in `taskUserInfo` with the id
        // needed for `claim`.
        const standing = task.list === TaskTitle.Activity1888 ? { status } : { taskUserInfo };
        return { title, content, value, awardType, paramName, paramValue, ...standing };
      });
  }
  /**
   * Also true for a finished task that `claim` still refuses for want of a proven account.
   */
  rewardWaits(playerId: number): boolean {
    return tasks.some(task => this.statusOf(playerId, task) === TaskState.TASK_UNCLAIMED);
  }
  /** Pays for a task; tells what the player got. */
  claim(playerId: number, taskId: number): string {
    // Compares with today's ids, so yesterday's id of a daily task matches nothing and is refused
    // as expired.
    const task = tasks.find(task => this.idOf(task) === taskId);
    const status = task && this.statusOf(playerId, task);
    if (!task || status === TaskState.TASK_INVAILD) throw new Refusal(RpcErrorCode.NOT_FOUND, '任务已过期');
    if (status === TaskState.TASK_CLAIMED) throw new Refusal(RpcErrorCode.UNKONW, '奖励已经领取过了');
    if (status === TaskState.TASK_UNDONE) throw new Refusal(RpcErrorCode.UNKONW, '任务还没有完成');
    if (task.needsProof && !this.books.accounts.isProven(playerId))
      throw new Refusal(RpcErrorCode.NOT_BOUND_3RD, '请先验证微信或支付宝账号');
    this.pay(playerId, task);
    return `${task.value}${TokenType[task.awardType]}`;
  }
  /** The packets of the activity come by themselves. */
  payGifts(playerId: number) {
    // Can be called at any time: a paid packet has the status claimed and is passed over.
    for (const gift of gifts) if (this.statusOf(playerId, gift) === TaskState.TASK_UNCLAIMED) this.pay(playerId, gift);
  }
  giftBalance(playerId: number): Activity1888BalanceRecord {
    const { claimed } = this.notesOf(playerId);
    const paid = sumOf(gifts.filter(gift => claimed.has(gift.id)));
    // Covers all players with notes, including the one who asks. With 74 yuan paid in the sandbox,
    // `awarded` is 713,644.
    const others = [...this.players.values()].flatMap(notes => gifts.filter(({ id }) => notes.claimed.has(id)));
    return { claimed: paid, balance: sumOf(gifts) - paid, awardTotal: pool.total, awarded: pool.paid + sumOf(others) };
  }

  /**
   * Doesn't check the status itself; callers do that first. The id is noted after the wallet has
   * changed, so a payment that throws leaves the task unclaimed.
   */
  private pay(playerId: number, task: Task) {
    const [event, desc] = reasons[task.list];
    this.books.wallets.change(playerId, task.awardType, task.value, { event, desc: `${desc}：${task.title}` });
    this.notesOf(playerId).claimed.add(this.idOf(task));
  }
  /** A daily task is another one every day. */
  private idOf({ id, list }: Task) {
    // On day 20,000 the task with id 3 becomes 20,000,003, which is a new id the next day. Other
    // tasks keep their plain id and can be paid once.
    return list === TaskTitle.Daily ? dayOf(this.clock.nowMS) * 1000 + id : id;
  }
  private statusOf(playerId: number, task: Task): TaskState {
    const { claimed, isNew } = this.notesOf(playerId);
    // Tested first, so that what has been paid stays claimed whatever the progress says later.
    if (claimed.has(this.idOf(task))) return TaskState.TASK_CLAIMED;
    if (task.isForNewcomers && !isNew) return TaskState.TASK_INVAILD;
    return this.isDone(playerId, task) ? TaskState.TASK_UNCLAIMED : TaskState.TASK_UNDONE;
  }
  private isDone(playerId: number, task: Task) {
    return this.progressOf(playerId, task) >= task.paramValue;
  }
  private progressOf(playerId: number, { list, paramName, counts = paramName }: Task): number {
    const { collections, vip, accounts, family } = this.books;
    const { total, today } = this.notesOf(playerId);
    if (counts === Param.TASK_ALL_UPGRADE_VIP) return vip.levelOf(playerId);
    // The daily task goes by today's count instead, since `family` gives the number of friends
    // over all time.
    if (counts === Param.TASK_ORDINARY_SET_INVITE && list !== TaskTitle.Daily) return family.playingFriendsOf(playerId);
    if (counts === Param.TASK_ALL_ENSHRINE_GAME_SAME_TIME) return collections.stored(playerId).length;
    // The 0 covers a player without games, for whom `Math.max` would give -Infinity.
    if (counts === Param.TASK_ALL_GAME_MAX_LEVEL)
      return Math.max(0, ...[...collections.of(playerId).values()].map(({ level }) => level));
    // An unset picture counts as the standard one, so progress is 1 only for a picture of his own.
    if (counts === Param.TASK_ALL_SET_HEAD)
      return Number(accounts.all.some(({ id, headImg = 'icon.png' }) => id === playerId && headImg !== 'icon.png'));
    return (list === TaskTitle.Daily ? today.counts : total).get(counts) ?? 0;
  }

  /**
   * All reading and counting goes through here, so notes are created on first use and a new day
   * begins with empty counts without any nightly job.
   */
  private notesOf(playerId: number): Notes {
    const day = dayOf(this.clock.nowMS);
    const notes = this.players.get(playerId) ?? this.begin(playerId, day);
    if (notes.today.day !== day) notes.today = { day, counts: new Map() };
    return notes;
  }
  /** Who was here before the sandbox started has done something already. */
  private begin(playerId: number, day: number): Notes {
    const isVeteran = playerId === 10001;
    const done: [Counted, number][] = isVeteran
      ? [
          [Param.TASK_ALL_LOG_ENERGY, 1],
          [Param.TASK_ALL_DETAIL_GAME, 2],
        ]
      : [];
    // `total` and `today` need a map each; a shared one would be counted up twice by `did`.
    const notes: Notes = {
      isNew: !isVeteran,
      total: new Map(done),
      today: { day, counts: new Map(done) },
      claimed: new Set(isVeteran ? firstLevel : []),
    };
    this.players.set(playerId, notes);
    return notes;
  }
}
