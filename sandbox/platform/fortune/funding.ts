import type { CrowdFundingGear, CrowdFundingItem, CrowdFundingLog } from '../../../src/core/api/crowd-funding';
import { BusinessReturnCode, TokenType, TransferEventCode as Event } from '../../../src/core/enums';
import { safeAdd, safeMul } from '../../../src/core/util/decimals';
import type { Accounts } from '../../accounts/accounts';
import type { Clock } from '../../clock';
import { Refusal } from '../../refusal';
import type { Wallets } from '../wallet/wallets';
import { projects } from './projects';

interface Gear extends CrowdFundingGear {
  item: CrowdFundingItem;
  /** By everybody, players and residents. */
  backed: number;
}
interface Backing extends CrowdFundingLog {
  playerId: number;
}
/** A resident backs one project or another about so often, as long as it hasn't got half as much again as it needs. */
const paceMS = 40_000;
const enough = 1.5;

/** Projects that players put money into, and who has backed what. */
export class Funding {
  readonly items: CrowdFundingItem[] = [];
  private readonly gears: Gear[] = [];
  private readonly backings: Backing[] = [];

  constructor(
    private readonly clock: Clock,
    private readonly books: { accounts: Accounts; wallets: Wallets },
  ) {
    projects.forEach(({ days, gears, ...project }, index) => {
      const item = { ...project, id: 401 + index, deadlineTimeS: clock.nowS + Math.round(days * 86_400) };
      this.items.push(item);
      gears.forEach((gear, place) => this.gears.push({ ...gear, id: item.id * 10 + place, item }));
      if (days > 0) clock.after(days * 86_400_000, () => this.end(item));
    });
    const [{ id: playerId }] = books.accounts.all;
    for (const [gearId, ago] of [
      [4010, 11],
      [4011, 5],
    ])
      clock.at(clock.nowMS - ago * 86_400_000, () => this.note(playerId, this.gear(gearId)));
    this.crowd(0);
  }

  gear(id: number): Gear {
    const gear = this.gears.find(gear => gear.id === id);
    if (!gear) throw new Refusal(BusinessReturnCode.BuyFail, '没有这个套餐');
    return gear;
  }
  gearsOf(itemId: number): Gear[] {
    return this.gears.filter(({ item }) => item.id === itemId);
  }
  /** The newest first. */
  logs(playerId: number, itemId: number): CrowdFundingLog[] {
    const his = this.backings.filter(log => log.playerId === playerId && this.gear(log.gearId).item.id === itemId);
    return his.map(({ playerId: _, ...log }) => log).reverse();
  }
  statistics(itemId: number) {
    const gears = this.gearsOf(itemId);
    const fundTotalNumber = gears.reduce((sum, { backed }) => sum + backed, 0);
    return {
      fundTotalNumber,
      fundTotalValue: gears.reduce((sum, { backed, value }) => safeAdd(sum, safeMul(backed, value)), 0),
      fundUserNumber: Math.ceil(fundTotalNumber * 0.9),
    };
  }
  back(playerId: number, gearId: number) {
    const gear = this.gear(gearId);
    if (this.clock.nowS >= gear.item.deadlineTimeS) throw new Refusal(BusinessReturnCode.BuyFail, '众筹已结束');
    this.pay(playerId, gear, -1, `${gear.item.name} ${gear.name}`);
    this.note(playerId, gear);
  }

  private note(playerId: number, gear: Gear) {
    gear.backed++;
    this.backings.push({
      playerId,
      gearId: gear.id,
      name: gear.name,
      value: gear.value,
      createTimeMS: this.clock.nowMS,
      sortNumber: this.statistics(gear.item.id).fundTotalNumber,
    });
  }
  private crowd(turn: number) {
    this.clock.after(paceMS, () => {
      const open = this.items.filter(
        ({ id, deadlineTimeS, targetValue }) =>
          this.clock.nowS < deadlineTimeS && this.statistics(id).fundTotalValue < enough * targetValue,
      );
      if (!open.length) return;
      this.gearsOf(open[turn % open.length].id)[0].backed++;
      this.crowd(turn + 1);
    });
  }
  /** Who backed a project that didn't reach its target gets his money back. */
  private end(item: CrowdFundingItem) {
    if (this.statistics(item.id).fundTotalValue >= item.targetValue) return;
    for (const { playerId, gearId } of this.backings) {
      const gear = this.gear(gearId);
      if (gear.item === item) this.pay(playerId, gear, 1, `${item.name} 未达目标退回`);
    }
  }
  private pay(playerId: number, { value, item }: Gear, sign: number, desc: string) {
    const reason = { event: Event.CROWD_FUNDING, payload: String(item.id), desc };
    this.books.wallets.change(playerId, TokenType.QXS, sign * value, reason);
  }
}
