import { TestBed } from '@angular/core/testing';
import { fakeServer } from '../core/rpc/fake-server';
import { PageRef } from '../framework/pages';
import { WalletWithdrawPage } from './chain/wallet-withdraw.page';
import { ExchangePage } from './exchange/exchange.page';

it.each([
  ['exchanged', ExchangePage, '#exchange-give'],
  ['withdrawn', WalletWithdrawPage, '#withdraw-amount'],
])('an amount to be %s never grows by decimals that are too many', async (_, type, selector) => {
  vi.spyOn(console, 'error').mockReturnValue();
  vi.stubGlobal(
    'IntersectionObserver',
    class {
      observe() {}
      disconnect() {}
    },
  );
  fakeServer({});
  TestBed.configureTestingModule({ providers: [{ provide: PageRef, useValue: new PageRef({}) }] });
  const fixture = TestBed.createComponent<object>(type);
  fixture.detectChanges();
  await fixture.whenStable();
  const field = (fixture.nativeElement as Element).querySelector<HTMLInputElement>(selector)!;
  for (const key of '1.00000015') {
    field.value += key;
    field.dispatchEvent(new Event('input'));
    fixture.detectChanges();
    await fixture.whenStable();
  }
  expect(Number(field.value)).toBe(1);
});
