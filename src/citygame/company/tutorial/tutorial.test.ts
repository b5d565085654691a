/*
 * Runs the tutorial on fake time against a stubbed frame, stock and server, to pin that an open
 * box doesn't use up the patience of a waiting section.
 */
import { TestBed } from '@angular/core/testing';
import { api } from '../../../core/api';
import { ClientGuidePageType, CompanyOpeningType, RoviVora, SpecialCompanyType } from '../../data';
import { CompanyFrame } from '../company-frame';
import { CompanyStock } from '../company-stock';
import { Department, buttonOf } from '../departments';
import { CompanyTutorial } from './tutorial';

afterEach(() => vi.useRealTimers());

it('still tells a new player how to sell when he has left the box with his first harvest open for long', async () => {
  vi.useFakeTimers();
  const noFinishGuideIds = [ClientGuidePageType.compSell, ClientGuidePageType.end];
  vi.spyOn(api.cityGameSystem, 'getGuide').mockResolvedValue({ result: { noFinishGuideIds } });
  vi.spyOn(api.cityGameSystem, 'completeGuide').mockResolvedValue({ result: {} });
  const farm = { id: SpecialCompanyType.farm, level: 1, state: CompanyOpeningType.open };
  // The component's constructor calls `join`; as this stub never calls `loaded` back, the test
  // starts the guide itself.
  const frame = { isFounded: true, roles: { isBoss: true }, source: farm, join: vi.fn() };
  TestBed.configureTestingModule({
    providers: [
      { provide: CompanyFrame, useValue: frame },
      { provide: CompanyStock, useValue: { held: [{ resId: RoviVora.ResId.newRice, canSell: true, remainNum: 10 }] } },
    ],
  });
  const { componentInstance: tutorial, nativeElement } = TestBed.createComponent(CompanyTutorial);
  const page = document.createElement('div');
  page.innerHTML = `<button data-control="${buttonOf(Department.market)}"></button><x-box></x-box>`;
  // Buttons and boxes are looked up in the parent of the component's host, so it has to lie in
  // `page`.
  page.append(nativeElement);

  void tutorial.initGuide();
  // Four times the 15 seconds of patience, of which none is counted while `x-box` is there.
  await vi.advanceTimersByTimeAsync(60_000);
  expect(tutorial.guide).toBeUndefined();
  page.querySelector('x-box')!.remove();
  await vi.advanceTimersByTimeAsync(1000);
  expect(tutorial.guide?.running).toBe(true);
});
