/*
 * Answers the app's market calls: turns the parameters into arguments for `world.market`, its
 * orders and its addresses, and the results into what the app reads. Lists are filtered first and
 * cut by `slice` last, so an offset counts within the matches. Searches yield ids, whose goods
 * `goodsByIds` then delivers. Orders go out through `shown`, and methods that have nothing to
 * report answer `{}`.
 */
import type { GoodsItem, GoodsOrder } from '../../src/core/api/goods-records';
import type { OrderBy, Slice } from '../../src/core/api/list-query';
import { GoodsC2CSubType, GoodsState } from '../../src/core/enums';
import { needPayPassword } from '../accounts/proofs';
import type { Call, Methods } from '../contract';
import { slice } from '../list-query';
import { isRequest } from './goods-market';
import { platformSeller } from './offers';
import { type Deal, isOpen } from './orders';

type SortKey = 'price' | 'numberOfRemain' | 'numberOfSale';
interface Query extends Slice {
  searchKey?: string;
  orderBy?: OrderBy<SortKey>;
}

function idsOf(goods: GoodsItem[], { searchKey = '', orderBy: [key, way] = ['numberOfSale', 'DESC'], ...part }: Query) {
  const found = goods.filter(({ name, state }) => state === GoodsState.default && name.includes(searchKey.trim()));
  // Equal values fall back to the id, rising in both directions, so that neighbouring pages
  // neither repeat nor skip goods. By default 804 sold comes before 733. `filter` made a new
  // array, so sorting in place leaves the market's own order as it was.
  const sorted = found.sort((a, b) => (a[key] - b[key]) * (way === 'ASC' ? 1 : -1) || a.id - b.id);
  return { ids: slice(sorted, part).map(({ id }) => id) };
}
/** What the other side may know of an order; the platform has no name. */
const shown = ({ buyerId: _, goodsId: __, stage: ___, ...order }: Deal, { world: { market } }: Call): GoodsOrder => ({
  ...order,
  seller: order.supplierId === platformSeller ? undefined : market.person(order.supplierId),
});
const ordersOf = (as: 'buyer' | 'seller', open: boolean, part: Slice, call: Call) => {
  const his = call.world.market.orders.of(call.session.me.id, as).filter(order => isOpen(order) === open);
  return { orders: slice(his, part).map(order => shown(order, call)) };
};

/** What players trade with each other. Who acts is always the signed-in player, whatever the call says. */
export const goodsMethods: Methods<'market'> = {
  goodsIds: (query, { world }) =>
    idsOf(
      world.market.goods.filter(({ subType }) => subType === GoodsC2CSubType.default),
      query,
    ),
  getDemandGoodsIds: (query, { world }) => idsOf(world.market.goods.filter(isRequest), query),
  goodsByIds({ ids, showHide }, { world: { market }, session }) {
    // Hidden goods show up only for their owner, and only if he asks with `showHide`.
    const isVisible = ({ state, supplierId }: GoodsItem) =>
      state === GoodsState.default || (showHide && supplierId === session.player?.id);
    // Ids sent as text match too, thanks to `Number`. The goods come in the market's order, not in
    // that of `ids`, and an unknown id is left out without an error.
    const found = market.goods.filter(goods => ids.map(Number).includes(goods.id) && isVisible(goods));
    return { goods: found.map(goods => market.view(goods, session.player?.id)) };
  },
  getMyGoods({ searchKey = '', ...part }, { world: { market }, session }) {
    const own = market.goods.filter(
      goods => goods.supplierId === session.me.id && goods.name.includes(searchKey.trim()),
    );
    // `reverse` turns the filtered copy, which puts the goods added last in front.
    return { goods: slice(own.reverse(), part).map(goods => market.view(goods, session.me.id)) };
  },
  userSaveGoods({ goods }, { world, session }) {
    world.market.save(session.me.id, goods, GoodsC2CSubType.default);
    return {};
  },
  userSaveDemandGoods({ goods }, { world, session }) {
    world.market.save(session.me.id, goods, GoodsC2CSubType.demand);
    return {};
  },
  putawayMyGoods({ id, type }, { world, session }) {
    // Whatever isn't `up` counts as taking the goods down.
    world.market.putaway(session.me.id, id, type === 'up');
    return {};
  },

  buyGoods({ goodsId, contact, receivingInfo }, call) {
    const { market } = call.world;
    const { me } = call.session;
    // Whether the goods can be traded is settled before the password is checked, and both come
    // before `buy`, so a refusal at either point leaves no order behind.
    const goods = market.tradable(me.id, goodsId, false);
    needPayPassword(me, call);
    return { order: shown(market.buy(me.id, goods, { contact, receivingInfo }), call) };
  },
  sellGoods({ goodsId }, { world: { market }, session }) {
    market.sell(session.me.id, market.tradable(session.me.id, goodsId, true));
    return {};
  },
  getCanDealOrer: (_, { world, session }) => ({ len: world.market.orders.waitingFor(session.me.id).length }),
  myUnfinishedOrders: ({ sold, ...part }, call) => ordersOf(sold ? 'seller' : 'buyer', true, part, call),
  myCompleteGoodsOrders: (part, call) => ordersOf('buyer', false, part, call),
  mySoldGoodsOrders: (part, call) => ordersOf('seller', false, part, call),
  userUpdateGoodsOrder({ orderId, state, isRefund, message }, { world, session }) {
    // `state` is what the player saw, not what he wants; if the order has moved on meanwhile, the
    // step is refused.
    world.market.orders.step(session.me.id, orderId, { seen: state, isRefund, message });
    return {};
  },

  // Without an `id` he gets his whole list. A `uId` in the call is not read, so a foreign one
  // changes nothing.
  getGoodsAddressByUid: ({ id }, { world: { market }, session }) => ({
    list: market.addresses.of(session.me.id).filter(address => id == null || address.id === Number(id)),
  }),
  getDefaultUserGoodsAddress(_, { world, session }) {
    const address = world.market.addresses.defaultOf(session.me.id);
    return { list: address ? [address] : [] };
  },
  saveGoodsAddress(address, { world, session }) {
    world.market.addresses.save(session.me.id, address);
    return {};
  },
  setDefaultGoodsAddres({ id }, { world, session }) {
    world.market.addresses.makeDefault(session.me.id, id);
    return {};
  },
  abortGoodsAddres({ id }, { world, session }) {
    world.market.addresses.remove(session.me.id, id);
    return {};
  },
};
