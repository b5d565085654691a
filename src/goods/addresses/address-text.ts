import type { GoodsAddress } from '../../core/api/goods-records';
import { GoodsAddressType, GoodsType } from '../../core/enums/market';

/** The one that the player has chosen: goods go there. */
export const isDefault = ({ addressType }: GoodsAddress) => addressType === GoodsAddressType.common;

/** What the text of an address holds: a region and details for real goods, or one text for others. */
export interface AddressParts {
  c: string;
  d: string;
  v: string;
}
/** Nothing for a text that is none of ours. */
export function readAddress(text: string): AddressParts | undefined {
  try {
    const parts = JSON.parse(text) as Partial<AddressParts> | null;
    if (typeof parts !== 'object' || !parts) return undefined;
    const part = (key: keyof AddressParts) => (typeof parts[key] === 'string' ? parts[key] : '');
    return { c: part('c'), d: part('d'), v: part('v') };
  } catch {
    return undefined;
  }
}
export const isVirtual = ({ c, d, v }: AddressParts) => !c && !d && !!v;
/** As people read it; a text that is none of ours stands as it came. */
export function addressText(text: string): string {
  const parts = readAddress(text);
  return parts ? parts.v || parts.c + parts.d : text;
}

/** An address as goods pages show it, and the type of goods that it serves. */
export interface Delivery extends Pick<GoodsAddress, 'id' | 'name' | 'phone'> {
  address: string;
  type: GoodsType;
}
/** `otherwise` is the type for an address that tells none. */
export function deliveryOf({ id, name, phone, address }: GoodsAddress, otherwise: GoodsType): Delivery {
  const parts = readAddress(address);
  const type = !parts || !addressText(address) ? otherwise : isVirtual(parts) ? GoodsType.virtual : GoodsType.entity;
  return { id, name, phone, address: addressText(address), type };
}
