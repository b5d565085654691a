/*
 * Mounts the player's page with its server calls replaced, opens the sheet for clothes and taps
 * its button twice. The faked `wearEquip` changes `isWear`, and the next reading of the equipment
 * returns it, so the button turns from 卸下 to 装备. The second tap then hits a button that means the
 * opposite, and must send nothing.
 */
import { TestBed } from '@angular/core/testing';
import { api } from '../../../core/api';
import { UserData } from '../../../core/data/user-data';
import { fingerTap } from '../../../framework/box/finger-tap';
import { DOUBLE_TAP_MS } from '../../../framework/box/second-tap';
import { PageRef } from '../../../framework/pages';
import { CityGameData, EquipPlace, type EquipRow, cityGameMethod } from '../../data';
import { CityGamePerson } from './profile.page';

it('takes clothes off with a double tap, and doesn’t put them on again', async () => {
  let isWear = true;
  const coat = { resId: 9504, resName: '长衫', part: EquipPlace.Clothes, grade: 1, icon: '', eqProps: [] };
  // The row is built at each call, so a reading after the tap sees the new `isWear`.
  vi.spyOn(cityGameMethod, 'getEquipConfigs').mockImplementation(async () => [
    { ...coat, isWear } as unknown as EquipRow,
  ]);
  // This reading and the next one fail; `initLoadData` catches both, and the page works without
  // them.
  vi.spyOn(cityGameMethod, 'getBasePlayInfo').mockRejectedValue(new Error('none'));
  vi.spyOn(CityGameData.inst.userCity, 'curLocalCity').mockRejectedValue(new Error('none'));
  vi.spyOn(UserData.inst.userInfo, 'getData').mockResolvedValue({ id: 1, phone: '13812345678' });
  vi.spyOn(api.cityGameCompany, 'getBuff').mockResolvedValue({ result: {} });
  vi.spyOn(api.cityGamePlayer, 'getPlayerEquip').mockResolvedValue({ result: {} } as never);
  const wear = vi.spyOn(api.cityGamePlayer, 'wearEquip').mockImplementation(async ({ wearEquipIds }) => {
    // The coat is all that is worn, so taking it off sends an empty string.
    isWear = !!wearEquipIds;
    return { result: {} };
  });
  TestBed.configureTestingModule({ providers: [{ provide: PageRef, useValue: new PageRef(undefined) }] });
  const fixture = TestBed.createComponent(CityGamePerson);
  const element = fixture.nativeElement as HTMLElement;
  document.body.append(element);
  fixture.autoDetectChanges();
  const page = fixture.componentInstance;
  // Awaited, because `openEquip` fills the sheet from the equipment that is already loaded.
  await page.loadEquips();
  page.openEquip({ type: EquipPlace.Clothes, key: '衣服' });
  fixture.changeDetectorRef.markForCheck();
  fixture.detectChanges();
  const button = () => element.querySelector('x-box .row .btn')!;
  expect(button().textContent.trim()).toBe('卸下');
  fingerTap(button(), DOUBLE_TAP_MS); // the box has stood there for a while
  await vi.waitFor(() => expect(button().textContent.trim()).toBe('装备'));
  fingerTap(button(), 0);
  expect(wear).toHaveBeenCalledOnce();
});
