export const bankPages = {
  CityGamePersonDepositPage: {
    selector: 'city-game-person-deposit',
    load: () => import('./accounts/accounts.page').then(m => m.CityGamePersonDepositPage),
  },
  CityGameDepositLogsPage: {
    selector: 'city-game-deposit-log',
    load: () => import('./records/money-records.page').then(m => m.CityGameDepositLogsPage),
  },
  CityGameDebtLogsPage: {
    selector: 'city-game-debt-logs',
    load: () => import('./records/loan-records.page').then(m => m.CityGameDebtLogsPage),
  },
};
