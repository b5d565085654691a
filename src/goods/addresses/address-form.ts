import type { GoodsAddress } from '../../core/api/goods-records';
import { GoodsType } from '../../core/enums/market';
import { isPhone, plainPhone } from '../../core/util/texts';
import { isVirtual, readAddress } from './address-text';

export interface AddressForm {
  nameInfo: string;
  phoneInfo: string;
  realVirtual: 'real' | 'virtual';
  /** For real goods: the region, and the street in it. */
  cityInf: string;
  addressInfo: string;
  /** For others. */
  addressTextareaV: string;
}
const maxLength = 100;

/** What the form begins with: an address as it stands, or an empty one for a type of goods. */
export function formOf(address?: GoodsAddress, type?: GoodsType): AddressForm {
  if (!address)
    return {
      ...{ nameInfo: '', phoneInfo: '', realVirtual: type === GoodsType.virtual ? 'virtual' : 'real' },
      ...{ cityInf: '', addressInfo: '', addressTextareaV: '' },
    };
  const { name = '', phone = '', address: text = '' }: Partial<GoodsAddress> = address;
  const parts = readAddress(text) ?? { c: '', d: text, v: '' };
  return {
    ...{ nameInfo: name, phoneInfo: phone, realVirtual: isVirtual(parts) ? 'virtual' : 'real' },
    ...{ cityInf: parts.c, addressInfo: parts.d, addressTextareaV: parts.v },
  };
}

/** What keeps a form from being saved; nothing when it is complete. Blanks count for no one who delivers. */
export function checkAddressInfo(form: AddressForm): string | undefined {
  const isReal = form.realVirtual === 'real';
  const text = isReal ? form.addressInfo : form.addressTextareaV;
  const incomplete = '请完整输入收货信息';
  if (!form.nameInfo.trim() || !form.phoneInfo.trim()) return incomplete;
  if (!isPhone(phoneOf(form))) return '无效的手机号码';
  if (!text.trim() || (isReal && !form.cityInf)) return incomplete;
  return text.length > maxLength ? '输入的详细内容超出限制' : undefined;
}

export const phoneOf = ({ phoneInfo }: AddressForm) => plainPhone(phoneInfo);
/** As the server keeps it. */
export const addressOf = ({ realVirtual, cityInf, addressInfo, addressTextareaV }: AddressForm): string =>
  JSON.stringify(realVirtual === 'real' ? { c: cityInf, d: addressInfo.trim() } : { v: addressTextareaV.trim() });

/** The steps that say something: a city that is its own province stands there twice, or as "市辖区". */
export const regionSteps = (names: string[]): string[] =>
  names.filter((name, i) => name && name !== '市辖区' && name !== names[i - 1]);
