/*
 * Checks that a notice whose saving got no answer leads to one new reading of the company. The
 * loader is a stub, so the test only counts the call.
 */
import { TestBed } from '@angular/core/testing';
import { api } from '../../../core/api';
import { CompanyFrame } from '../company-frame';
import { CompanyLoader } from '../company-loader';
import { CompanyStock } from '../company-stock';
import { CompanyOverview } from './overview';

it('reads the company anew when no answer came to its notice: visitors may read the new one by now', async () => {
  const loader = { updateAll: vi.fn(), change: vi.fn() };
  const providers = [
    CompanyFrame,
    { provide: CompanyLoader, useValue: loader },
    { provide: CompanyStock, useValue: { goldNum: {} } },
  ];
  TestBed.configureTestingModule({ providers });
  TestBed.inject(CompanyFrame).source = { id: 3, level: 1, player: { id: 12 } } as never;
  const lost = { error: { code: -1, message: 'post error: lost' } };
  vi.spyOn(api.cityGameCompany, 'updateCompanyNotice').mockResolvedValue(lost);
  const fixture = TestBed.createComponent(CompanyOverview);
  // `saveNotice` writes its fault into the name box, and that required child can't be reached
  // before the view is built.
  fixture.detectChanges();
  const { componentInstance: overview } = fixture;
  await overview.saveNotice('新米飘香');
  // Neither saved nor refused: this state is what triggers the reading.
  expect(overview.saving.unsure).toBe(true);
  expect(loader.updateAll).toHaveBeenCalledOnce();
});
