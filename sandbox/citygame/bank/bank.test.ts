import { expect, it } from 'vitest';
import { LoanState, StoreHouseType } from '../../../src/core/enums/city-game';
import { World } from '../../world';
import { amountIn } from '../goods/warehouses';
import { visit } from '../../testing';
import { balanceOf, diamonds } from './bank';

const hourMS = 3_600_000;
const dayMS = 24 * hourMS;

/** Two players, and the first one's bank. */
async function open() {
  const world = new World();
  const { banks, companies, people, warehouses } = world.cityGame;
  const [owner, other] = [await visit(world, '13812345678'), await visit(world, '13900000001')];
  for (const { id } of [owner, other])
    warehouses.move(warehouses.system, people.citizen(id).house, diamonds(1000), '给测试');
  const bank = banks.open.find(({ company }) => company.bossId === owner.id)!;
  const message = async ({ call }: typeof owner, method: string, params: object) =>
    (await call(`cityGameCompany.${method}`, params)).error?.message;
  return { world, owner, other, bank, banks, companies, message };
}

it('keeps a player’s money, pays interest from the next midnight on, and gives it back', async () => {
  const { world, other, bank, message, banks } = await open();
  const playerCompanyId = bank.company.id;
  expect(await message(other, 'saveMoneyToBank', { playerCompanyId, amount: 5000 })).toBe('钻石不足');
  expect(await message(other, 'saveMoneyToBank', { playerCompanyId, amount: 500 })).toBeUndefined();
  const account = banks.account(other.id, playerCompanyId);
  expect(account.cardNumber).toMatch(new RegExp(`^6${playerCompanyId}\\d+$`));
  expect(account.cardNumber).toHaveLength(16);
  world.clock.pass(dayMS);
  expect(balanceOf(account)).toBe(500);
  world.clock.pass(dayMS);
  expect([balanceOf(account), account.interest]).toEqual([501, 1]);

  expect(await message(other, 'takeOutMoneyFromBank', { playerCompanyId, amount: 501.01 })).toBe('存款不足');
  // Also when the bank has lent nearly all of it.
  bank.lend(banks.all[0].company, bank.lendable);
  const before = other.stock(1);
  expect(await message(other, 'takeOutMoneyFromBank', { playerCompanyId, amount: 501 })).toBeUndefined();
  expect([balanceOf(account), other.stock(1)]).toEqual([0, before + 501]);
});

it('moves money between cards and takes the sender’s bank’s fee on top', async () => {
  const { owner, other, bank, banks, message } = await open();
  const [abroad] = banks.all;
  bank.setFees({ transferFeeRate: 0.01, crossBankTransferFeeRate: 0.05 });
  for (const player of [owner, other])
    await message(player, 'saveMoneyToBank', { playerCompanyId: bank.company.id, amount: 100 });
  await message(other, 'saveMoneyToBank', { playerCompanyId: abroad.company.id, amount: 100 });
  const [from, to, far] = [
    banks.account(other.id, bank.company.id),
    banks.account(owner.id, bank.company.id),
    banks.account(other.id, abroad.company.id),
  ];
  const before = { own: bank.own, to: balanceOf(to), vault: amountIn(abroad.vault, 1) };
  const send = (account: typeof to, amount: number) =>
    message(other, 'bankTransferAccount', {
      fromPlayerCompanyId: bank.company.id,
      fromUserId: other.id,
      toPlayerCompanyId: account.bank.company.id,
      toUserId: account.userId,
      amount,
    });
  expect(await send(to, 100)).toBe('账户余额不足以支付转账金额和手续费');
  await send(to, 10);
  await send(far, 20);
  expect(balanceOf(from)).toBe(100 - 10.1 - 21);
  expect([balanceOf(to) - before.to, balanceOf(far)]).toEqual([10, 120]);
  expect(bank.own - before.own).toBeCloseTo(1.1);
  expect(amountIn(abroad.vault, 1) - before.vault).toBeCloseTo(20);
  expect(
    await message(owner, 'bankTransferAccount', {
      fromPlayerCompanyId: abroad.company.id,
      fromUserId: other.id,
      toPlayerCompanyId: bank.company.id,
      toUserId: owner.id,
      amount: 1,
    }),
  ).toBe('Permission denied');
});

