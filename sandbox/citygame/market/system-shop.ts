import type { ResNum } from '../../../src/core/api/city-game-resource';
import { TransferEventCode } from '../../../src/core/enums/city-game';
import { safeMul } from '../../../src/core/util/decimals';
import { Refusal } from '../../refusal';
import { goodOf, goods } from '../goods/goods';
import type { Warehouse, Warehouses } from '../goods/warehouses';
import { checkAmount } from './market';

/** What every company needs; the shop shows it to whoever looks for nothing in particular. */
const inTheWindow = ['清水', '电力', '原木', '钢材'];

export const systemOffers = (name: string, resId?: number) =>
  goods.filter(good => {
    if (!good.systemPveSellPrice && !good.systemPvpSellPrice) return false;
    if (resId && good.id !== Number(resId)) return false;
    return name || resId ? good.name.includes(name) : inTheWindow.includes(good.name);
  });

/** The price of a whole amount; the shop trades a good only for the money that it has a price in. */
function priced({ id, num }: ResNum, money: number, prices: [diamonds?: number, coins?: number]): ResNum[] {
  checkAmount(id, num);
  const price = prices[Number(money) - 1];
  if (!price) throw new Refusal(2110, '系统商店不收购或出售该商品');
  return [{ id: Number(money), num: safeMul(price, num) }];
}

export function buyFromSystem(warehouses: Warehouses, house: Warehouse, item: ResNum, money: number) {
  const { name, systemPvpSellPrice, systemPveSellPrice } = goodOf(item.id) ?? {};
  const desc = `系统商店采购：${name}×${item.num}`;
  const code = TransferEventCode.SYSTEM_SELL;
  const price = priced(item, money, [systemPvpSellPrice, systemPveSellPrice]);
  warehouses.settle([
    { from: house, to: warehouses.system, items: price, desc, code },
    { from: warehouses.system, to: house, items: [item], desc: '系统商店采购', code },
  ]);
}

export function sellToSystem(warehouses: Warehouses, house: Warehouse, item: ResNum, money: number) {
  const { name, systemPvpBuyBackPrice, systemPveBuyBackPrice } = goodOf(item.id) ?? {};
  const code = TransferEventCode.SYSTEM_BUY_BACK;
  const price = priced(item, money, [systemPvpBuyBackPrice, systemPveBuyBackPrice]);
  warehouses.settle([
    { from: house, to: warehouses.system, items: [item], desc: '系统回收', code },
    { from: warehouses.system, to: house, items: price, desc: `系统回收：${name}×${item.num}`, code },
  ]);
}
