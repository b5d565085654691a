/*
 * Keeps the red packets of a world and moves their money between wallets. create checks the
 * amount, splits it into random parts, charges the sender and sets timers for residents and
 * expiry. open and the residents' timers both draw through take, so a part can go out just once.
 * After a day expire closes the packet and pays back what is left. All of it runs without waiting,
 * so no two openings can get in each other's way.
 */
import { randomUUID } from 'node:crypto';
import type { HongbaoRecord } from '../../src/core/api/wallet';
import { GrabHongbaoState, TokenType, TransferEventCode as Event } from '../../src/core/enums';
import { decimal, safeAdd } from '../../src/core/util/decimals';
import { decimalDigit } from '../../src/core/util/numbers';
import { isPhone } from '../../src/core/util/texts';
import type { Accounts } from '../accounts/accounts';
import type { Clock } from '../clock';
import type { Wallets } from '../platform/wallet/wallets';
import { Refusal } from '../refusal';
import type { Family } from './family';

const rule = (
  tokenType: TokenType,
  minValue: number,
  maxValue: number,
  maxDecimal: number,
  maxFeedbackValue: number,
) => ({
  ...{ tokenType, minValue, maxValue, maxDecimal, maxFeedbackValue },
  minSize: 1,
  maxSize: 100,
});
/** In which tokens packets can be sent. The common configuration tells the app. */
export const packetRules = [
  rule(TokenType.CNY, 1, 200, 2, 2),
  rule(TokenType.QXT, 1, 5000, 2, 10),
  rule(TokenType.QXS, 50, 20_000, 0, 500),
];

/**
 * remainSize is left out because it follows from parts; recordOf in the packet methods works it
 * out.
 */
export interface Packet extends Omit<HongbaoRecord, 'remainSize'> {
  ownerId: number;
  /** What is left in it. */
  parts: number[];
  /** By whom it was opened. */
  openedBy: string[];
}
const lifeMS = 24 * 3_600_000;
/**
 * How long after sending each resident tries to take a part; create decides how many of them come.
 */
const residentsComeMS = [8000, 20_000, 45_000];

/** Red packets: paid at once, taken part by part, and what nobody took returns after a day. */
export class Packets {
  /**
   * Packets stay here after they expire: ids are the length plus one, so removing one would give
   * an id out twice.
   */
  private readonly list: Packet[] = [];
  constructor(
    private readonly clock: Clock,
    private readonly books: { accounts: Accounts; family: Family; wallets: Wallets },
  ) {}

