/*
 * Trades in a marketplace as buyer, seller, requester and guest, with sandbox residents on the
 * other side of the deals. Orders move on only when the test passes time on the world's clock, so
 * each `clock.pass` has to come after the step it is meant to follow and before the page is asked
 * for the result. The page supplies the messages and order lists, the world the balances, goods
 * and ledger entries. The small helpers at the top find their way among pages that lie on top of
 * each other.
 */
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { silentSeller } from '../sandbox/goods/resident-traders';
import { TokenType, TransferEventCode } from '../src/core/enums';
import { companiesOf } from './companies';
import { type Phone, usePhones } from './phone';
import { toPlatform } from './platform';
import { shareLink } from './share-link';
import { pay } from './sign-in';
import { hold } from './slow-answers';

const openPhone = usePhones();

/** The market lies behind an icon of the mining tab. */
async function toMarket(phone: Phone) {
  const { page } = phone;
  await toPlatform(phone, '挖矿');
  await page.getByRole('button', { name: '星港商城' }).tap();
  await page.locator('goods-list goods-item').first().waitFor();
}
/**
 * Fills the fields strictly one after another, since each step waits for the promise of the one
 * before. `last()` picks the form on top when an older one with the same labels lies below.
 */
const fill = (page: Page, fields: Record<string, string>) =>
  Object.entries(fields).reduce(
    (last, [label, text]) => last.then(() => page.getByLabel(label).last().fill(text)),
    Promise.resolve(),
  );
/**
 * Needs the page's selector because pages underneath keep their own 返回 button.
 */
const back = (page: Page, selector: string) => page.locator(selector).getByRole('button', { name: '返回' }).tap();
async function choose(page: Page, entry: string) {
  await page.getByRole('button', { name: '菜单' }).tap();
  await page.getByRole('button', { name: entry }).tap();
}
/** In the form: lists under it say "上架中", too. */
const inForm = (page: Page, name: string) => page.locator('goods-detail-edit .foot').getByText(name, { exact: true });
/**
 * The same text can stand in several orders; the first in the list is taken.
 */
const order = (page: Page, text: string) => page.locator('goods-order-item', { hasText: text }).first();

it('buys a card once, whatever the fingers do: address, contact, code and receipt', async () => {
  const phone = await openPhone();
  const { page, sandbox, signIn, errors } = phone;
  const { button, ok } = companiesOf(phone);
  const { accounts, clock, market, wallets } = sandbox.world;
  const [me] = accounts.all;
  const home = '{"c":"北京市东城区","d":"长灯胡同22号"}'; // no place for cards: the new address is chosen by itself
  market.addresses.save(me.id, { name: me.nickName, phone: me.phone, address: home });
  await signIn(me.phone);
  await toMarket(phone);
  await page.getByLabel('商品名称').fill('50元电话');
  await page.getByLabel('商品名称').press('Enter');
  // The list is filtered with a delay. Once the 100元 card has gone, the items left are those of
  // the search, and the seller's first one can be picked.
  await page.locator('goods-list').getByText('100元电话充值卡').first().waitFor({ state: 'detached' });
  await page.locator('goods-item', { hasText: '秦越' }).first().tap();
  await page.getByText('购买商品后，才可以查看卖家联系方式').waitFor();
  await page.getByRole('button', { name: '收货信息' }).tap();
  await button('新建收货地址').tap();
  await fill(page, { 收货人: '沈知意', 手机号码: me.phone, 收货信息: '通信账户 8806' });
  await button('添加收货信息').dblclick();
  await page.locator('.place').getByText('通信账户 8806').waitFor();
  // The address saved beforehand plus the new one; a double tap that saved twice would make three.
  expect(await page.locator('.place').count()).toBe(2);
  await back(page, 'goods-address-list');
  await page.getByText('送至').waitFor();

  // Read before the purchase, which is tapped twice at two places: opening it and confirming it.
  const before = wallets.balance(me.id, TokenType.QXT);
  await page.locator('goods-detail .foot .btn').dblclick();
  await page.getByText('请确认收货信息').waitFor();
  await ok();
  await button('确认购买').dblclick();
  await pay(page, me.payPassword!);
  await page.getByText('购买成功').waitFor();
  await button('留在本页').tap();
  await page.getByText('微信 xg1009').waitFor();
  // A single price of 61 QXT has gone; a second purchase would take 122.
  expect(wallets.balance(me.id, TokenType.QXT)).toBe(before - 61);

  clock.pass(20_000); // the seller ships
  await back(page, 'goods-detail');
  await choose(page, '待处理订单');
  const mine = order(page, '通信账户 8806');
  await mine.getByText(/卡号 \d+ 密码 \d+/).waitFor();
  // The card's code must stay selectable so that the player can copy it.
  expect(await mine.getByText(/卡号 \d+/).evaluate(code => getComputedStyle(code).userSelect)).toBe('text');
  await mine.getByRole('button', { name: '确认收货' }).tap();
  await ok();
  await page.getByText('更新订单信息成功').waitFor();
  await ok();
  // A confirmed order leaves the pending list and has to turn up among the finished ones.
  await mine.waitFor({ state: 'detached' });
  await back(page, 'goods-order-deal');
  await choose(page, '已完成订单');
  await order(page, '通信账户 8806').getByText('已收货').waitFor();
  expect(errors).toEqual([]);
});

