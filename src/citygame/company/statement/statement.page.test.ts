import { TestBed } from '@angular/core/testing';
import { UserData } from '../../../core/data/user-data';
import { fakeServer } from '../../../core/rpc/fake-server';
import { PageRef } from '../../../framework/pages';
import { RoviVora, cityGameMethod } from '../../data';
import { CityGameCompanyStatement } from './statement.page';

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
  await vi.waitFor(() => expect(page.curForm?.playerCompanyId).toBe(id));
  expect(asked('cityGameCompany.getCompanyReportForms')).toMatchObject([{ playerCompanyId: id }]);
});
