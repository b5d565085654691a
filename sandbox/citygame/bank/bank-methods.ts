import type { BankUser, LoanDetail } from '../../../src/core/api/city-game-company';
import { LoanState, StoreHouseType } from '../../../src/core/enums/city-game';
import { safeDiv } from '../../../src/core/util/decimals';
import { toFixed } from '../../../src/core/util/numbers';
import { dayOf, startOfDay } from '../../clock';
import type { Call, Methods } from '../../contract';
import { Refusal } from '../../refusal';
import type { Company } from '../companies/companies';
import { companyToOwn, companyToSee } from '../companies/rights';
import { select } from '../../list-query';
import type { Account } from './bank';
import { Loan, highestRate, pledge } from './loans';

type BankMethods = Methods<'cityGameCompany'>;

function customer({ bank, userId, cardNumber, openedS, ...money }: Account, { world }: Call): BankUser {
  return {
    ...bank.terms,
    playerCompanyId: bank.company.id,
    companyName: bank.company.name,
    userId,
    nickName: world.cityGame.people.nameOf(userId),
    createTimeS: openedS,
    bankCardIdStr: cardNumber,
    amount: money.amount,
    justSaveAmount: money.justSaved,
    totalInterest: money.interest,
  };
}

/** Customers and their money. */
export const depositMethods: BankMethods = {
  getBankList: ({ minCompanyLevel, ...query }, { world }) => ({
    banks: select(
      world.cityGame.banks.open
        .filter(({ company }) => company.level >= minCompanyLevel)
        .map(({ accounts, company, deposits, terms }) => ({
          ...terms,
          playerCompanyId: company.id,
          companyName: company.name,
          customerNum: accounts.length,
          totalAmount: deposits,
        })),
      query,
    ),
  }),
  /** One's own accounts and those at one's bank; anybody else's only for who knows the card's number. */
  getBankUserList({ keys = [], ...query }, call) {
    const { session, world } = call;
    const knows = ({ cardNumber }: Account) =>
      keys.some(({ key, value }) => key === 'bankCardIdStr' && value === cardNumber);
    const accounts = world.cityGame.banks.all
      .flatMap(bank => bank.accounts)
      .filter(account => [account.userId, account.bank.company.bossId].includes(session.me.id) || knows(account));
    const bankUsers = accounts.map(account => customer(account, call));
    return { bankUsers: select(bankUsers, { ...query, keys }) };
  },
  saveMoneyToBank({ playerCompanyId, amount }, { world, session }) {
    world.cityGame.banks.save(session.me.id, playerCompanyId, amount);
    return {};
  },
  takeOutMoneyFromBank({ playerCompanyId, amount }, { world, session }) {
    const { banks } = world.cityGame;
    banks.takeOut(banks.account(session.me.id, playerCompanyId), amount);
    return {};
  },
  bankTransferAccount({ fromPlayerCompanyId, fromUserId, toPlayerCompanyId, toUserId, amount }, { world, session }) {
    if (Number(fromUserId) !== session.me.id) throw new Refusal(-1, 'Permission denied');
    const { banks } = world.cityGame;
    banks.transfer(banks.account(fromUserId, fromPlayerCompanyId), banks.account(toUserId, toPlayerCompanyId), amount);
    return {};
  },
  getBankMoneyRecord({ playerCompanyId, seeObjectType, userId, operaType, ...query }, call) {
    const { banks, people } = call.world.cityGame;
    const whole = Number(seeObjectType) === StoreHouseType.Company;
    if (whole) companyToSee(playerCompanyId, call);
    else if (Number(userId) !== call.session.me.id) throw new Refusal(-1, 'Permission denied');
    const records = banks.records
      .filter(({ account }) => account.bank.company.id === Number(playerCompanyId))
      .filter(({ account }) => whole || account.userId === Number(userId))
      .filter(record => operaType == null || record.operaType === Number(operaType))
      .map(({ account, desc, ...record }) => ({
        ...record,
        desc: whole ? people.nameOf(account.userId) + desc : desc,
      }));
    return { records: select(records, query) };
  },
};