it('keeps the address that was chosen last, whatever older answer comes after it', async () => {
  const phone = await openPhone();
  const { page, sandbox, signIn } = phone;
  const { accounts, market } = sandbox.world;
  const [me] = accounts.all;
  // Saves two addresses that differ only in their last digit, so the rows can be told apart by
  // 8806 and 8807.
  for (const account of ['8806', '8807'])
    market.addresses.save(me.id, { name: me.nickName, phone: me.phone, address: `{"v":"通信账户 ${account}"}` });
  await signIn(me.phone);
  await toMarket(phone);
  await page.locator('goods-item', { hasText: '秦越' }).first().tap();
  await page.getByRole('button', { name: '收货信息' }).tap();
  const second = page.locator('.place', { hasText: '8807' });
  await second.waitFor();

  // Sets up a race: the list is requested, its answer is held back, and the other address is
  // chosen meanwhile. The hold must be in place before the step that causes the request.
  const { asked, answer } = await hold(page, 'market.getGoodsAddressByUid', { early: true, once: true });
  await second.getByRole('button', { name: '编辑' }).tap();
  await back(page, 'goods-address-edit'); // the list is read anew, on a slow network
  // The request has to be out before the radio is tapped; otherwise its answer would not be older
  // than the choice.
  await asked;
  await second.getByRole('radio').tap();
  await page.getByText('设置地址成功').waitFor();
  // Starts listening before the answer is released, or the response could pass unnoticed and the
  // wait would never end.
  const late = page.waitForResponse(
    response => response.request().postData()?.includes('getGoodsAddressByUid') ?? false,
  );
  answer();
  await late;
  await page.waitForTimeout(200); // it has been taken up
  expect(await second.getByRole('radio').getAttribute('aria-checked')).toBe('true');
});

it('sells to a resident, and pays for a request exactly what it asks for', async () => {
  const phone = await openPhone();
  const { page, sandbox, signIn, errors } = phone;
  const { button, ok } = companiesOf(phone);
  const { accounts, clock, market, vip, wallets } = sandbox.world;
  const [me] = accounts.all;
  // A function rather than a value, because the balance is compared after several steps and polled
  // once.
  const held = () => wallets.balance(me.id, TokenType.QXT);
  vip.buy(me.id, 2, me); // requests are for gold members
  const address = '{"v":"通信账户 8806"}';
  market.addresses.save(me.id, { name: me.nickName, phone: me.phone, address });
  await signIn(me.phone);
  await toMarket(phone);

  await button('发布商品').tap();
  await button('请选择您发布商品类型').tap();
  await button('20元 电话充值卡').tap();
  // One piece at 40 QXT, so a single buyer sells it out.
  await fill(page, { 商品详情: '微信 zhiyi', 单价: '40', 库存: '1' });
  await button('添加商品').dblclick();
  await page.getByText('保存成功').waitFor();
  await ok();
  await page.locator('goods-list-mine goods-item', { hasText: '20元电话充值卡' }).tap();
  await inForm(page, '上架').tap();
  await ok();
  await inForm(page, '下架').waitFor();
  // Exactly one offer of this player at this price may exist, although the button that adds it was
  // tapped twice.
  expect(market.goods.filter(({ supplierId, price }) => supplierId === me.id && price === 40)).toHaveLength(1);
  clock.pass(30_000); // a resident buys it
  // Goes back through three pages: the form of the offer, the player's own list, and the form for
  // new goods beneath it. That is why `goods-detail-edit` is left twice.
  for (const page_ of ['goods-detail-edit', 'goods-list-mine']) await back(page, page_);
  await back(page, 'goods-detail-edit');
  await choose(page, '待处理订单');
  await button('我的卖出').tap();
  await order(page, '20元电话充值卡').getByRole('button', { name: '确认发货' }).tap();
  await page.getByLabel('发货/退款信息').fill('卡号 1234 密码 5678');
  // The base for all amounts that follow, read before the goods are shipped.
  const before = held();
  await page.getByRole('dialog').getByRole('button', { name: '确定' }).dblclick();
  await page.getByText('更新订单信息成功').waitFor();
  await ok();
  clock.pass(30_000); // he confirms
  await back(page, 'goods-order-deal');
  // Of the price of 40 QXT the seller receives 38.8, so 1.2 is kept back, once despite the double
  // tap on shipping. The comparison is approximate because fractions are not exact in floating
  // point.
  await expect.poll(held).toBeCloseTo(before + 38.8, 6);

  await button('C2C求购').tap();
  await button('发布求购信息').tap();
  await button('请选择您发布商品类型').tap();
  await button('求购10元 点券').tap();
  await fill(page, { 商品详情: '微信 zhiyi', 单价: '2.5', 求购量: '4' });
  await button('添加商品').tap();
  await page.getByText('支付预付款10QXT').waitFor();
  await ok();
  await page.getByText('保存成功').waitFor();
  // The request for 4 pieces at 2.5 is paid in advance: 38.8 - 10 = 28.8 above the base.
  expect(held()).toBeCloseTo(before + 28.8, 6);
  await ok();
  await page.locator('goods-list-mine goods-item', { hasText: '求购10元点券' }).tap();
  await button('保存信息').waitFor(); // the form of new goods lies under this one
  // Lowering the amount from 4 to 1 returns the advance for three pieces, 3 × 2.5 = 7.5, which
  // brings the balance to 28.8 + 7.5 = 36.3 above the base.
  await page.getByLabel('求购量').last().fill('1');
  await button('保存信息').tap();
  await page.getByText('退还预付款7.5QXT').waitFor();
  await ok();
  await page.getByText('保存商品信息成功').waitFor();
  await ok();
  expect(held()).toBeCloseTo(before + 36.3, 6);
  // The request is put up only after its amount was lowered, so a resident fulfils the one
  // remaining piece.
  await inForm(page, '上架').tap();
  await ok();
  await inForm(page, '下架').waitFor();
  clock.pass(60_000); // a resident sells and ships
  await button('关闭').last().tap();
  await page.getByRole('button', { name: '星港商城' }).tap();
  await choose(page, '待处理订单');
  await order(page, '求购10元点券')
    .getByText(/卡号 \d+/)
    .waitFor();
  expect(errors).toEqual([]);
});

