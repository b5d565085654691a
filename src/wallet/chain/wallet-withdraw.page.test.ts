/*
 * Clicks the confirm button of the withdrawal page three times: with too small a balance, with
 * enough of it but a lost answer, and once more after that. Over all three there may be just one
 * question to the player and one request to the server.
 */
import { TestBed } from '@angular/core/testing';
import { api } from '../../core/api';
import { TokenData } from '../../core/data/token-data';
import { TokenType } from '../../core/enums/token-type';
import { fakeServer } from '../../core/rpc/fake-server';
import type { AlertButton } from '../../framework/box/alert-box.component';
import { pageHelp } from '../../framework/page-help';
import { PageRef } from '../../framework/pages';
import { WalletWithdrawPage } from './wallet-withdraw.page';

it('reads a balance again that didn’t suffice, and sends nothing again after a lost answer', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  vi.spyOn(pageHelp, 'alertMsg').mockReturnValue();
  fakeServer({ 'blockChain.getFeeForWithdrawFee': () => ({ config: { feeRatio: 100, feeMin: 1 } }) });
  const held = vi.spyOn(TokenData.inst.getUserTokenInfoItem(TokenType.QXT), 'getData');
  held.mockResolvedValue({ balance: 50 } as never);
  const lost = { error: { code: -1, message: 'post error: lost' } };
  const send = vi.spyOn(api.blockChain, 'requestForWithdraw').mockResolvedValue(lost);
  // Answers the question at once by calling the handler of the last button, the one that goes on.
  const confirm = vi.spyOn(pageHelp, 'alert').mockImplementation(({ buttons }) => {
    (buttons?.at(-1) as AlertButton).handler?.('');
  });
  TestBed.configureTestingModule({
    providers: [{ provide: PageRef, useValue: new PageRef({ currencyType: TokenType.QXT }) }],
  });
  const page = TestBed.createComponent(WalletWithdrawPage).componentInstance;
  // With this fee rule 80 costs max(1, 80 × 100 / 10000 = 0.8) = 1, so 81 is needed: too much for
  // 50, but within 90.
  Object.assign(page, { address: '0x12', withdrawNum: 80 });
  await page.load();
  held.mockResolvedValue({ balance: 90 } as never);
  page.confirmWithdrawClick();
  expect(confirm).not.toHaveBeenCalled();
  // The refused click starts load without awaiting it, so the new balance has to be waited for.
  await vi.waitFor(() => expect(page.userTokenNum).toBe(90));
  page.confirmWithdrawClick();
  await vi.waitFor(() => expect(page.withdrawNum).toBeNull());
  // An emptied amount no longer passes checkWithdrawal, so this click can't lead to a second
  // question or request.
  page.confirmWithdrawClick();
  expect([confirm.mock.calls.length, send.mock.calls.length]).toEqual([1, 1]);
});
