/*
 * Checks that an amount refused for want of balance makes the page read the balance again, so the
 * same input can pass at the next tap.
 */
import { TestBed } from '@angular/core/testing';
import { TokenData } from '../../core/data/token-data';
import { TokenType } from '../../core/enums/token-type';
import { pageHelp } from '../../framework/page-help';
import { ShareBonusPage } from './share-bonus.page';

it('reads a balance again that didn’t suffice: a withdrawal may have come back', async () => {
  const asked = vi.spyOn(pageHelp, 'alert').mockReturnValue(undefined as never);
  const held = vi.spyOn(TokenData.inst.getUserTokenInfoItem(TokenType.CNY), 'getData');
  held.mockResolvedValue({ balance: 50 } as never);
  const page = TestBed.createComponent(ShareBonusPage).componentInstance;
  await page.initUserBonus();
  page.withdrawUserVal = '80';
  // The typed 80 is over 50 and gets the refusal; the read after it gives 90, and the second tap
  // asks for confirmation.
  held.mockResolvedValue({ balance: 90 } as never);
  page.withdrawBonusClick();
  await vi.waitFor(() => expect(page.balance).toBe(90));
  page.withdrawBonusClick();
  expect(asked.mock.calls).toMatchObject([[{ subTitle: '提现金额不能大于余额' }], [{ title: '确认提现' }]]);
});
