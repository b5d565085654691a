/*
 * Tests the page on which goods are offered, changed and put on or off the shelf, mainly for what
 * happens after a lost answer. `open` mocks the server and gives a page with its tools: `asked`
 * collects the alerts and `tap` presses a button of the last one. `newPage` makes a further page
 * with the same parameters, as if the player came back. Prepayments are the number of pieces times
 * the price of 10.
 */
import { TestBed } from '@angular/core/testing';
import { api } from '../../core/api';
import type { GoodsAddress, GoodsItem } from '../../core/api/goods-records';
import { TokenData } from '../../core/data/token-data';
import { UserData } from '../../core/data/user-data';
import { GoodsC2CSubType, GoodsState, GoodsType } from '../../core/enums/market';
import { TokenType } from '../../core/enums/token-type';
import { waitForMS } from '../../core/util/promises';
import type { AlertButton, AlertRecord } from '../../framework/box/alert-box.component';
import { storeDrafts } from '../../framework/draft';
import { pageHelp } from '../../framework/page-help';
import { PageRef } from '../../framework/pages';
import { GoodsDetailEditPage } from './goods-detail-edit.page';
import { goodsTypeDetail } from './kinds';

/**
 * Ten pieces at 10 each, off the shelf. Its `demandAddress` is the id of the one address that
 * `open` provides.
 */
const request: GoodsItem = {
  ...{ id: 5, name: '求购10元点券', desc: '微信 zhiyi', type: GoodsType.virtual, subType: GoodsC2CSubType.demand },
  ...{ state: GoodsState.hide, price: 10, priceType: TokenType.QXT, numberOfRemain: 10, numberOfSale: 0 },
  ...{ maxNumberOfUserBuy: 9999, backImg: '', detailBackImgs: '', supplierId: 1, demandAddress: '3' },
};

/**
 * `now` is what the server has, `params` what the page is opened with. `now` is handed on without
 * a copy, so a test can change it later.
 */
function open(now: GoodsItem, params: object = { item: request }) {
  vi.spyOn(UserData.inst.userInfo, 'getData').mockResolvedValue({ id: 1, phone: '13812345678' });
  // Balances can't be read in these tests, and the mock below keeps logged errors out of the
  // output.
  vi.spyOn(TokenData.inst, 'getUserTokenInfoData').mockRejectedValue(new Error('none'));
  vi.spyOn(console, 'error').mockReturnValue();
  vi.spyOn(api.market, 'goodsByIds').mockResolvedValue({ result: { goods: [now] } });
  const address = { id: 3, name: '沈知意', phone: '13812345678', address: '{"v":"二区"}' } as GoodsAddress;
  vi.spyOn(api.market, 'getGoodsAddressByUid').mockResolvedValue({ result: { list: [address] } });
  const asked: AlertRecord[] = [];
  vi.spyOn(pageHelp, 'alert').mockImplementation(alert => void asked.push(alert));
  const providers = [{ provide: PageRef, useValue: new PageRef(params) }];
  TestBed.configureTestingModule({ providers });
  const newPage = () => {
    const page = TestBed.createComponent(GoodsDetailEditPage).componentInstance;
    // Called by hand, since no change detection runs here that would do it.
    page.ngOnInit();
    return page;
  };
  const page = newPage();
  const tap = (text: string) => {
    // Plain texts among the buttons have no handler, so only objects are searched.
    const button = asked.at(-1)!.buttons!.find(button => typeof button === 'object' && button.text === text);
    (button as AlertButton).handler!(undefined);
  };
  return { page, newPage, asked, tap };
}
/**
 * An answer that got lost arrives as a resolved reply with an error, not as a rejection.
 */
const lost = { error: { code: -1, message: 'post error: timeout' } };

it('reckons a prepayment from what the server has, once an answer was lost; the typed text stays', async () => {
  // The page is opened with 10 pieces while the server has 7 already.
  const { page, asked, tap } = open({ ...request, numberOfRemain: 7 });
  vi.spyOn(api.market, 'userSaveDemandGoods').mockResolvedValue(lost);
  page.goods.form.numberOfRemain = '7';
  await page.checkGoodsDes();
  // Reckoned from what the page knows: 10 − 7 = 3 pieces at 10 make 30.
  expect(asked.at(-1)!.message).toContain('退还预付款30QXT');
  tap('确定');
  await vi.waitFor(() => expect(page.isBusy).toBe(false));
  page.goods.form.numberOfRemain = '6';
  await page.checkGoodsDes();
  // By now the page goes by the server's 7: 7 − 6 = 1 piece makes 10. From the old 10 pieces it
  // would be 40.
  expect(asked.at(-1)!.message).toContain('退还预付款10QXT');
  expect(page.goods.form.numberOfRemain).toBe('6');
});

