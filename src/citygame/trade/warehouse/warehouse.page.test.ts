import { TestBed } from '@angular/core/testing';
import { api } from '../../../core/api';
import { pageHelp } from '../../../framework/page-help';
import { type ResourceRow, cityGameMethod } from '../../data';
import { CityGameWarehouse } from './warehouse.page';

it('offers no goods by their old numbers while nobody knows what has become of the last use', async () => {
  const potion = { resId: 9601, resName: '药水', remainNum: 5, canUse: true } as ResourceRow;
  vi.spyOn(console, 'error').mockReturnValue();
  vi.spyOn(pageHelp, 'alertMsg').mockReturnValue();
  vi.spyOn(pageHelp, 'userInfoOrToLoginPage').mockResolvedValue({ id: 7 } as never);
  vi.spyOn(cityGameMethod, 'updateResState').mockReturnValue();
  const read = vi.spyOn(cityGameMethod, 'getResourcesAndConifgs');
  read.mockResolvedValue({ res: [potion], house: { totalSize: 9, curSize: 1 } } as never);
  vi.spyOn(api.cityGamePlayer, 'getPlayerEquip').mockResolvedValue({ result: { equipList: [] } } as never);
  const lost = { error: { code: -1, message: 'post error: lost' } };
  vi.spyOn(api.cityGameCompany, 'useProps').mockResolvedValue(lost);
  const page = TestBed.createComponent(CityGameWarehouse).componentInstance;
  await page.initResource();
  expect(page.resources).toBeDefined();
  read.mockRejectedValue(new Error('lost'));
  await page.useItme(potion);
  await vi.waitFor(() => expect(page.resources).toBeUndefined());
  expect(page.reading.failure).toBeTruthy(); // with a button that asks again
});
