/*
 * Runs a whole founding against a real `CompanyFrame` and checks which notices the player gets for
 * each outcome. `found` builds the page with a stubbed loader, lets it read a price, submits a
 * name and returns the arguments of each notice. The tests set the server's answers beforehand
 * through spies on the API, so the order is: spies first, then `found`. The last two tests deal
 * with prices that change between showing and founding.
 */
import { TestBed } from '@angular/core/testing';
import { api } from '../../../core/api';
import { RpcErrorCode } from '../../../core/enums/rpc-error-code';
import { CompanyOpeningType, type CostRow, cityGameMethod } from '../../data';
import { CgPopupS } from '../../kit';
import { CompanyFrame } from '../company-frame';
import { CompanyLoader } from '../company-loader';
import { CompanyFounding } from './founding';

/**
 * One record serves for the name check and for the founding itself. The expected notices differ,
 * since only a lost founding may have taken effect.
 */
const lost = { error: { code: RpcErrorCode.SYSTEM, message: 'post error: no answer in time' } };

/** Founds a company while answers get lost; `stands`: the server has founded it all the same. */
async function found(stands: boolean, tutorial?: CompanyFrame['tutorial'], costs: CostRow[][] = [[]]) {
  TestBed.configureTestingModule({ providers: [CompanyFrame, { provide: CompanyLoader, useValue: {} }] });
  const frame = TestBed.inject(CompanyFrame);
  const source = { id: 1031, name: '农场', state: CompanyOpeningType.unaware };
  frame.source = source as CompanyFrame['source'];
  frame.tutorial = tutorial;
  // The notices go through this popup, so a spy on it catches each of them.
  frame.popupsNotices = TestBed.createComponent(CgPopupS).componentInstance;
  const tell = vi.spyOn(frame.popupsNotices, 'openNoticeMsg').mockReturnValue();
  // The stub is filled only now because `createSuccess` needs the frame: it opens the company's
  // `source` if the server is to have founded it.
  Object.assign(TestBed.inject(CompanyLoader), {
    readCosts: () => Promise.resolve(),
    createSuccess: () => Promise.resolve(stands && (frame.source.state = CompanyOpeningType.open)),
  });
  const readCosts = vi.spyOn(cityGameMethod, 'assemblyCostRes').mockResolvedValue(costs[0]);
  const fixture = TestBed.createComponent(CompanyFounding);
  fixture.detectChanges();
  await fixture.componentInstance.getCreateList();
  // From here on the last price counts. With 300 and 800 the page shows 300 and the check before
  // sending finds 800; a single entry stays the same throughout.
  readCosts.mockResolvedValue(costs.at(-1)!);
  await fixture.componentInstance.createBtn({ name: '晨光农场', notice: '新米飘香' });
  return tell.mock.calls;
}

it('doesn’t call a founding a failure whose answer got lost', async () => {
  vi.spyOn(api.cityGameCompany, 'checkCompanyName').mockResolvedValue({ result: { checked: true } });
  vi.spyOn(api.cityGameCompany, 'createCompany').mockResolvedValue(lost);
  // The deed fails, but reading the companies afterwards finds this one open, so the player is
  // congratulated.
  expect(await found(true)).toEqual([['公司创建成功，赶快进行生产、售卖吧！', '创建成功']]);
  // `TestBed` can't be configured again once something was injected, and `found` configures it on
  // each call.
  TestBed.resetTestingModule();
  expect(await found(false)).toEqual([['没有收到回复，操作可能已经完成，请核对后再试', undefined]]);
});

it('doesn’t call a founding a failure when only the new company can’t be loaded', async () => {
  vi.spyOn(api.cityGameCompany, 'checkCompanyName').mockResolvedValue({ result: { checked: true } });
  vi.spyOn(api.cityGameCompany, 'createCompany').mockResolvedValue({ result: {} });
  // The server has confirmed, yet the company's state stays `unaware`: that is the case between
  // success and failure.
  expect(await found(false)).toEqual([['公司已经创建，但暂时无法打开，请稍后再试', '创建成功']]);
});

it('doesn’t blame the name for a broken connection', async () => {
  vi.spyOn(api.cityGameCompany, 'checkCompanyName').mockResolvedValue(lost);
  // Nothing was sent to found a company, so this is a plain failure and not the uncertain message
  // of a lost founding.
  expect(await found(false)).toEqual([['网络连接失败，请检查网络后重试', '创建失败']]);
});

it('leaves the congratulations to the tutorial, which would close the notice unread', async () => {
  vi.spyOn(api.cityGameCompany, 'checkCompanyName').mockResolvedValue({ result: { checked: true } });
  vi.spyOn(api.cityGameCompany, 'createCompany').mockResolvedValue({ result: {} });
  expect(await found(true, { congratulates: () => Promise.resolve(true) })).toEqual([]);
});

it('counts again what didn’t suffice: somebody may have bought the player’s goods since', async () => {
  const gold = (my: number) => [{ resId: 2, name: '金币', cost: 300, my } as CostRow];
  vi.spyOn(api.cityGameCompany, 'checkCompanyName').mockResolvedValue({ result: { checked: false } });
  // Serves only to set up the injector and the stubs; the refused name ends this founding.
  await found(false, undefined, [gold(200)]);
  const { componentInstance: founding } = TestBed.createComponent(CompanyFounding);
  founding.createCostList = gold(200);
  vi.spyOn(cityGameMethod, 'assemblyCostRes').mockResolvedValue(gold(900));
  await founding.createBtnHandle();
  // `createBtnHandle` doesn't wait for the new reading, so the test has to.
  await vi.waitFor(() => expect(founding.createCostList).toEqual(gold(900)));
});

it('founds nothing at a price that the player hasn’t seen', async () => {
  vi.spyOn(api.cityGameCompany, 'checkCompanyName').mockResolvedValue({ result: { checked: true } });
  // Drops calls that earlier tests may have left on the same spy, as none are expected at the end.
  const create = vi.spyOn(api.cityGameCompany, 'createCompany').mockClear();
  const gold = (cost: number) => [{ resId: 2, name: '金币', cost, my: 900 } as CostRow];
  expect(await found(false, undefined, [gold(300), gold(800)])).toEqual([
    ['价格已变为800 金币，请确认后再继续', '创建失败'],
  ]);
  expect(create).not.toHaveBeenCalled();
});
