/**
 * Ties the names of the bank's pages to an element selector and a loader for the page's class.
 * Other code goes to a page by its key, as the bank slide does with 'CityGameBankLoanPage', so a
 * key can't be renamed alone.
 */
export const bankPages = {
  CityGamePersonDepositPage: {
    selector: 'city-game-person-deposit',
    // The dynamic import fetches the page's module when `load` is first called, not with this
    // table.
    load: () => import('./accounts/accounts.page').then(m => m.CityGamePersonDepositPage),
  },
  CityGameDepositLogsPage: {
    selector: 'city-game-deposit-log',
    load: () => import('./accounts/money-records.page').then(m => m.CityGameDepositLogsPage),
  },
  CityGameDebtLogsPage: {
    selector: 'city-game-debt-logs',
    load: () => import('./loans/loan-records.page').then(m => m.CityGameDebtLogsPage),
  },
  CityGameBankDepositPage: {
    selector: 'city-game-bank-deposit',
    load: () => import('./desk/bank-desk.page').then(m => m.CityGameBankDepositPage),
  },
  CityGameBankLoanPage: {
    selector: 'city-game-bank-loan',
    load: () => import('./loans/lending.page').then(m => m.CityGameBankLoanPage),
  },
  CityGameDebtReleasePage: {
    selector: 'city-game-debt-release',
    load: () => import('./loans/loan-request.page').then(m => m.CityGameDebtReleasePage),
  },
};
