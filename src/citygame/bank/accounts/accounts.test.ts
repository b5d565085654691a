/*
 * Checks the bank accounts from the plain row helpers up to the whole page, with a fake server or
 * a stubbed `fetch` in place of the network. Most cases start from one shared account record and
 * copy it with a few fields changed. Where timing matters, the test holds the answers or the clock
 * in its own hands and releases them in a chosen order.
 */
import { TestBed } from '@angular/core/testing';
import type { BankUser } from '../../../core/api/city-game-company';
import { DeviceData } from '../../../core/data/device-data';
import { fakeServer } from '../../../core/rpc/fake-server';
import { pageHelp } from '../../../framework/page-help';
import { PageRef } from '../../../framework/pages';
import { amountFault } from '../amounts';
import { CityGamePersonDepositPage } from './accounts.page';
import { DepositBox } from './deposit-box';
import { Payee } from './payee';
import { bankCardRow, transferFee } from './rows';
import { TransferBox } from './transfer-box';

/**
 * Rates are fractions here and percent in the rows: 0.0015 is shown as 0.15. The next rate begins
 * at second 5400, an hour and a half after zero.
 */
const account: BankUser = {
  playerCompanyId: 12,
  companyName: '鼎新银行',
  userId: 1,
  nickName: '沈知意',
  createTimeS: 0,
  bankCardIdStr: '6120000000000001',
  amount: 1000.1,
  justSaveAmount: 0.2,
  totalInterest: 3,
  rate: 0.0015,
  nextRate: 0.0018,
  nextRateExecuteTimeS: 5400,
  transferFeeRate: 0.001,
  crossBankTransferFeeRate: 0.005,
};

it('shows an announced rate until it begins, by the server’s clock', () => {
  expect(bankCardRow(account, 0)).toMatchObject({ rate: '0.15', nextRate: '0.18' });
  // The very second of the change counts as begun: 5400 > 5400 is false, so the row has no next
  // rate.
  expect(bankCardRow(account, 5400)).not.toHaveProperty('nextRate');
});
it('counts down to an announced rate while the page stays open, and shows the new one when it begins', async () => {
  // Its methods do nothing, so no size is ever reported to the page.
  vi.stubGlobal(
    'ResizeObserver',
    class {
      observe() {}
      disconnect() {}
    },
  );
  // One millisecond past zero leaves 5,399,999 ms, a little less than an hour and a half, hence 29
  // minutes below and not 30.
  const clock = vi.spyOn(DeviceData.inst, 'timeOfServerMS').mockReturnValue(1);
  vi.spyOn(pageHelp, 'userInfoOrToLoginPage').mockResolvedValue({ id: 1, phone: '13812345678' });
  // The fake server reads this variable at each request, so a new value reaches the page with its
  // next fetch.
  let user = account;
  fakeServer({ 'cityGameCompany.getBankUserList': () => ({ bankUsers: [user] }) });
  TestBed.configureTestingModule({ providers: [{ provide: PageRef, useValue: new PageRef(undefined) }] });
  const fixture = TestBed.createComponent(CityGamePersonDepositPage);
  const host = fixture.nativeElement as HTMLElement;
  // Each try runs change detection before it looks, since answers come later and the text must be
  // rendered anew.
  const shows = (text: string) =>
    vi.waitFor(() => (fixture.detectChanges(), expect(host.querySelector('.deals')?.textContent).toContain(text)));
  // Creates the view first: `reloadCard` reads the two boxes as required view children, which
  // throw while they don't exist.
  fixture.detectChanges();
  fixture.componentInstance.willEnter();
  await shows('新利率0.18%，还有1小时29分钟生效');
  // 5,400,000 − 5,340,000 leaves 60,000 ms, one minute.
  clock.mockReturnValue(5_340_000);
  await shows('还有1分钟生效');
  // Changed before the clock, so that a fetch made at the moment of change finds the new rate.
  // `willEnter` isn't called again: the page has to ask by itself.
  user = { ...account, rate: 0.0018 };
  clock.mockReturnValue(5_400_000);
  await shows('利率：0.18%');
  expect(host.textContent).not.toContain('新利率');
});

it('adds up what is on a card, also when the record lacks a part', () => {
  // 1000.1 + 0.2 makes 1000.3, which reaches the first step of 1000 but not that of 10,000, hence
  // face 1.
  expect(bankCardRow(account, 0)).toMatchObject({ restNumStr: '1,000.3', face: 1 });
  // The cast is needed because the type demands both fields. A missing part counts as 0 in the
  // sum, but missing interest is shown as unknown.
  const bare = { ...account, justSaveAmount: undefined, totalInterest: undefined } as unknown as BankUser;
  expect(bankCardRow(bare, 0)).toMatchObject({ restNum: 1000.1, interest: '--' });
});

