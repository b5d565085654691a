import { TestBed } from '@angular/core/testing';
import { api } from '../../../core/api';
import { type CostRow, CompanyOpeningType, cityGameMethod } from '../../data';
import { CompanyFrame } from '../company-frame';
import { CompanyLoader } from '../company-loader';
import { CompanyModeBox } from './mode-box';

it('changes the mode only for the price that stood in the box: the manager may have raised wages since', async () => {
  TestBed.configureTestingModule({
    providers: [CompanyFrame, { provide: CompanyLoader, useValue: { updateAll: vi.fn() } }],
  });
  const frame = TestBed.inject(CompanyFrame);
  frame.source = { id: 1031, state: CompanyOpeningType.open } as CompanyFrame['source'];
  const told = vi.spyOn(frame, 'tellFault').mockReturnValue();
  vi.spyOn(api.cityGameCompany, 'getSwitchCompanyModeCost').mockResolvedValue({ result: {} });
  const send = vi.spyOn(api.cityGameCompany, 'switchCompanyModel').mockResolvedValue({ result: {} });
  const price = (cost: number) => [{ resId: 1, name: '钻石', cost, my: 900 } as CostRow];
  vi.spyOn(cityGameMethod, 'assemblyCostRes').mockResolvedValue(price(80));
  const fixture = TestBed.createComponent(CompanyModeBox);
  fixture.detectChanges();
  const box = fixture.componentInstance;
  box.modeCostList = price(30);
  await box.changeModeSend();
  expect(told).toHaveBeenCalledOnce();
  expect(send).not.toHaveBeenCalled();
  expect(box.modeCostList).toEqual(price(80));
  await box.changeModeSend();
  expect(send).toHaveBeenCalledOnce();
});
