import { TestBed } from '@angular/core/testing';
import { TokenData } from '../../core/data/token-data';
import { TokenType } from '../../core/enums/token-type';
import { fakeServer } from '../../core/rpc/fake-server';
import { PageRef } from '../../framework/pages';
import { TransferPage } from './transfer.page';

it('reads a balance again that didn’t suffice: somebody may have sent the rest', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  fakeServer({});
  const item = TokenData.inst.getUserTokenInfoItem(TokenType.QXS);
  const held = vi.spyOn(item, 'getData').mockResolvedValue({ balance: 50 } as never);
  const providers = [{ provide: PageRef, useValue: new PageRef({ tokenType: TokenType.QXS }) }];
  TestBed.configureTestingModule({ providers });
  const page = TestBed.createComponent(TransferPage).componentInstance;
  const rule = { tokenType: TokenType.QXS, minValue: 1, maxValue: 1000, maxDecimal: 2, feeRate: 0, minFeeValue: 0 };
  Object.assign(page, { value: '80', config: { tokens: [rule] } });
  await page.initUserTokenData();
  expect(page.amount.hint).toBe('余额不足');
  held.mockResolvedValue({ balance: 90 } as never);
  await page.tranfer();
  await vi.waitFor(() => expect(page.amount.value).toBe(80));
});
