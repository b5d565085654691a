/*
 * Tests `GoodsTrade` from `checkAddress` on, with server calls and dialogs mocked. Where alerts
 * are collected in `asked`, a test plays the player by calling a button's handler, and the mocked
 * payment dialog calls its callback at once. The cases are a price that changes meanwhile, a
 * request that somebody published, and a purchase still under way.
 */
import { api } from '../../core/api';
import type { GoodsItem } from '../../core/api/goods-records';
import { GoodsC2CSubType, GoodsState, GoodsType } from '../../core/enums/market';
import { TokenType } from '../../core/enums/token-type';
import type { AlertButton, AlertRecord } from '../../framework/box/alert-box.component';
import { pageHelp } from '../../framework/page-help';
import { DeliveryChoice } from '../addresses/delivery-choice';
import { GoodsTrade } from './goods-trade';

/**
 * Supplier 2 isn't user 1, and the type is that of the address in `openPage`, so `check` gets past
 * both conditions.
 */
const goods: GoodsItem = {
  ...{ id: 5, name: '50元电话充值卡', desc: '微信 a', type: GoodsType.virtual, subType: GoodsC2CSubType.default },
  ...{ state: GoodsState.default, price: 61, priceType: TokenType.QXT, numberOfRemain: 3, numberOfSale: 0 },
  ...{ maxNumberOfUserBuy: 9999, backImg: '', detailBackImgs: '', supplierId: 2 },
};
function openPage() {
  const delivery = new DeliveryChoice(GoodsType.virtual);
  // Set directly, so `deliveryFor` finds an address and reads no default.
  delivery.chosen = { id: 1, name: '沈知意', phone: '13812345678', address: '二区', type: GoodsType.virtual };
  return new GoodsTrade(delivery);
}

it('takes no price that the seller has changed while the buyer was deciding', async () => {
  vi.spyOn(pageHelp, 'userInfoOrToLoginPage').mockResolvedValue({ id: 1, phone: '13812345678' });
  // Stands for the server's record. Each answer is a copy of it, so a later change here reaches
  // `item` only through another call.
  const now = { ...goods };
  vi.spyOn(api.market, 'goodsByIds').mockImplementation(() => Promise.resolve({ result: { goods: [{ ...now }] } }));
  const asked: AlertRecord[] = [];
  vi.spyOn(pageHelp, 'alert').mockImplementation(alert => void asked.push(alert));
  vi.spyOn(pageHelp, 'modalPayConfirm').mockImplementation(({ callback }) => {
    // The price changes after the first check saw 61 and before `buy` asks again, which is the gap
    // that `asSeen` covers.
    now.price = 100;
    void callback('');
  });
  const buy = vi.spyOn(api.market, 'buyGoods').mockResolvedValue({ result: {} });
  const item = { ...goods };
  await openPage().checkAddress(item);
  // Button 0 is the plain text for cancelling; button 1 confirms.
  (asked[0].buttons![1] as AlertButton).handler!(undefined);
  await vi.waitFor(() => expect(asked.at(-1)!.title).toContain('价格已由61变为100'));
  // Waited for because `tellFailure` starts the refresh without awaiting it.
  await vi.waitFor(() => expect(item.price).toBe(100));
  expect(buy).not.toHaveBeenCalled();
});

it('asks about what somebody looks for as the market’s list does', async () => {
  vi.spyOn(pageHelp, 'userInfoOrToLoginPage').mockResolvedValue({ id: 1, phone: '13812345678' });
  const wanted = { ...goods, subType: GoodsC2CSubType.demand };
  // Finds the request only when `sell` is set; without it `check` would report the goods as gone
  // and ask nothing.
  vi.spyOn(api.market, 'goodsByIds').mockImplementation(({ sell }) =>
    Promise.resolve({ result: { goods: sell ? [{ ...wanted }] : [] } }),
  );
  const alert = vi.spyOn(pageHelp, 'alert').mockReturnValue();
  await openPage().checkAddress({ ...wanted });
  expect(alert.mock.lastCall?.[0].title).toBe('出售提示');
});

it('lets nobody pay again who left his purchase under way and came back', async () => {
  vi.spyOn(pageHelp, 'userInfoOrToLoginPage').mockResolvedValue({ id: 1, phone: '13812345678' });
  vi.spyOn(api.market, 'goodsByIds').mockResolvedValue({ result: { goods: [{ ...goods }] } });
  const asked: AlertRecord[] = [];
  vi.spyOn(pageHelp, 'alert').mockImplementation(alert => void asked.push(alert));
  vi.spyOn(pageHelp, 'modalPayConfirm').mockImplementation(({ callback }) => void callback(''));
  // Replaced by the promise's resolver below, so the purchase stays under way until the test
  // answers it.
  let answer: (reply: { result: object }) => void = () => undefined;
  const buy = vi.spyOn(api.market, 'buyGoods').mockReturnValue(new Promise(done => (answer = done)));

  await openPage().checkAddress({ ...goods });
  (asked[0].buttons![1] as AlertButton).handler!(undefined);
  await vi.waitFor(() => expect(buy).toHaveBeenCalled());
  // A new object whose own `checking` is false: that it is busy comes from its `sending`, which
  // knows of the first one's run.
  const again = openPage();
  await again.checkAddress({ ...goods });
  // Still one alert and one call: the second page got no further than the busy check.
  expect([again.isBusy, asked.length, buy.mock.calls.length]).toEqual([true, 1, 1]);
  answer({ result: {} });
  await vi.waitFor(() => expect(asked.at(-1)!.title).toBe('购买成功'));
  expect(again.isBusy).toBe(false);
});
