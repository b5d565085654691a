/*
 * Checks what the funds box keeps and what it clears when answers are lost or late. Deposits are
 * mocked and the stock is a stub without figures, so only the box's own handling of amount and
 * message is at stake.
 */
import { TestBed } from '@angular/core/testing';
import { api } from '../../../core/api';
import { SpecialResType } from '../../data';
import { CompanyFrame } from '../company-frame';
import { CompanyStock } from '../company-stock';
import { CompanyFundsBox } from './funds-box';

const lost = { error: { code: -1, message: 'post error: lost' } };
function open() {
  const stock = { goldNum: {}, refresh: vi.fn() };
  TestBed.configureTestingModule({ providers: [CompanyFrame, { provide: CompanyStock, useValue: stock }] });
  TestBed.inject(CompanyFrame).source = { id: 3, level: 1, player: { id: 12 } } as never;
  const fixture = TestBed.createComponent(CompanyFundsBox);
  document.body.append(fixture.nativeElement as HTMLElement);
  // The input is required and the template reads it for withdrawals, so it is set before the first
  // change detection.
  fixture.componentRef.setInput('taxes', { of: () => '--' });
  fixture.detectChanges();
  return { fixture, box: fixture.componentInstance };
}

it('goes on saying that no answer came when the player taps once more', async () => {
  const deposit = vi.spyOn(api.cityGameCompany, 'deposit').mockResolvedValue(lost);
  const { box } = open();
  box.goldConfirm(true, SpecialResType.coin);
  box.putIn = 12;
  await box.goldChange();
  // The amount was emptied after the lost answer, so this tap counts as 0 and sends nothing; the
  // message that is already there stays.
  await box.goldChange();
  expect(deposit).toHaveBeenCalledOnce();
  expect(box.moving.fault).toContain('没有收到回复');
});

it('leaves the next amount alone that the player types before the last one has arrived', async () => {
  let answer = (_: object) => {};
  vi.spyOn(api.cityGameCompany, 'deposit').mockReturnValue(new Promise(resolve => (answer = resolve)));
  const { box, fixture } = open();
  const show = () => {
    fixture.changeDetectorRef.markForCheck();
    fixture.detectChanges();
  };
  box.goldConfirm(true, SpecialResType.coin);
  show();
  box.putIn = 12;
  // Not awaited: the deposit of 12 hangs until it is answered below.
  const moved = box.goldChange();
  box.close();
  show();
  // Opening for the other money starts a new entry while the first sum is still on its way.
  box.goldConfirm(true, SpecialResType.diamond);
  show();
  box.putIn = 50;
  answer({ result: {} });
  await moved;
  // The late answer belongs to the earlier opening and must not empty the field that now holds 50.
  expect(box.putIn).toBe(50);
});