it('pays no second request for another tap after a lost answer, nor when the phone has ended the app', async () => {
  const { page, asked, tap } = open(request, { type: 'c2d' });
  vi.spyOn(api.market, 'userSaveDemandGoods').mockResolvedValue(lost);
  Object.assign(page.goods.item!, { name: request.name });
  Object.assign(page.goods.form, { desc: request.desc, price: '10', numberOfRemain: '3' });
  // Writes the drafts to the storage at once, so the next line can see that the number is in there
  // before the payment.
  storeDrafts();
  expect(localStorage.getItem('guestDrafts')).toContain('"numberOfRemain":"3"');
  await page.delivery.readOne(3);
  await page.checkGoodsDes();
  // 3 pieces at 10 each.
  expect(asked.at(-1)!.message).toContain('支付预付款30QXT');
  tap('确定');
  await vi.waitFor(() => expect(page.isBusy).toBe(false));
  // The confirmation and the message about the lost answer, nothing more.
  expect(asked).toHaveLength(2);
  // The number is emptied in the stored draft too, so neither another tap nor a restart finds a
  // request that is ready to be paid.
  expect(localStorage.getItem('guestDrafts')).toContain('"numberOfRemain":""');
  await page.checkGoodsDes();
  // The third alert complains about the missing number instead of asking for a payment.
  expect(JSON.stringify(asked[2])).toContain('库存必须为整数');
});

it('shows how goods stand after a lost answer; what is typed goes only with them onto the shelf', async () => {
  const now = { ...request };
  const { page, tap } = open(now);
  vi.spyOn(api.market, 'putawayMyGoods').mockResolvedValue(lost);
  // `times` counts the readings over the whole test, as the mock isn't reset in between: 1, then
  // 2.
  const putaway = async (times: number) => {
    page.goods.form.desc = 'QQ 123';
    page.putaway('up');
    tap('确定');
    await vi.waitFor(() => expect(api.market.goodsByIds).toHaveBeenCalledTimes(times));
    // The call alone isn't enough: this gives the page time to work through the answer.
    await waitForMS(0);
  };
  await putaway(1);
  // The server still has the goods off the shelf, so the typed text remains to be sent.
  expect(page.goods.form.desc).toBe('QQ 123');
  // The next reading finds them on the shelf, as if the lost call had worked.
  now.state = GoodsState.default;
  await putaway(2);
  // The form now shows the server's text in place of the typed one.
  expect(page.goods.form.desc).toBe('微信 zhiyi');
});

it('leaves alone what is typed while the goods that were taken off sale are read anew', async () => {
  const onSale = { ...request, state: GoodsState.default };
  const { page, tap } = open(onSale, { item: onSale });
  vi.spyOn(api.market, 'putawayMyGoods').mockResolvedValue({ result: {} });
  vi.spyOn(pageHelp, 'toast').mockReturnValue();
  let answer: (goods: GoodsItem) => void = () => undefined;
  const late = new Promise<GoodsItem>(done => (answer = done));
  // Holds back only the next reading; later ones get the usual answer from `open`.
  vi.mocked(api.market.goodsByIds).mockReturnValueOnce(late.then(item => ({ result: { goods: [item] } })));
  page.putaway('down');
  tap('确定');
  // The page takes the goods off sale before the late answer is there, so typing can begin.
  await vi.waitFor(() => expect(page.goods.isOnSale).toBe(false));
  page.goods.form.desc = 'QQ 123';
  answer({ ...request, numberOfRemain: 7 }); // some were traded until then
  // Field by field: the typed text stays, while the untouched number follows the server from 10 to
  // 7.
  await vi.waitFor(() => expect(page.goods.form).toEqual({ desc: 'QQ 123', price: '10', numberOfRemain: '7' }));
});

it('keeps a new offer for who leaves the page half-way, and begins an empty one once it is published', async () => {
  const { page, newPage, asked } = open(request, {});
  vi.spyOn(api.market, 'userSaveGoods').mockResolvedValue({ result: {} });
  page.chooseType(goodsTypeDetail[0]);
  Object.assign(page.goods.form, { desc: '微信 zhiyi', price: '9' });
  // The first page was never saved, so what this one shows comes from the draft.
  const back = newPage();
  expect(back.goods).toMatchObject({ item: { name: '10元电话充值卡' }, form: { desc: '微信 zhiyi', price: '9' } });
  back.goods.form.numberOfRemain = '2';
  await back.checkGoodsDes();
  await vi.waitFor(() => expect(asked.at(-1)?.title).toBe('保存成功'));
  // Publishing has ended the draft, so a further page starts with nothing filled in.
  expect(newPage().goods).toMatchObject({ item: { name: '' }, form: { desc: '', price: '', numberOfRemain: '' } });
});