it('tells of accounts only their owner, their bank, and whoever knows the number', async () => {
  const { other, owner, bank, banks } = await open();
  const list = async ({ call }: typeof owner, ...keys: object[]) =>
    (await call('cityGameCompany.getBankUserList', { keys, pageNum: 1, pageSize: 100 })).result.bankUsers;
  const ofBank = { key: 'playerCompanyId', value: bank.company.id };
  expect(await list(owner, ofBank)).toHaveLength(bank.accounts.length);
  expect(await list(other, ofBank)).toEqual([]);
  const { cardNumber } = banks.account(owner.id, bank.company.id);
  expect(await list(other, { key: 'bankCardIdStr', value: cardNumber })).toMatchObject([{ userId: owner.id }]);
});

it('announces a new interest for the next midnight', async () => {
  const { world, owner, other, bank, message } = await open();
  const playerCompanyId = bank.company.id;
  expect(await message(other, 'updateBankRate', { playerCompanyId, rate: 0.01 })).toBe('Permission denied');
  expect(await message(owner, 'updateBankRate', { playerCompanyId, rate: -0.01 })).toBe('设置的利率为无效值');
  await message(owner, 'updateBankRate', { playerCompanyId, rate: 0.01 });
  expect(bank.terms).toMatchObject({ rate: 0.002, nextRate: 0.01 });
  world.clock.pass(bank.terms.nextRateExecuteTimeS * 1000 - world.clock.nowMS);
  expect(bank.terms.rate).toBe(0.01);
});

it('follows a loan from the request to its end', async () => {
  const { world, owner, other, bank, companies, message } = await open();
  const { loans } = world.cityGame;
  const [company] = companies.of(other.id);
  const ask = (amount: number) =>
    message(other, 'publishLoanRequest', { playerCompanyId: company.id, amount, loanDays: 3, rate: 0.05 });
  const probe = async (state: LoanState) => {
    const keys = [
      { key: 'playerCompanyId', value: company.id },
      { key: 'state', value: state },
    ];
    return (await other.call('cityGameCompany.getLoanList', { keys })).result.loanDetailList;
  };
  const [{ playerCompanyId, canLoanMaxAmount, maxLoanRate }] = await probe(LoanState.LoanRequest);
  expect([playerCompanyId, maxLoanRate]).toEqual([0, 0.1]);
  expect(await ask(canLoanMaxAmount + 1)).toBe('超出可贷款额度');
  expect(await ask(100)).toBeUndefined();
  expect(await ask(100)).toBe('每个公司只能有一笔进行中的贷款业务');
  await message(other, 'cancelLoan', { playerCompanyId: company.id });
  await ask(200);
  expect(await probe(LoanState.LoanRequest)).toMatchObject([{ playerCompanyId: company.id, loanInterest: 10 }]);

  const before = { lendable: bank.lendable, money: amountIn(company.house, 1) };
  const grant = { playerCompanyId: bank.company.id, loanPlayerCompanyId: company.id };
  expect(await message(owner, 'acceptLoanRequest', grant)).toBeUndefined();
  expect(await message(owner, 'acceptLoanRequest', grant)).toBe('该贷款申请已经结束');
  expect(bank.lendable).toBeCloseTo(before.lendable - 200);
  expect(amountIn(company.house, 1) - before.money).toBe(200);

  // Without the interest it can't pay back.
  const { warehouses } = world.cityGame;
  warehouses.move(warehouses.system, company.house, diamonds(10), '');
  world.clock.pass(3 * dayMS);
  expect(loans.of(company, LoanState.RepayComplete)).toMatchObject({ bank, amount: 200 });
  expect(amountIn(company.house, 1)).toBe(before.money);

  await ask(200);
  world.clock.pass(hourMS);
  expect(loans.of(company, LoanState.Loaning)?.bank?.company.bossId).not.toBe(owner.id);
  world.clock.pass(3 * dayMS);
  expect([loans.of(company, LoanState.Violate)?.amount, amountIn(company.house, 1)]).toEqual([200, 0]);
  const [{ desc }] = world.cityGame.events.of(StoreHouseType.Person, other.id);
  expect(desc).toContain('应还');
});

it('lends on the worth that the owner reads in his overview', async () => {
  const { owner, companies } = await open();
  const { manageCompany } = (await owner.call('cityGameCompany.getManageCompanyList', { bossId: owner.id, cityId: 1 }))
    .result;
  for (const { id } of companies.of(owner.id, 1)) {
    const keys = [
      { key: 'playerCompanyId', value: id },
      { key: 'state', value: LoanState.LoanRequest },
    ];
    const [loan] = (await owner.call('cityGameCompany.getLoanList', { keys })).result.loanDetailList;
    const { companyValue } = manageCompany.find((company: { id: number }) => company.id === id);
    expect([loan.companyValue, companyValue > 0]).toEqual([companyValue, true]);
  }
});
