/*
 * Checks, against a fake server, that a grant refused for lack of money makes the lending page
 * read the bank's figures again.
 */
import { TestBed } from '@angular/core/testing';
import { fakeServer } from '../../../core/rpc/fake-server';
import { PageRef } from '../../../framework/pages';
import type { LoanRow } from '../../data';
import { CityGameBankLoanPage } from './lending.page';

it('reads the bank’s money again that didn’t suffice for a loan: customers may have brought some', async () => {
  let canLoanAmount = 100;
  vi.spyOn(console, 'log').mockReturnValue();
  vi.spyOn(console, 'error').mockReturnValue();
  fakeServer({ 'cityGameCompany.getBankInfo': () => ({ bankInfo: { canLoanAmount } }) });
  const providers = [{ provide: PageRef, useValue: new PageRef({ id: 12, lv: 5 }) }];
  TestBed.configureTestingModule({ providers });
  // The notice popup is the one child that signHandle needs on this path.
  TestBed.overrideComponent(CityGameBankLoanPage, { set: { template: '<cg-popup-s />' } });
  const fixture = TestBed.createComponent(CityGameBankLoanPage);
  const page = fixture.componentInstance;
  fixture.detectChanges();
  await page.figures.load();
  // The page still holds 100, so a loan of 300 is refused, though the server would now report 500.
  canLoanAmount = 500;
  await page.signHandle({ companyId: 1031, num: 300 } as LoanRow);
  // signHandle doesn't wait for the reload it starts, hence the polling.
  await vi.waitFor(() => expect(page.figures.info).toEqual({ canLoanAmount }));
});