it('asks the fee of another bank for a card whose number only begins like one’s own', () => {
  const card = bankCardRow(account, 0);
  // Within the bank the fee is 0.1 percent: 100 × 0.1 / 100 = 0.1. Company 123 is another bank,
  // though it begins with 12, and costs 0.5 percent.
  expect(transferFee(card, { playerCompanyId: 12 }, 100)).toBe('0.1');
  expect(transferFee(card, { playerCompanyId: 123 }, 100)).toBe('0.5');
  expect(transferFee(card, { playerCompanyId: 12 }, null)).toBe('--');
});

// An empty text means that the amount has no fault; 0.005 fails for its third decimal.
it.each([
  [null, '输入的金额为无效值'],
  [0, '输入的金额为无效值'],
  [-1, '输入的金额为无效值'],
  [0.005, '金额的数值不超过两位小数'],
  [12.34, ''],
])('an amount of %s: %s', (amount, fault) => expect(amountFault(amount)).toBe(fault));

it('forgets a card’s holder as soon as the number changes, and drops an answer for an earlier number', async () => {
  // Keeps the resolver of each request, so that the test can answer them in any order.
  const answers: ((users: BankUser[]) => void)[] = [];
  fakeServer({
    'cityGameCompany.getBankUserList': () => new Promise(resolve => answers.push(bankUsers => resolve({ bankUsers }))),
  });
  const payee = new Payee();
  const first = payee.look('6120000000000001');
  const second = payee.look('6120000000000002');
  // Both requests must have reached the server before the resolvers can be called by index.
  await vi.waitFor(() => expect(answers).toHaveLength(2));
  expect(payee.looking).toBe(true);
  // The later number is answered first. The answer to the first lookup then finds the counter at 2
  // instead of 1 and is dropped.
  answers[1]([{ ...account, nickName: '周望舒' }]);
  await second;
  answers[0]([account]);
  await first;
  expect(payee).toMatchObject({ looking: false, holder: { nickName: '周望舒' } });
  // Fifteen digits are one too few, so no request is sent. The holder is cleared before the first
  // `await` inside `look`, so it is gone as soon as the call returns.
  void payee.look('612000000000000');
  expect(payee.holder).toBeUndefined();
});

it('has the cards read anew after a lost answer, also for who has closed the box and is told to check them', async () => {
  const told = vi.spyOn(pageHelp, 'alertMsg').mockReturnValue();
  // Does nothing until `fetch` has been called and has put its own reject function here.
  let lose = () => {};
  vi.stubGlobal('fetch', () => new Promise((_, reject) => (lose = () => reject(new TypeError('Failed to fetch')))));
  const fixture = TestBed.createComponent(DepositBox);
  const [box, host] = [fixture.componentInstance, document.body.appendChild(fixture.nativeElement as HTMLElement)];
  const changed = vi.fn();
  box.changed.subscribe(changed);
  // More than the 100 to be saved; with less, or with nothing known, `depositSend` would stop
  // before sending.
  fixture.componentRef.setInput('mine', 500);
  box.open(bankCardRow(account, 0));
  box.depositNum = 100;
  fixture.detectChanges();
  const sent = box.depositSend();
  host.querySelector<HTMLButtonElement>('[aria-label=关闭]')!.click();
  fixture.detectChanges();
  // Calls `lose` on every try, because the first may come before the request has gone out.
  // Rejecting a settled promise again has no effect.
  await vi.waitFor(() => (lose(), expect(told).toHaveBeenCalled()));
  await sent;
  expect(told.mock.lastCall![0]).toContain('请核对');
  expect(box.depositNum).toBeNull(); // another tap would save it once more
  // The amount is within the player's means, so the early `changed` for a shortage doesn't fire;
  // the one after the request remains.
  expect(changed).toHaveBeenCalledOnce();
});

it('takes no digit more into a complete card number: the last one would go, and it might be somebody else’s', () => {
  fakeServer({ 'cityGameCompany.getBankUserList': () => ({ bankUsers: [] }) });
  const box = TestBed.createComponent(TransferBox).componentInstance;
  // Stands for a 9 typed after `612` of a complete number: 17 digits, with the caret at 4. The box
  // must take out that 9 and put the caret back to 3, and not cut off the final 1.
  const field = Object.assign(document.createElement('input'), { value: '61290000000000001' });
  field.setSelectionRange(4, 4);
  box.typeCredit(field);
  expect([box.creditId, field.value, field.selectionEnd]).toEqual(['6120000000000001', '6120000000000001', 3]);
});
