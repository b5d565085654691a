import type { Mission } from '../../../src/core/api/city-game-task';
import { Clock, dayOf } from '../../clock';
import { Refusal } from '../../refusal';
import { amountIn } from '../goods/warehouses';
import type { Companies } from '../companies/companies';
import type { Friends } from '../people/friends';
import type { Citizen } from '../people/people';

/** What players do and missions count. */
export type Deed = 'explore' | 'talk' | 'give' | 'collect' | 'redeem';

/** What missions look at besides deeds. */
interface Books {
  companies: Companies;
  friends: Friends;
}

interface Task {
  id: number;
  desc: string;
  awards: string;
  max: number;
  /** Starts anew every day. */
  daily?: boolean;
  /** `done` counts deeds, those of today for a daily task. */
  progress(books: Books, citizen: Citizen, done: (deed: Deed) => number): number;
}

const tasks: Task[] = [
  {
    id: 1,
    desc: '完成首次探险',
    awards: '2,1500;9201,10;9208,60',
    max: 1,
    progress: (_, __, done) => done('explore'),
  },
  {
    id: 2,
    desc: '创办你的第一家公司',
    awards: '2,1000;9209,100',
    max: 1,
    progress: ({ companies }, { id }) => companies.of(id).length,
  },
  {
    id: 3,
    desc: '结交 2 位好友',
    awards: '9601,2;2,300',
    max: 2,
    progress: ({ friends }, { id }) => friends.of(id).length,
  },
  {
    id: 4,
    desc: '送出 1 份伴手礼盒',
    awards: '9406,1;2,200',
    max: 1,
    progress: (_, __, done) => done('give'),
  },
  {
    id: 5,
    desc: '收取 3 次生产的资源',
    awards: '2,800;9603,1',
    max: 3,
    progress: (_, __, done) => done('collect'),
  },
  {
    id: 6,
    desc: '学会 1 项技能',
    awards: '1,5',
    max: 1,
    progress: (_, { skills }) => skills.length,
  },
  {
    id: 7,
    desc: '同时经营 3 家公司',
    awards: '1,20;9602,2',
    max: 3,
    progress: ({ companies }, { id }) => companies.of(id).length,
  },
  {
    id: 8,
    desc: '个人仓库存有 100000 金币',
    awards: '1,50;9503,1',
    max: 100_000,
    progress: (_, { house }) => Math.floor(amountIn(house, 2)),
  },
  {
    id: 9,
    desc: '探险 10 次',
    awards: '9405,20',
    max: 10,
    progress: (_, __, done) => done('explore'),
  },
  {
    id: 101,
    desc: '每日：探险 1 次',
    awards: '2,150',
    max: 1,
    daily: true,
    progress: (_, __, done) => done('explore'),
  },
  {
    id: 102,
    desc: '每日：在频道里说 3 句话',
    awards: '2,100;9401,2',
    max: 3,
    daily: true,
    progress: (_, __, done) => done('talk'),
  },
];

export class Missions {
  private readonly deeds: { userId: number; deed: Deed; day: number }[] = [];
  private readonly claimed = new Set<string>();
  constructor(
    private readonly clock: Clock,
    private readonly books: Books,
  ) {}

  count(userId: number, deed: Deed) {
    this.deeds.push({ userId, deed, day: dayOf(this.clock.nowMS) });
  }

  /** What is left to do for a player; what he can claim stands first. */
  listFor(citizen: Citizen): Mission[] {
    return tasks
      .filter(task => !this.claimed.has(this.claimOf(citizen, task)))
      .map(task => this.state(citizen, task))
      .sort((a, b) => Number(b.isCanComplete) - Number(a.isCanComplete));
  }
  /** Leaves out missions that a player did long ago. */
  skip(citizen: Citizen, ...missionIds: number[]) {
    for (const task of tasks) if (missionIds.includes(task.id)) this.claimed.add(this.claimOf(citizen, task));
  }
  /** Marks a mission as paid, and says what is due. */
  claim(citizen: Citizen, missionId: number): { desc: string; awards: string } {
    const task = tasks.find(({ id }) => id === Number(missionId));
    if (!task || this.claimed.has(this.claimOf(citizen, task))) throw new Refusal(2050, '该任务的奖励已经领取过了');
    if (!this.state(citizen, task).isCanComplete) throw new Refusal(2051, '任务尚未完成，再加把劲吧');
    this.claimed.add(this.claimOf(citizen, task));
    return task;
  }

  private claimOf({ id }: Citizen, task: Task) {
    return `${id} ${task.id}${task.daily ? ` ${dayOf(this.clock.nowMS)}` : ''}`;
  }
  private state(citizen: Citizen, { id, desc, awards, max, daily, progress }: Task): Mission {
    const today = dayOf(this.clock.nowMS);
    const done = (deed: Deed) =>
      this.deeds.filter(did => did.userId === citizen.id && did.deed === deed && (!daily || did.day === today)).length;
    const completeProgress = Math.min(max, progress(this.books, citizen, done));
    return { missionId: id, desc, awards, maxProgress: max, completeProgress, isCanComplete: completeProgress >= max };
  }
}
