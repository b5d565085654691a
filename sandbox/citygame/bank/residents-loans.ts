import { LoanState } from '../../../src/core/enums/city-game';
import { safeAdd } from '../../../src/core/util/decimals';
import type { Accounts } from '../../accounts/accounts';
import type { Clock } from '../../clock';
import type { Companies, Company } from '../companies/companies';
import type { Warehouses } from '../goods/warehouses';
import { diamonds } from './bank';
import type { Banks } from './banks';
import { Loan, Loans, pledge } from './loans';

const minuteMS = 60_000;
const dayMS = 24 * 60 * minuteMS;
/** As many requests as residents have waiting at a time. */
const usualRequests = 8;

interface Books {
  accounts: Accounts;
  banks: Banks;
  clock: Clock;
  companies: Companies;
  loans: Loans;
  warehouses: Warehouses;
}

/** How residents lend and borrow, so that one player can follow a loan from either side to its end. */
export class ResidentsLoans {
  private turn = 0;
  constructor(private readonly books: Books) {
    const { clock, loans } = books;
    loans.onRequest = loan => {
      // Late enough to withdraw it, or to grant it oneself.
      if (this.isPlayers(loan.borrower)) clock.after(3 * minuteMS, () => this.grant(loan));
    };
    loans.onGrant = loan => {
      if (!this.isPlayers(loan.borrower)) this.spend(loan);
    };
    clock.everyNight(() => {
      const oldest = loans.all.filter(({ state }) => state === LoanState.LoanRequest).at(-1);
      if (oldest) this.grant(oldest);
      this.ask();
    });
  }
  private isPlayers({ bossId }: Company) {
    return this.books.accounts.all.some(({ id }) => id === bossId);
  }

  /** Companies ask in turn, until as many requests as usual wait. */
  ask() {
    const { companies, loans } = this.books;
    const free = companies.all.filter(
      company =>
        pledge(company).limit >= 100 &&
        !this.isPlayers(company) &&
        !loans.of(company, LoanState.LoanRequest) &&
        !loans.of(company, LoanState.Loaning),
    );
    const waiting = loans.all.filter(({ state }) => state === LoanState.LoanRequest).length;
    for (let count = waiting; count < usualRequests && free.length; count++) {
      const turn = ++this.turn;
      const [company] = free.splice((turn * 7) % free.length, 1);
      const amount = Math.floor((pledge(company).limit * (3 + (turn % 6))) / 800) * 100 || 100;
      loans.request(company, amount, [7, 3, 5, 1][turn % 4], (2 + ((turn * 5) % 8)) / 100);
    }
  }
  private grant(loan: Loan) {
    const { banks, loans } = this.books;
    const [bank] = banks.all
      .filter(({ company }) => !this.isPlayers(company))
      .sort((a, b) => loans.runningAt(a).length - loans.runningAt(b).length || b.lendable - a.lendable)
      .filter(({ lendable }) => lendable >= loan.amount);
    if (bank && loans.all.includes(loan) && loan.state === LoanState.LoanRequest) loans.grant(bank, loan.borrower);
  }
  /** What is borrowed goes into the business and comes back in time, but one in thirteen has no luck. */
  private spend({ borrower, amount, interest, loanDays }: Loan) {
    const { clock, warehouses } = this.books;
    warehouses.move(borrower.house, warehouses.system, diamonds(amount), '扩大经营');
    if (borrower.id % 13 === 10) return;
    const income = diamonds(safeAdd(amount, interest));
    clock.after(loanDays * dayMS - minuteMS, () =>
      warehouses.move(warehouses.system, borrower.house, income, '拓市收入'),
    );
  }
}
