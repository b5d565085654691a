/*
 * Gives the first player a trading history by replaying two tables through `orders`, with the
 * clock set back for each step. `make` creates an order at its old time, then `enter` puts it into
 * its state half-way between then and now.
 */
import { GoodsOrderState as State } from '../../src/core/enums';
import type { Clock } from '../clock';
import type { GoodsMarket } from './goods-market';
import type { Deal } from './orders';

const hourMS = 3_600_000;
type Past = [hoursAgo: number, goods: string, partner: number, then: Partial<Deal> & { state: State }];

const bought: Past[] = [
  [5, '100元电话充值卡', 1002, { state: State.sent, express: '卡号 5520186643 密码 90317725' }],
  [
    30,
    '机械键盘 红轴 带原盒',
    1005,
    { state: State.interrupt, express: '快递单号 SF8827104655', refundInfo: '空格键卡住了，想退货' },
  ],
  [120, '10元点券交易卡', 1009, { state: State.received, express: '卡号 7719402216 密码 35580124' }],
  [190, '20元电话充值卡', 1101, { state: State.cancel, refundInfo: '暂时缺货，抱歉' }],
];
const sold: Past[] = [
  [2, '50元点券交易卡', 1009, { state: State.place }],
  [9, '50元点券交易卡', 1111, { state: State.sent, express: '卡号 6620913385 密码 11840927' }],
  [20, '求购50元电话卡', 1003, { state: State.interrupt, refundInfo: '号码填错了' }],
  [75, '10元电话充值卡', 1007, { state: State.received, express: '卡号 2281930476 密码 55209163' }],
];

/** What the first player has traded before: an order in every state. What it cost is long settled. */
export function recallOrders(market: GoodsMarket, clock: Clock, me: number) {
  const { goods, orders } = market;
  const recall = (isSeller: boolean, [hoursAgo, name, partner, { state, ...then }]: Past) => {
    const owners = [me, partner];
    // A sale can also answer the partner's request, so the item may belong to either of them. A
    // name that neither has makes `make` fail.
    const item = goods.find(item => item.name === name && owners.includes(item.supplierId))!;
    const [supplierId, buyerId] = isSeller ? [me, partner] : [partner, me];
    const { nickName, phone } = market.person(buyerId);
    const to = { contact: `${nickName}${phone}`, receivingInfo: `通信账户 ${phone}` };
    const order = clock.at(clock.nowMS - hoursAgo * hourMS, () => orders.make(item, { buyerId, supplierId }, to));
    // `enter` instead of `moveTo`, so nobody is paid. It also raises the stage, which voids the
    // deadline that `make` set. An order 30 hours old thus entered `interrupt` 15 hours ago.
    clock.at(clock.nowMS - (hoursAgo * hourMS) / 2, () => orders.enter(Object.assign(order, then), state));
  };
  for (const past of bought) recall(false, past);
  for (const past of sold) recall(true, past);
}
