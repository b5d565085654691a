import { TestBed } from '@angular/core/testing';
import { api } from '../../../core/api';
import { fingerTap } from '../../../framework/box/finger-tap';
import { DOUBLE_TAP_MS } from '../../../framework/box/second-tap';
import { PageRef } from '../../../framework/pages';
import { cityGameMethod } from '../../data';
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

it('shows who asks for the price again with a double tap what he would pay, and doesn’t claim the pack at once', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  const pack = { id: 5, name: '春耕礼包', img: '', costCityGameResStr: '2*800' };
  vi.spyOn(api.game, 'gamePacksPoolList').mockResolvedValue({ result: { list: [pack] } } as never);
  const draw = vi.spyOn(api.game, 'drawPacks').mockResolvedValue({ result: { key: 'SPRING' } });
  vi.spyOn(cityGameMethod, 'matchResUsual').mockRejectedValueOnce(new Error('lost')).mockResolvedValue([]);
  TestBed.configureTestingModule({ providers: [{ provide: PageRef, useValue: new PageRef(undefined) }] });
  const fixture = TestBed.createComponent(CityGameCDKLogsPage);
  const element = fixture.nativeElement as HTMLElement;
  document.body.append(element);
  fixture.detectChanges();
  fixture.componentInstance.copyKeyCode(pack as never);
  const button = (name: string) =>
    vi.waitFor(() => {
      fixture.changeDetectorRef.markForCheck();
      fixture.detectChanges();
      const found = [...element.querySelectorAll('button')].find(({ textContent }) => textContent.trim() === name);
      expect(found).toBeDefined();
      return found!;
    });
  fingerTap(await button('重试'), DOUBLE_TAP_MS);
  fingerTap(await button('确认领取'), 0);
  await new Promise(resolve => setTimeout(resolve, 20));
  expect(draw).not.toHaveBeenCalled();
});
