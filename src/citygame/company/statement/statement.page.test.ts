/*
 * Runs the statement page against a fake server and a fixed clock. The first tests follow the way
 * from the page's parameters through the company list to a single report request; the last one
 * moves the clock past midnight and looks at what the day picker is offered.
 */
import { TestBed } from '@angular/core/testing';
import { DeviceData } from '../../../core/data/device-data';
import { UserData } from '../../../core/data/user-data';
import { fakeServer } from '../../../core/rpc/fake-server';
import { pageHelp } from '../../../framework/page-help';
import { type Args, PageRef } from '../../../framework/pages';
import { RoviVora, cityGameMethod } from '../../data';
import { CityGameCompanyStatement } from './statement.page';

/**
 * The type ids become 1031 and 1053: above 1000, so that the page doesn't drop them as special
 * types.
 */
const company = (playerCompanyId: number, companyConfigName: string) => ({
  ...{ playerCompanyId, companyConfigName, companyName: '', companyConfigId: 1000 + playerCompanyId },
  ...{ level: 1, mode: RoviVora.CompanyMode.PVE },
});

it.each([
  ['the company that the player comes from', { id: 53 }, 53],
  ['his first one when he comes from none of his own', { id: 99 }, 31],
  ['his first one when nobody says which', undefined, 31],
])('begins with %s', async (_, params, id) => {
  const { asked } = fakeServer({ 'cityGameCompany.getCompanyReportForms': () => ({ report: {} }) });
  vi.spyOn(UserData.inst.userInfo, 'getData').mockResolvedValue({ id: 1, phone: '13812345678' });
  vi.spyOn(cityGameMethod, 'getQRCodeInvitation').mockResolvedValue('');
  vi.spyOn(cityGameMethod, 'getCompanyAndConfigList').mockResolvedValue([company(31, '农场'), company(53, '餐厅')]);
  TestBed.configureTestingModule({ providers: [{ provide: PageRef, useValue: new PageRef(params) }] });
  const page = TestBed.createComponent(CityGameCompanyStatement).componentInstance;
  page.ngOnInit();
  // Loading goes on after ngOnInit has returned, hence the wait until the form is there.
  await vi.waitFor(() => expect(page.curForm?.playerCompanyId).toBe(id));
  // The array has to match in length too: a second request, say for the first company before the
  // right one, would fail here.
  expect(asked('cityGameCompany.getCompanyReportForms')).toMatchObject([{ playerCompanyId: id }]);
});

it('offers the day that has just ended, also on a page that was open at midnight', async () => {
  // The clock has to stand before the page is created, because the chosen day is set with its
  // fields: at 23:58 on the 31st that is the 30th.
  const clock = vi.spyOn(DeviceData.inst, 'timeOfServerMS').mockReturnValue(Date.parse('2026-12-31T23:58+08:00'));
  const pick = vi.spyOn(pageHelp, 'modal').mockResolvedValue(undefined);
  TestBed.configureTestingModule({ providers: [{ provide: PageRef, useValue: new PageRef(undefined) }] });
  const page = TestBed.createComponent(CityGameCompanyStatement).componentInstance;
  clock.mockReturnValue(Date.parse('2027-01-01T00:01+08:00'));
  await page.openDateTime();
  const { chosen, wheels } = pick.mock.lastCall![1] as unknown as Args<'WheelsPage'>[0];
  // Dates far outside the range make the wheels settle on its two ends. From 1 January these are
  // 25 and 31 December, while the chosen day is still the 30th.
  const days = [wheels(['0000', '01', '01']).values, chosen, wheels(['9999', '12', '31']).values];
  expect(days.map(day => day.join('-'))).toEqual(['2026-12-25', '2026-12-30', '2026-12-31']);
});
