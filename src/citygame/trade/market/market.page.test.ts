/*
 * Checks how the first page of the market deals with a failing system shop while the search itself
 * succeeds. A refusal by the shop leaves the other seller's row standing, whereas a lost answer
 * fails the whole page.
 */
import { TestBed } from '@angular/core/testing';
import { api } from '../../../core/api';
import type { TradeDetail } from '../../../core/api/city-game-trade';
import { PageRef } from '../../../framework/pages';
import { type TradeRow, cityGameMethod } from '../../data';
import { CityGameTradePage } from './market.page';

it.each([
  ['shows what others sell when the system shop refuses', { code: 5, message: '没有该资源' }, 1, ''],
  ['is no empty shop when its answer gets lost', { code: -1, message: 'post error: lost' }, 0, '网络连接失败'],
])('the market %s', async (_, error, rows, failure) => {
  // The search gives one trade in both cases, so the difference in rows comes from the shop's
  // error alone.
  vi.spyOn(api.cityGameTrade, 'search').mockResolvedValue({ result: { trades: [{ id: 1 } as TradeDetail] } });
  vi.spyOn(api.cityGameResource, 'getSystemSellResourceConfigs').mockResolvedValue({ error });
  vi.spyOn(cityGameMethod, 'assemblyTradeRes').mockResolvedValue([{ id: 1 } as TradeRow]);
  TestBed.configureTestingModule({ providers: [{ provide: PageRef, useValue: new PageRef(undefined) }] });
  const { list } = TestBed.createComponent(CityGameTradePage).componentInstance;
  await list.more();
  expect(list.rows).toHaveLength(rows);
  // The failure is kept on the list and not thrown by more, so it is read from there.
  expect(String(list.failure)).toContain(failure);
  vi.restoreAllMocks();
});