it('leads a guest from a shared offer to his purchase, and his money back when the seller never answers', async () => {
  const { page, sandbox, signIn, errors } = await openPhone();
  const { accounts, clock, market, wallets } = sandbox.world;
  const [me] = accounts.all;
  market.addresses.save(me.id, { name: me.nickName, phone: me.phone, address: '{"v":"通信账户 8806"}' });
  // Picks an offer of the seller who does not respond, since the refund has to come about by time
  // alone.
  const { id: itemId, price } = market.goods.find(({ supplierId }) => supplierId === silentSeller)!;
  await page.goto(sandbox.url + shareLink({ n: 'goods-detail', p: { itemId } }));
  const buy = page.locator('goods-detail .foot .btn');
  // The guest's tap leads to the sign-in; afterwards he must be back at the same offer, now with
  // his address, and can tap again.
  await buy.tap();
  await page.getByRole('heading', { name: '登录' }).waitFor();
  await signIn(me.phone);
  await page.getByText('通信账户 8806').waitFor();
  const held = () => wallets.balance(me.id, TokenType.QXT);
  const before = held();
  await buy.tap();
  await page.getByRole('button', { name: '确认', exact: true }).tap();
  await page.getByRole('button', { name: '确认购买' }).tap();
  await pay(page, me.payPassword!);
  await page.getByRole('button', { name: '去查看' }).tap();
  await order(page, '通信账户 8806').getByRole('button', { name: '申请退款' }).tap();
  await page.getByLabel('发货/退款信息').fill('买错了');
  await page.getByRole('dialog').getByRole('button', { name: '确定' }).tap();
  await order(page, '买错了').getByText('退款中').waitFor();
  // Asking for a refund does not return the money at once: the price is still missing here.
  expect(held()).toBeCloseTo(before - price, 6);
  // Lets 48 hours pass, after which the unanswered request ends as a cancelled order.
  clock.pass(48 * 3_600_000);
  await page.getByRole('button', { name: '确定' }).tap();
  await back(page, 'goods-order-deal');
  await back(page, 'goods-detail');
  await choose(page, '已完成订单');
  await order(page, '买错了').getByText('已取消').waitFor();
  const { C2C_REFUND_AMOUNT: event } = TransferEventCode;
  // Only the kind of entry and its amount are compared; the full price comes back, and other
  // fields of the entry may hold anything.
  expect(wallets.ledger(me.id, TokenType.QXT)).toContainEqual(expect.objectContaining({ event, value: price }));
  expect(errors).toEqual([]);
});
