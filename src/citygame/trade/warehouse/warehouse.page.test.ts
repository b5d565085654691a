/*
 * Plays through a lost answer to using a potion, with the server calls replaced by spies. While
 * the outcome is open, a second try must only read the goods again; once a reading has succeeded,
 * using is possible again, even if later readings fail.
 */
import { TestBed } from '@angular/core/testing';
import { api } from '../../../core/api';
import { pageHelp } from '../../../framework/page-help';
import { type ResourceRow, cityGameMethod } from '../../data';
import { CityGameWarehouse } from './warehouse.page';

it('uses nothing again after a lost answer until the goods tell whether the last one was used', async () => {
  const potion = { resId: 9601, resName: '药水', remainNum: 5, canUse: true } as ResourceRow;
  vi.spyOn(console, 'error').mockReturnValue();
  vi.spyOn(pageHelp, 'alertMsg').mockReturnValue();
  vi.spyOn(pageHelp, 'userInfoOrToLoginPage').mockResolvedValue({ id: 7 } as never);
  vi.spyOn(cityGameMethod, 'updateResState').mockReturnValue();
  const read = vi.spyOn(cityGameMethod, 'getResourcesAndConifgs');
  read.mockResolvedValue({ res: [potion], house: { totalSize: 9, curSize: 1 } } as never);
  vi.spyOn(api.cityGamePlayer, 'getPlayerEquip').mockResolvedValue({ result: { equipList: [] } } as never);
  // The request comes back with an error instead of a result, which leaves open whether a potion
  // was used up.
  const lost = { error: { code: -1, message: 'post error: lost' } };
  const use = vi.spyOn(api.cityGameCompany, 'useProps').mockResolvedValue(lost);
  vi.spyOn(pageHelp, 'toast').mockReturnValue();
  const page = TestBed.createComponent(CityGameWarehouse).componentInstance;
  await page.initResource();
  // The reading that follows the use fails as well, so nothing settles the question yet.
  read.mockRejectedValue(new Error('lost'));
  await page.useItme(potion);
  await vi.waitFor(() => expect(page.reading.failure).toBeTruthy());
  read.mockResolvedValue({ res: [{ ...potion, remainNum: 4 }], house: { totalSize: 9, curSize: 1 } } as never);
  await page.useItme(potion);
  // The second try sent no request. It only led to a new reading, whose 4 potions instead of 5
  // then appear on the shelf.
  expect(use).toHaveBeenCalledOnce();
  await vi.waitFor(() => expect(page.resources?.props).toContainEqual({ ...potion, remainNum: 4 }));
  // it is settled: that a later reading fails is another matter
  read.mockRejectedValue(new Error('lost'));
  await page.initResource();
  // A failed reading leaves the shelves of the last good one in place.
  expect(page.resources).toBeDefined();
  await page.useItme(potion);
  expect(use).toHaveBeenCalledTimes(2);
});
