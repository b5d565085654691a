/*
 * Keeps the delivery addresses of all players in one list and filters it by owner on every call.
 * The address text is JSON: c and d for a place, v for a virtual account, and the two functions
 * below read it. A player who has any address has one default, which save, makeDefault and remove
 * uphold together.
 */
import type { GoodsAddress } from '../../src/core/api/goods-records';
import { GoodsAddressType } from '../../src/core/enums/market';
import { isPhone } from '../../src/core/util/texts';
import { Refusal } from '../refusal';

/** Where players want their goods. The first one becomes the default, or a newcomer could buy nothing. */
export class Addresses {
  private list: GoodsAddress[] = [];
  private count = 0;

  of(uId: number): GoodsAddress[] {
    // The array is new but the addresses in it are the stored ones, so changing one changes the
    // book.
    return this.list.filter(address => address.uId === uId);
  }
  defaultOf(uId: number) {
    return this.of(uId).find(({ addressType }) => addressType === GoodsAddressType.common);
  }
  /**
   * Looks only among the player's own, so another player's id is refused like an unknown one.
   */
  one(uId: number, id: unknown): GoodsAddress {
    const address = this.of(uId).find(address => address.id === Number(id));
    if (!address) throw new Refusal(2201, '没有这个收货地址');
    return address;
  }
  save(uId: number, { id, name, phone, address }: Pick<GoodsAddress, 'name' | 'phone' | 'address'> & { id?: number }) {
    if (!name.trim() || !isPhone(phone) || !displayText(address)) throw new Refusal(2202, '收货信息不完整');
    // Changes the stored address in place; its id, owner and default mark stay.
    if (id != null) return Object.assign(this.one(uId, id), { name, phone, address });
    const addressType = this.defaultOf(uId) ? GoodsAddressType.failed : GoodsAddressType.common;
    // Counts on separately from the list, so the id of a removed address isn't given again.
    const made = { id: 501 + this.count++, uId, name, phone, address, addressType };
    this.list.push(made);
    return made;
  }
  makeDefault(uId: number, id: number) {
    const chosen = this.one(uId, id);
    for (const address of this.of(uId))
      address.addressType = address === chosen ? GoodsAddressType.common : GoodsAddressType.failed;
  }
  /** When the default goes, the one added first takes its place. */
  remove(uId: number, id: number) {
    const gone = this.one(uId, id);
    this.list = this.list.filter(address => address !== gone);
    const [next] = this.of(uId);
    if (next && !this.defaultOf(uId)) next.addressType = GoodsAddressType.common;
  }
}

/** An address as a person reads it; empty for a text that holds none. */
export function displayText(address: string): string {
  // A virtual account wins over a place. {"c":"City ","d":"Street 1"} reads "City Street 1".
  const { c = '', d = '', v = '' } = partsOf(address);
  return (v || c + d).trim();
}
export const isForVirtual = (address: string) => !!partsOf(address).v;

function partsOf(address: string): { c?: string; d?: string; v?: string } {
  try {
    // The text "null" is valid JSON, so it needs this fallback; broken JSON ends in the catch.
    return JSON.parse(address) ?? {};
  } catch {
    return {};
  }
}
