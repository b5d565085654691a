/*
 * Follows a warehouse that can't be loaded, first by itself and then after the use of a prop whose
 * answer got lost. Finance and stock are real; the loader is replaced by one that goes straight to
 * the warehouse.
 */
import { TestBed } from '@angular/core/testing';
import { api } from '../../../core/api';
import { pageHelp } from '../../../framework/page-help';
import { type ResourceRow, cityGameMethod } from '../../data';
import { CompanyFrame } from '../company-frame';
import { CompanyLoader } from '../company-loader';
import { CompanyStock } from '../company-stock';
import { CompanyFinance } from './finance';

it('offers no goods by their old numbers while nobody knows what has become of the last use', async () => {
  const lost = { error: { code: -1, message: 'post error: lost' } };
  vi.spyOn(api.cityGameCompany, 'useProps').mockResolvedValue(lost);
  vi.spyOn(cityGameMethod, 'getResourcesAndConifgs').mockRejectedValue(new Error('lost'));
  vi.spyOn(pageHelp, 'alertMsg').mockReturnValue();
  const updateAll = () => TestBed.inject(CompanyStock).initResource();
  const providers = [CompanyFrame, CompanyStock, { provide: CompanyLoader, useValue: { updateAll } }];
  TestBed.configureTestingModule({ providers });
  const frame = TestBed.inject(CompanyFrame);
  frame.source = { id: 3, level: 1, player: { id: 12 } } as never;
  // Lets useItem past its permission check, which comes before anything is sent.
  vi.spyOn(frame, 'may').mockReturnValue(true);
  const potion = { resId: 9601, remainNum: 5 } as ResourceRow;
  const stock = TestBed.inject(CompanyStock);
  stock.resources = [potion];
  const finance = TestBed.createComponent(CompanyFinance).componentInstance;
  // A failed load by itself only sets the reason, so the potion is still listed.
  await stock.initResource();
  expect(stock.resources).toEqual([potion]);
  await finance.useItem(potion);
  // Polled, because useItem doesn't wait for the reload it sets off.
  await vi.waitFor(() => expect(stock.resources).toEqual([]));
});
