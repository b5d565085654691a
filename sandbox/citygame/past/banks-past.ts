import { LoanState } from '../../../src/core/enums/city-game';
import { dayOf, startOfDay } from '../../clock';
import { Bank, diamonds } from '../bank/bank';
import type { CityBooks } from '../city-books';
import { residents } from '../people/residents';

const hourMS = 3_600_000;
const days = 12;
/** Of the residents' banks, the larger ones first: level, daily interest and fees. */
const offers = [
  { level: 7, rate: 0.0015, transferFeeRate: 0.001, crossBankTransferFeeRate: 0.005 },
  { level: 6, rate: 0.0012, transferFeeRate: 0, crossBankTransferFeeRate: 0.004 },
  { level: 5, rate: 0.0018, transferFeeRate: 0.002, crossBankTransferFeeRate: 0.008 },
];

/** What banks and their customers did in the last days. The first player has a bank of her own, and cards at others. */
export function settleBanks(game: CityBooks) {
  const { accounts, banks, clock, loans, residentsLoans, warehouses } = game;
  const [first, second] = accounts.all.map(({ id }) => id);
  offers.forEach(({ level, ...terms }, index) => {
    const bank = banks.all[index];
    bank.company.level = level;
    Object.assign(bank.terms, terms, { nextRate: terms.rate });
  });
  const own = banks.open.find(({ company }) => company.bossId === first)!;
  Object.assign(own.terms, { rate: 0.002, nextRate: 0.002 });
  const [large, other] = banks.all;

  const bring = (userId: number, { company }: Bank, num: number) => {
    const { house } = game.people.citizen(userId);
    warehouses.move(warehouses.system, house, diamonds(num), '生意收入');
    banks.save(userId, company.id, num);
  };
  for (const bank of banks.all) {
    const capital = diamonds(bank.company.level * 4000);
    clock.at(clock.nowMS - (days + 1) * 24 * hourMS, () =>
      warehouses.move(warehouses.system, bank.company.house, capital, '股东出资'),
    );
  }

  /** What else happened, by the days that have passed since. */
  const happened: Record<number, () => void> = {
    11: () => bring(first, large, 12_800),
    10: () => lend(3),
    9: () => lend(3),
    8: () => bring(second, other, 600),
    6: () => banks.takeOut(banks.account(first, large.company.id), 200),
    4: () => bring(first, own, 500),
    3: () => lend(7),
    2: () => banks.transfer(banks.account(first, large.company.id), banks.account(second, other.company.id), 40),
    1: () => {
      lend(5);
      const [from, to] = own.accounts;
      banks.transfer(from, to, 120);
      banks.transfer(to, from, 35);
    },
  };
  /** Her bank grants a request with such a term. */
  const lend = (loanDays: number) => {
    const asked = loans.all.find(loan => loan.state === LoanState.LoanRequest && loan.loanDays === loanDays);
    if (asked) loans.grant(own, asked.borrower);
  };
  for (let ago = days; ago > 0; ago--) {
    const midnight = startOfDay(dayOf(clock.nowMS) - ago + 1);
    clock.at(midnight - 12 * hourMS, () => {
      residentsLoans.ask();
      banks.open.forEach((bank, place) => {
        for (const { id, influence } of residents.filter((_, index) => index % 37 === ago * 3 + place))
          bring(id, bank, influence * 8);
      });
      happened[ago]?.();
    });
    clock.at(midnight, () => {
      clock.catchUp();
      banks.payInterest();
    });
  }
  large.setRate(0.0016, startOfDay(dayOf(clock.nowMS) + 1) / 1000);
}
