import { TestBed } from '@angular/core/testing';
import { api } from '../../../core/api';
import { SpecialResType } from '../../data';
import { CompanyFrame } from '../company-frame';
import { CompanyStock } from '../company-stock';
import { CompanyFundsBox } from './funds-box';

it('goes on saying that no answer came when the player taps once more', async () => {
  const lost = { error: { code: -1, message: 'post error: lost' } };
  const deposit = vi.spyOn(api.cityGameCompany, 'deposit').mockResolvedValue(lost);
  const stock = { goldNum: {}, refresh: vi.fn() };
  TestBed.configureTestingModule({ providers: [CompanyFrame, { provide: CompanyStock, useValue: stock }] });
  TestBed.inject(CompanyFrame).source = { id: 3, level: 1, player: { id: 12 } } as never;
  const fixture = TestBed.createComponent(CompanyFundsBox);
  fixture.componentRef.setInput('taxes', {});
  fixture.detectChanges();
  const box = fixture.componentInstance;
  box.goldConfirm(true, SpecialResType.coin);
  box.putIn = 12;
  await box.goldChange();
  await box.goldChange();
  expect(deposit).toHaveBeenCalledOnce();
  expect(box.moving.fault).toContain('没有收到回复');
});
