import { TestBed } from '@angular/core/testing';
import { api } from '../../../core/api';
import { PageRef } from '../../../framework/pages';
import { CityGameCDKLogsPage } from './gifts.page';

class NoLayout {
  observe() {}
  unobserve() {}
  disconnect() {}
}
vi.stubGlobal('ResizeObserver', NoLayout);
vi.stubGlobal('IntersectionObserver', NoLayout);

it('leaves the next code alone that the player types while one is being redeemed', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  let answer = (_: object) => {};
  vi.spyOn(api.activity, 'useCDK').mockReturnValue(new Promise(resolve => (answer = resolve)));
  TestBed.configureTestingModule({ providers: [{ provide: PageRef, useValue: new PageRef(undefined) }] });
  const fixture = TestBed.createComponent(CityGameCDKLogsPage);
  fixture.detectChanges();
  const page = fixture.componentInstance;
  page.CDKvalue = 'SPRING';
  const redeemed = page.useCDK();
  page.CDKvalue = 'SUMM';
  answer({ result: { desc: '金币*888' } });
  await redeemed;
  expect(page.CDKvalue).toBe('SUMM');
});
