/*
 * Loads the list once, then raises the sum on the fake server before each kind of return and waits
 * for the loaded row to follow.
 */
import { TestBed } from '@angular/core/testing';
import { fakeServer } from '../../core/rpc/fake-server';
import { PageRef } from '../../framework/pages';
import { CrowdFundingPage } from './crowd-funding.page';

it('shows what others have put in meanwhile when the player comes back, to the list or to the app', async () => {
  vi.spyOn(console, 'log').mockReturnValue();
  // Read anew at each request, so changing it acts like a payment by somebody else.
  let fundTotalValue = 10;
  fakeServer({
    'game.crowdFundingItems': () => ({ items: [{ id: 7, name: '灯塔' }] }),
    'game.crowdFundingItemsStatisticsByIds': () => ({ statistics: [{ fundTotalValue }] }),
  });
  TestBed.configureTestingModule({ providers: [{ provide: PageRef, useValue: new PageRef({}) }] });
  const page = TestBed.createComponent(CrowdFundingPage).componentInstance;
  await page.items.more();
  const shows = (value: number) => vi.waitFor(() => expect(page.items.rows[0].fundTotalValue).toBe(value));
  fundTotalValue = 20;
  page.willEnter();
  await shows(20);
  fundTotalValue = 30;
  // Stands for coming back to the app, where `willEnter` isn't called by the test itself.
  document.dispatchEvent(new Event('visibilitychange'));
  await shows(30);
});
