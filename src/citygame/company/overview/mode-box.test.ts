/*
 * Checks that the boxes for mode and rent never work with an outdated price or stock. Each test
 * puts an old cost list into the box, lets `assemblyCostRes` answer with a newer one and then
 * confirms. The price a box shows is thus set apart from the one it reads while confirming.
 */
import { TestBed } from '@angular/core/testing';
import { api } from '../../../core/api';
import { type CostRow, CompanyOpeningType, cityGameMethod } from '../../data';
import { CompanyFrame } from '../company-frame';
import { CompanyLoader } from '../company-loader';
import { CompanyModeBox } from './mode-box';
import { CompanyRentBox } from './rent-box';

/**
 * One row in the form the boxes show: `cost` is what is asked, `my` what the player owns. By
 * default 900 covers any price used here.
 */
const price = (cost: number, my = 900) => [{ resId: 1, name: '钻石', cost, my } as CostRow];
function company() {
  // The mode box calls `updateAll` after a switch, so the stub must have it.
  TestBed.configureTestingModule({
    providers: [CompanyFrame, { provide: CompanyLoader, useValue: { updateAll: vi.fn() } }],
  });
  const frame = TestBed.inject(CompanyFrame);
  frame.source = { id: 1031, state: CompanyOpeningType.open } as CompanyFrame['source'];
  return frame;
}

it('changes the mode only for the price that stood in the box: the manager may have raised wages since', async () => {
  const told = vi.spyOn(company(), 'tellFault').mockReturnValue();
  vi.spyOn(api.cityGameCompany, 'getSwitchCompanyModeCost').mockResolvedValue({ result: {} });
  const send = vi.spyOn(api.cityGameCompany, 'switchCompanyModel').mockResolvedValue({ result: {} });
  vi.spyOn(cityGameMethod, 'assemblyCostRes').mockResolvedValue(price(80));
  const fixture = TestBed.createComponent(CompanyModeBox);
  // Builds the view; the box needs its popup when it closes.
  fixture.detectChanges();
  const box = fixture.componentInstance;
  // The player saw 30, while the reading before sending finds 80.
  box.modeCostList = price(30);
  await box.changeModeSend();
  expect(told).toHaveBeenCalledOnce();
  expect(send).not.toHaveBeenCalled();
  expect(box.modeCostList).toEqual(price(80));
  // The first attempt has put 80 into the box. Now the seen and the current price agree, and the
  // switch is sent.
  await box.changeModeSend();
  expect(send).toHaveBeenCalledOnce();
});

it('counts again what didn’t suffice for another mode or for the rent: money may have come since', async () => {
  const frame = company();
  vi.spyOn(frame, 'may').mockReturnValue(true);
  vi.spyOn(api.cityGameCompany, 'getSwitchCompanyModeCost').mockResolvedValue({ result: {} });
  const stock = vi.spyOn(cityGameMethod, 'assemblyCostRes').mockResolvedValue(price(80, 50));
  // Typed as `object` because the two classes have nothing in common here; the casts below give
  // them their types back.
  const [mode, rent] = [CompanyModeBox, CompanyRentBox].map(type => TestBed.createComponent<object>(type));
  for (const box of [mode, rent]) box.detectChanges();
  const modeBox = mode.componentInstance as CompanyModeBox;
  const rentBox = rent.componentInstance as CompanyRentBox;
  modeBox.modeCostList = price(80, 50);
  rentBox.renewHandle();
  await vi.waitFor(() => expect(rentBox.upnotice).toBe('资源不足，无法进行'));
  // From now on the player owns 900 instead of 50, which covers the 80.
  stock.mockResolvedValue(price(80));
  await modeBox.changeModeSend();
  await rentBox.upConfirm();
  // Confirming with too little only starts a new reading in the mode box and doesn't wait for it.
  await vi.waitFor(() => expect([modeBox.modeCostList, rentBox.upCostList]).toEqual([price(80), price(80)]));
  expect([modeBox.fault, rentBox.upnotice]).toEqual(['', '']);
});
