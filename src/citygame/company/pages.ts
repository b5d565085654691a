export const companyPages = {
  CityGameFactory: { selector: 'city-game-factory', load: () => import('./company.page').then(m => m.CityGameFactory) },
  CityGameEmployeeRank: {
    selector: 'city-game-employee-rank',
    load: () => import('./talent/talent.page').then(m => m.CityGameEmployeeRank),
  },
  CityGameManageApply: {
    selector: 'city-game-manage-apply',
    load: () => import('./applications/applications.page').then(m => m.CityGameManageApply),
  },
  CityGameCompanyCollectPage: {
    selector: 'city-game-company-collect',
    load: () => import('./companies/companies.page').then(m => m.CityGameCompanyCollectPage),
  },
};
