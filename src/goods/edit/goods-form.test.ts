/*
 * Runs checkGoods, refundOf and prepaymentQuestion on plain records, with no page or server. The
 * shared `form` and `about` pass all checks for both `offer` and `request`, so what a row changes
 * is what brings its refusal. The other tests cover a request's address, the record to be sent,
 * and the sign and wording of the prepayment.
 */
import { GoodsState, GoodsType } from '../../core/enums/market';
import { type GoodsForm, checkGoods, prepaymentQuestion, refundOf } from './goods-form';
import { newGoods } from './kinds';

/**
 * newGoods leaves the name empty, which checkGoods refuses, so both samples get one.
 */
const offer = { ...newGoods(false), name: '50元电话充值卡' };
const request = { ...newGoods(true), name: '求购50元电话卡' };
const form: GoodsForm = { desc: '微信 a', price: '10', numberOfRemain: '5' };
const delivery = { id: 7, name: '甲', phone: '13812345678', address: '二区', type: GoodsType.virtual };
const about = { userId: 1, delivery };

// Five decimals need a request, since an offer is returned before that check.
it.each<[string, typeof offer, Partial<GoodsForm>, string]>([
  ['an empty price', offer, { price: ' ' }, '价格必须为大于0的数值'],
  ['a price of nothing', offer, { price: '0' }, '价格必须为大于0的数值'],
  ['half a card', offer, { numberOfRemain: '5.5' }, '库存必须为整数'],
  ['no stock', offer, { numberOfRemain: '' }, '库存必须为整数'],
  ['101 cards', offer, { numberOfRemain: '101' }, '库存不能超过100'],
  ['101 characters', offer, { desc: '字'.repeat(101) }, '超过字数限制'],
  ['blanks for a contact', offer, { desc: '   ' }, '请完善商品信息'],
  ['no kind', newGoods(false), {}, '请完善商品信息'],
  ['what is on sale', { ...offer, state: GoodsState.default }, {}, '不能修改正已上架的商品'],
  ['somebody else’s', { ...offer, id: 3, supplierId: 2 }, {}, '商品数据核对出错'],
  ['five decimals', request, { price: '0.00001' }, '价格的小数位数不能超过4位'],
])('refuses %s', (_, item, change, fault) => expect(checkGoods(item, { ...form, ...change }, about)).toBe(fault));

it.each([undefined, { ...delivery, type: GoodsType.entity }])('a request needs an address for cards, not %o', address =>
  expect(checkGoods(request, form, { userId: 1, delivery: address })).toContain('收货地址'),
);

it('sends the record with what was typed, and without the server’s count for this player', () => {
  // The supplier equals the user id in `about`, so the ownership check passes. 1000 is allowed
  // because the limit of 100 binds offers only.
  const known = { ...request, id: 3, supplierId: 1, myNumberOfSale: 4, seller: { nickName: '甲', phone: '1' } };
  const goods = checkGoods(known, { ...form, price: ' 1.23450 ', numberOfRemain: '1000.0' }, about);
  expect(goods).toMatchObject({ id: 3, price: 1.2345, numberOfRemain: 1000, demandAddress: '7', seller: known.seller });
  expect(goods).not.toHaveProperty('myNumberOfSale');
});

// 30 was paid before: 10 × 5 costs 20 more, 10 × 1 gives 20 back, and 10.1 × 3 costs exactly 0.3,
// which plain floating point subtraction would miss.
it.each([
  [{ numberOfRemain: 5 }, -20, '支付预付款20QXT。当前贡献分：360.00'],
  [{ numberOfRemain: 1 }, 20, '退还预付款20QXT'],
  [{ numberOfRemain: 3, price: 10.1 }, -0.3, '支付预付款0.3QXT'],
])('from 10 × 3 to %o it is %s', (change, refund, words) => {
  const saved = { price: 10, num: 3, desc: '' };
  const goods = { ...request, price: 10, ...change };
  expect(refundOf(saved, goods)).toBe(refund);
  expect(prepaymentQuestion(saved, goods, '360.00').message).toContain(words);
});
