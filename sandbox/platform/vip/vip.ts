import type { PersonName } from '../../../src/core/api/people';
import { BusinessReturnCode, TokenType, TransferEventCode, VIPPermissionTypeCode } from '../../../src/core/enums';
import { Clock, dayOf } from '../../clock';
import { Refusal } from '../../refusal';
import type { Family } from '../../invite/family';
import { levelNames, levels, permissionsOf } from './vip-levels';
import type { Wallets } from '../wallet/wallets';

/** What comes back of a price, day by day. */
interface Rebate {
  vipLevel: number;
  /** Who got the level. */
  userInfo: PersonName;
  perDay: number;
  type: TokenType;
  days: number;
  firstDay: number;
}
interface Member {
  level: number;
  rebates: Rebate[];
}

/** Who has been here for a while; everybody else begins at level 0. */
const veterans: Record<number, number> = { 10001: 1 };
/** The levels that the first player paid for, also for friends, and how many days ago. */
const gifts: [level: number, daysAgo: number, userInfo: PersonName][] = [
  [1, 18, { nickName: '沈知意', phone: '13812345678' }],
  [2, 44, { nickName: '林溪', phone: '13700000012' }],
  [1, 2, { phone: '15812340046' }],
];

/** VIP levels, the friends who count for them, and what comes back of their prices. */
export class Vips {
  private readonly members = new Map<number, Member>();

  constructor(
    private readonly clock: Clock,
    private readonly wallets: Wallets,
    private readonly family: Pick<Family, 'playingFriendsOf'>,
    /** Told of every new level. */
    private readonly onRaised: (playerId: number) => void,
  ) {
    clock.everyNight(() => this.payBack());
  }

  levelOf(playerId: number): number {
    return this.of(playerId).level;
  }
  /** What the player's level grants, as a percent or a number. */
  grant(playerId: number, type: VIPPermissionTypeCode): number {
    return permissionsOf(this.levelOf(playerId))[type]?.value ?? 0;
  }
  rebatesOf(playerId: number): (Rebate & { remainDays: number })[] {
    const today = dayOf(this.clock.nowMS);
    return this.of(playerId).rebates.map(rebate => ({
      ...rebate,
      remainDays: Math.max(0, rebate.firstDay + rebate.days - today),
    }));
  }

  /** The two lowest levels are free for who has invited enough friends. */
  isEarned(playerId: number, level: number): boolean {
    const member = this.of(playerId);
    const friends = this.family.playingFriendsOf(playerId);
    return level <= 2 && level === member.level + 1 && friends >= levels[level].inviteNum;
  }
  /** Costs what the levels' prices differ by, unless it is earned. */
  buy(playerId: number, level: number, userInfo: PersonName) {
    const member = this.of(playerId);
    const target = levels[level];
    if (!target) throw new Refusal(BusinessReturnCode.BuyFail, '没有这个会员等级');
    if (level <= member.level) throw new Refusal(BusinessReturnCode.BuyAlready, '您已经是这个等级或更高等级的会员');
    if (!this.isEarned(playerId, level)) {
      const price = target.value - levels[member.level].value;
      const desc = `购买${levelNames[level]}`;
      this.wallets.change(playerId, target.type, -price, { event: TransferEventCode.BUY_VIP, desc });
      member.rebates.unshift({
        vipLevel: level,
        userInfo,
        ...this.shareOf(price, level),
        firstDay: dayOf(this.clock.nowMS) + 1,
      });
    }
    member.level = level;
    this.onRaised(playerId);
  }

  private shareOf(price: number, level: number) {
    const { rebateRatio, rebateDays: days, type } = levels[level];
    return { perDay: Math.floor((price * rebateRatio) / 10_000 / days), days, type };
  }
  private payBack() {
    for (const playerId of this.members.keys())
      for (const { remainDays, firstDay, type, perDay } of this.rebatesOf(playerId))
        if (remainDays > 0 && firstDay <= dayOf(this.clock.nowMS))
          this.wallets.change(playerId, type, perDay, { event: TransferEventCode.SYSTEM_GRANT, desc: '会员每日福利' });
  }
  private of(playerId: number): Member {
    const today = dayOf(this.clock.nowMS);
    const member = this.members.get(playerId) ?? {
      level: veterans[playerId] ?? 0,
      rebates: (playerId === 10001 ? gifts : []).map(([vipLevel, daysAgo, userInfo]) => ({
        vipLevel,
        userInfo,
        ...this.shareOf(levels[vipLevel].value - levels[vipLevel - 1].value, vipLevel),
        firstDay: today - daysAgo,
      })),
    };
    this.members.set(playerId, member);
    return member;
  }
}
