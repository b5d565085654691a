/*
 * Checks that an empty list of loans still leads to the button that asks for one.
 */
import { TestBed } from '@angular/core/testing';
import { fakeServer } from '../../../core/rpc/fake-server';
import { CompanyFrame } from '../company-frame';
import { CompanyDebts } from './debts';

it('lets a company ask for a loan whose list of running ones is empty', async () => {
  vi.spyOn(console, 'log').mockReturnValue();
  // The first element is missing, so the loan becomes an empty object: it is defined, which ends
  // the waiting view, yet names no borrower, which brings up the button.
  fakeServer({ 'cityGameCompany.getLoanList': () => ({ loanDetailList: [] }) });
  // The value only has to be non-empty for the section to appear.
  const source = { id: 1031, level: 1, companyValueStr: '9102,5' };
  const frame = { join: () => undefined, playerCompanyId: 12, source };
  TestBed.configureTestingModule({ providers: [{ provide: CompanyFrame, useValue: frame }] });
  const fixture = TestBed.createComponent(CompanyDebts);
  fixture.componentInstance.stocked();
  await vi.waitFor(() => expect(fixture.componentInstance.loan).toBeDefined());
  fixture.detectChanges();
  expect((fixture.nativeElement as HTMLElement).querySelector('button')?.textContent).toBe('贷款');
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});
