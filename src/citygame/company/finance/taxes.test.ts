/*
 * Checks that a city without a tax entry is shown as "0%" and not as unknown.
 */
import { TestBed } from '@angular/core/testing';
import { fakeServer } from '../../../core/rpc/fake-server';
import { SpecialResType } from '../../data';
import { CompanyFrame } from '../company-frame';
import { CompanyTaxes } from './taxes';

it('says 0 where the city has set no tax, or no money could be drawn there', async () => {
  vi.spyOn(console, 'log').mockReturnValue();
  fakeServer({ 'cityGameCity.getCityObjectTax': () => ({ taxArr: [] }) });
  TestBed.configureTestingModule({
    providers: [{ provide: CompanyFrame, useValue: { join: () => undefined, source: { id: 1031 } } }],
  });
  // Created without a template, but its fields call inject(), which needs an injection context.
  const taxes = TestBed.runInInjectionContext(() => new CompanyTaxes());
  await taxes.read();
  // The missing entry counts as rate 0, and 0 times 100 stays 0; before the read it would have
  // been "--%".
  expect(taxes.of(SpecialResType.coin)).toBe('0%');
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});
