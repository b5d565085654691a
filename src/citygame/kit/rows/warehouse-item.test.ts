import { TestBed } from '@angular/core/testing';
import type { SortRequest } from './sort-request';
import { CgWarehouseItem, MarketColumns, MarketRow } from './warehouse-item';

beforeEach(() => vi.useFakeTimers());
afterEach(() => vi.useRealTimers());

const market = { seller: true, amount: true, price: true, sort: true, purchase: true };
function setUp(material: MarketColumns = market, list: MarketRow[] = []) {
  const fixture = TestBed.createComponent(CgWarehouseItem<MarketRow>);
  fixture.componentRef.setInput('material', material);
  fixture.componentRef.setInput('list', list);
  fixture.componentRef.setInput('noMore', true);
  const asked: SortRequest[] = [];
  fixture.componentInstance.sort.subscribe(request => asked.push(request));
  fixture.detectChanges();
  const host: HTMLElement = fixture.nativeElement;
  return {
    it: fixture.componentInstance,
    host,
    asked,
    tap(text: string) {
      const button = Array.from(host.querySelectorAll('button')).find(({ textContent }) => textContent!.includes(text));
      button!.click();
      fixture.detectChanges();
    },
  };
}
const order = (price: string, amount: string) => [
  { key: 'unitPrice', sort: price },
  { key: 'remainNum', sort: amount },
];

it('asks once for two quick taps, and never forgets the money that was chosen last', () => {
  const { tap, asked, it } = setUp();
  tap('单价');
  tap('单价');
  expect(asked).toEqual([{ sort: order('DESC', 'DESC'), limit: null }]);
  for (const money of ['钻石', '金币']) {
    tap(it.coinLimitStr);
    tap(money);
  }
  expect(asked).toHaveLength(1);
  vi.advanceTimersByTime(1000);
  expect(asked.slice(1)).toEqual([{ sort: order('DESC', 'DESC'), limit: 2 }]);
  vi.advanceTimersByTime(1000);
  tap('数量');
  expect(asked.slice(2)).toEqual([{ sort: order('DESC', 'ASC').reverse(), limit: 2 }]); // the column tapped last
});

it('also sends that choice when the timer comes a little early', () => {
  const now = vi.spyOn(performance, 'now').mockReturnValue(5000);
  const { it, tap, asked } = setUp();
  tap('单价');
  now.mockReturnValue(5500.7);
  it.changeCoinLimit(it.coinLimitList[2]);
  now.mockReturnValue(5999.8);
  vi.advanceTimersByTime(499);
  expect(asked).toHaveLength(1);
  now.mockReturnValue(6001);
  vi.advanceTimersByTime(2);
  expect(asked[1]).toMatchObject({ limit: 2 });
});

it('has no order to ask for without both columns', () => {
  const { tap, asked } = setUp({ amount: true, putaway: true });
  tap('数量');
  expect(asked).toEqual([{ sort: [], limit: null }]);
});

it.each([
  [{ canBuy: true }, '购买', 'purchase'],
  [{ canBuy: true, sold: true }, '已售出', ''],
  [{ canBuy: false, sold: true }, '购买', 'notBuy'],
])('offers a listing that is %o as "%s"', (state, label, event) => {
  const row = { resName: '面粉', remainNum: -101, ...state };
  const { it, host, tap } = setUp(market, [row]);
  const heard: unknown[] = [];
  it.purchase.subscribe(bought => heard.push('purchase', bought));
  it.notBuy.subscribe(refused => heard.push('notBuy', refused));
  tap(label);
  expect(heard).toEqual(event ? [event, row] : []);
  expect(host.textContent).toContain('∞');
});

it.each([
  [market, [], '商品卖光啦，请耐心等候补货'],
  [{ soldout: true }, [], '没有更多啦'],
  [market, [{ resName: '面粉' }], '没有更多啦'],
])('ends a list with a line of its own', (material, list, line) => {
  expect(setUp(material, list).host.textContent).toContain(line);
});