/** What a bank's owner sees and decides. */
export const ownerMethods: BankMethods = {
  getBankInfo({ playerCompanyId }, call) {
    const { banks, loans } = call.world.cityGame;
    const bank = banks.byId(companyToSee(playerCompanyId, call).id);
    const running = loans.runningAt(bank);
    return {
      bankInfo: {
        ...bank.terms,
        flowAmount: bank.own,
        loaningNum: running.length,
        sumLoanAmount: running.reduce((sum, { amount }) => sum + amount, 0),
        canLoanAmount: bank.lendable,
        customerSaveAmount: bank.deposits,
        noMoveAmount: bank.reserved,
      },
    };
  },
  updateBankRate({ playerCompanyId, rate }, call) {
    const { banks, clock } = call.world.cityGame;
    const midnight = startOfDay(dayOf(clock.nowMS) + 1) / 1000;
    banks.byId(companyToOwn(playerCompanyId, call).id).setRate(rate, midnight);
    return {};
  },
  updateBankTransferFee({ playerCompanyId, ...fees }, call) {
    call.world.cityGame.banks.byId(companyToOwn(playerCompanyId, call).id).setFees(fees);
    return {};
  },
  acceptLoanRequest({ playerCompanyId, loanPlayerCompanyId }, call) {
    const { banks, companies, loans } = call.world.cityGame;
    const borrower = companies.byId(loanPlayerCompanyId);
    if (!borrower) throw new Refusal(2060, '没有找到该公司');
    loans.grant(banks.byId(companyToOwn(playerCompanyId, call).id), borrower);
    return {};
  },
};

/** The company, and what it may ask for. */
function borrowerRecord(borrower: Company, { world }: Call) {
  const { value, limit } = pledge(borrower);
  return {
    companyId: borrower.companyId,
    companyLevel: borrower.level,
    companyName: borrower.name,
    nickName: world.cityGame.people.nameOf(borrower.bossId),
    bossId: borrower.bossId,
    companyValue: value,
    canLoanMaxAmount: limit,
    maxLoanRate: highestRate,
  };
}
const loanRecord = ({ borrower, bank, interest, ...loan }: Loan, call: Call) => ({
  ...borrowerRecord(borrower, call),
  ...loan,
  playerCompanyId: borrower.id,
  acceptPlayerCompanyId: bank?.company.id,
  acceptCompanyId: bank?.company.id,
  acceptCompanyName: bank?.company.name,
  loanInterest: interest,
  dayRate: toFixed(safeDiv(loan.rate, loan.loanDays), 8),
});

export const loanMethods: BankMethods = {
  /** Asked for one company's loan of one state, and for no page, it answers in any case with what the company may borrow. */
  getLoanList(query, call) {
    const { companies, loans } = call.world.cityGame;
    const found: LoanDetail[] = select(
      loans.all.map(loan => loanRecord(loan, call)),
      query,
    );
    const asked = (name: string) => query.keys?.find(({ key }) => key === name)?.value;
    const company = companies.byId(Number(asked('playerCompanyId')));
    if (found.length || query.pageSize || !company || asked('state') == null) return { loanDetailList: found };
    const none = { playerCompanyId: 0, amount: 0, loanDays: 0, rate: 0, dayRate: 0, state: LoanState.LoanRequest };
    return { loanDetailList: [{ ...borrowerRecord(company, call), ...none }] };
  },
  publishLoanRequest({ playerCompanyId, amount, loanDays, rate }, call) {
    call.world.cityGame.loans.request(companyToOwn(playerCompanyId, call), amount, loanDays, rate);
    return {};
  },
  cancelLoan({ playerCompanyId }, call) {
    call.world.cityGame.loans.cancel(companyToOwn(playerCompanyId, call));
    return {};
  },
};
