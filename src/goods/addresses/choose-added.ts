import { api } from '../../core/api';
import type { GoodsType } from '../../core/enums/market';
import { answerOf } from '../../core/rpc/answer-of';
import { deliveryOf, isDefault } from './address-text';

/**
 * Who adds an address for goods that can't go to the chosen one wants them at the new one: it becomes the chosen one.
 * `type` is that of the goods from whose page he came, if any.
 */
export async function chooseAdded(uId: number, address: string, type?: GoodsType): Promise<void> {
  if (!type) return;
  const { list = [] } = await answerOf(api.market.getGoodsAddressByUid({ uId }));
  const fitting = list.filter(record => deliveryOf(record, type).type === type);
  const added = fitting.find(record => record.address === address);
  if (added && !fitting.some(isDefault)) await answerOf(api.market.setDefaultGoodsAddres({ id: added.id, uId }));
}