  of(ownerId: number): Packet[] {
    // filter makes a new array, so reverse puts the newest first without touching the list.
    return this.list.filter(packet => packet.ownerId === ownerId).reverse();
  }
  create(ownerId: number, tokenType: TokenType, totalValue: number, totalSize: number, message: string): Packet {
    const limits = packetRules.find(rule => rule.tokenType === tokenType);
    const within = (value: number, min: number, max: number) => value >= min && value <= max;
    if (
      !limits ||
      !within(totalValue, limits.minValue, limits.maxValue) ||
      decimalDigit(totalValue) > limits.maxDecimal
    )
      throw new Refusal(1001, '红包金额不正确');
    if (!Number.isInteger(totalSize) || !within(totalSize, limits.minSize, limits.maxSize))
      throw new Refusal(1001, '红包个数不正确');
    // Splitting can still refuse, so it comes before the payment. The packet is listed and its
    // timers are set after the payment, so if that throws, no packet exists.
    const parts = split(totalValue, totalSize, limits.maxDecimal);
    const desc = `${totalSize}个红包`;
    this.books.wallets.change(ownerId, tokenType, -totalValue, { event: Event.CRAETE_HONGBAO, desc });
    const packet: Packet = {
      ...{ id: this.list.length + 1, code: randomUUID().slice(0, 8), ownerId, tokenType, totalValue, totalSize },
      ...{ parts, openedBy: [], message, createTimeMS: this.clock.nowMS, valid: true },
    };
    this.list.push(packet);
    // Of 5 parts residents take two, since 2 and 4 are below 5 but 6 is not; with one or two parts
    // none comes, from 7 on all three do.
    this.clock.after(lifeMS, () => this.expire(packet));
    // some residents see it, too, but leave the larger half for friends
    for (const [index, ms] of residentsComeMS.entries())
      if ((index + 1) * 2 < totalSize) this.clock.after(ms, () => this.take(packet, `resident ${index}`));
    return packet;
  }
  /** Who has the link takes a part; somebody new becomes the sender's friend. */
  open(id: number, code: string, phone: string): { state: GrabHongbaoState; value?: number; tokenType?: TokenType } {
    const packet = this.list.find(packet => packet.id === id);
    if (!packet) return { state: GrabHongbaoState.NotExist };
    if (packet.code !== code) return { state: GrabHongbaoState.WrongCode };
    if (!isPhone(phone)) return { state: GrabHongbaoState.Unauth };
    // Comes before the check for expiry, so somebody who had his part is still told so the day
    // after.
    if (packet.openedBy.includes(phone)) return { state: GrabHongbaoState.Grabed };
    if (!packet.valid) return { state: GrabHongbaoState.Invalid };
    const value = this.take(packet, phone);
    // An emptied packet stays valid until its day is over; until then latecomers hear that nothing
    // is left, afterwards that it is invalid.
    if (value === undefined) return { state: GrabHongbaoState.Nomore };
    const { accounts, family, wallets } = this.books;
    const known = accounts.byPhone(phone);
    const player = known ?? accounts.register(phone);
    // Binds new accounts only; a player who was known before does not become a friend by opening a
    // packet.
    if (!known) family.tryToBind(player.id, family.codeOf(packet.ownerId));
    wallets.change(player.id, packet.tokenType, value, { event: Event.GRAB_HONGBAO, desc: packet.message });
    return { state: GrabHongbaoState.Success, value, tokenType: packet.tokenType };
  }
  private take(packet: Packet, who: string): number | undefined {
    // An expired packet gives nothing, even if parts remain in the array, as they have gone back
    // to the sender.
    const value = packet.valid ? packet.parts.pop() : undefined;
    if (value !== undefined) packet.openedBy.push(who);
    return value;
  }
  private expire(packet: Packet) {
    packet.valid = false;
    const rest = packet.parts.reduce(safeAdd, 0);
    const reason = { event: Event.RECOVERY_OVERDUE_HONGBAO, desc: '红包未领取的部分' };
    // The parts are not cleared, so the record still shows how many nobody took. If all were
    // taken, the ledger gets no entry.
    if (rest) this.books.wallets.change(packet.ownerId, packet.tokenType, rest, reason);
  }
}

/** Parts of different size, each at least the smallest unit. */
function split(total: number, size: number, decimals: number): number[] {
  const unit = 10 ** -decimals;
  // Counts in whole smallest units, so that no rounding error creeps in: 20 with two decimals are
  // 2000 units.
  let left = Math.round(decimal(total).shiftedBy(decimals).toNumber());
  // Each part needs at least one unit: 50 QXS, which have no decimals, cannot be split into 60
  // parts.
  if (left < size) throw new Refusal(1001, '红包金额太小，不够分');
  return Array.from({ length: size }, (_, index) => {
    const others = size - index - 1;
    // At most twice the average, and one unit must remain for each part to come. For 2000 units in
    // 5 parts that is the smaller of 1996 and 800, so the first part gets 1 to 799.
    const most = others ? Math.min(left - others, Math.floor((left / (others + 1)) * 2)) : left;
    // The last part takes whatever is left, so the parts add up to the total exactly.
    const part = others ? Math.max(1, Math.floor(Math.random() * most)) : left;
    left -= part;
    return Number((part * unit).toFixed(decimals));
  });
}
