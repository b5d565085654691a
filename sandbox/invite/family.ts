import { BusinessReturnCode } from '../../src/core/enums';
import { hidePhone } from '../../src/core/util/texts';
import type { Accounts } from '../accounts/accounts';
import type { Clock } from '../clock';
import { Refusal } from '../refusal';
import { type Guest, guest } from './relatives';

/** Who came by whose invitation, and when. */
interface Bond {
  id: number;
  inviterId: number;
  sinceMS: number;
  /** He has done his first daily task: only then he counts for tasks and VIP levels. */
  plays: boolean;
}
export interface Friend extends Bond, Guest {}

const dayMS = 86_400_000;

/** The tree of invitations: everything that counts friends asks here. */
export class Family {
  private readonly bonds = new Map<number, Bond>();
  private readonly guests = new Map<number, Guest>();

  constructor(
    private readonly clock: Clock,
    private readonly accounts: Accounts,
    /** Which level the players with an account have. */
    private readonly vipLevelOf: (playerId: number) => number,
  ) {
    this.settle();
  }

  /** What he gives to others. */
  codeOf(playerId: number) {
    return `XH${playerId}`;
  }
  /** Makes the player a friend of whose code it is. */
  bind(playerId: number, code: string) {
    const inviter = this.accounts.all.find(({ id }) => this.codeOf(id) === String(code).trim().toUpperCase());
    const refuse = (why: string) => new Refusal(BusinessReturnCode.BuyFail, why);
    if (!inviter) throw refuse('邀请码不存在');
    if (this.bonds.has(playerId)) throw refuse('您已经绑定过邀请码了');
    for (let above: number | undefined = inviter.id; above !== undefined; above = this.bonds.get(above)?.inviterId)
      if (above === playerId) throw refuse(inviter.id === playerId ? '不能绑定自己的邀请码' : '不能绑定自己邀请的好友');
    this.join(playerId, inviter.id);
  }
  /** A code that came with a link may be old or mistyped: nobody is kept from registering by it. */
  tryToBind(playerId: number, code: string) {
    try {
      this.bind(playerId, code);
    } catch (refusal) {
      if (!(refusal instanceof Refusal)) throw refusal;
    }
  }
  /** A resident accepts the player's invitation. */
  guestComes(inviterId: number, plays = true): Friend {
    const newcomer = guest(this.guests.size);
    this.guests.set(newcomer.id, newcomer);
    this.join(newcomer.id, inviterId, plays);
    return this.friend(newcomer.id)!;
  }
  /** The player has done his first daily task; gives who invited him, if that is news. */
  plays(playerId: number): number | undefined {
    const bond = this.bonds.get(playerId);
    if (!bond || bond.plays) return undefined;
    bond.plays = true;
    return bond.inviterId;
  }

  inviterOf(playerId: number): number | undefined {
    return this.bonds.get(playerId)?.inviterId;
  }
  friend(id: number): Friend | undefined {
    const bond = this.bonds.get(id);
    const person = this.guests.get(id) ?? this.member(id);
    return bond && person && { ...bond, ...person };
  }
  /** Whom the player invited, the newest first. */
  friendsOf(playerId: number): Friend[] {
    const his = [...this.bonds.values()].filter(({ inviterId }) => inviterId === playerId);
    return his.sort((a, b) => b.sinceMS - a.sinceMS).map(({ id }) => this.friend(id)!);
  }
  /** Those of them who count for tasks and VIP levels. */
  playingFriendsOf(playerId: number): number {
    return this.friendsOf(playerId).filter(({ plays }) => plays).length;
  }
  /** Everybody above a player, the nearest first. */
  above(playerId: number): number[] {
    const inviterId = this.inviterOf(playerId);
    return inviterId === undefined ? [] : [inviterId, ...this.above(inviterId)];
  }

  private join(id: number, inviterId: number, plays = false, sinceMS = this.clock.nowMS) {
    this.bonds.set(id, { id, inviterId, sinceMS, plays });
  }
  private member(id: number): Guest | undefined {
    const player = this.accounts.all.find(player => player.id === id);
    if (!player) return undefined;
    const { nickName, phone, headImg = 'icon.png' } = player;
    const isBind = [...this.accounts.bound].some(([, { id: owner }]) => owner === id);
    return { id, nickName, phone: hidePhone(phone), headImg, vipLevel: this.vipLevelOf(id), isBind };
  }
  /** The first player has a family of eight levels, the second one two friends; nobody else has invited anybody yet. */
  private settle() {
    const [first, second] = this.accounts.all;
    const invite = (inviterId: number, daysAgo: number, plays: boolean) => {
      const { id } = this.guestComes(inviterId, plays);
      this.bonds.get(id)!.sinceMS = this.clock.nowMS - daysAgo * dayMS - (id % 17) * 3_600_000;
      return id;
    };
    const friends = Array.from({ length: 12 }, (_, index) => invite(first.id, 5 + index * 9, index > 7));
    const many = Array.from({ length: 25 }, (_, index) => invite(friends[9], 2 + index * 3, true));
    invite(friends[11], 40, true);
    for (let level = 3, above = many[24]; level <= 8; level++) above = invite(above, 60 - level * 5, true);
    for (const daysAgo of [3, 11]) invite(second.id, daysAgo, true);
  }
}
