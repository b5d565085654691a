/**
 * Maps page names to a selector and a loader for the page's component class. The dynamic imports
 * put off fetching a page's module until its `load` is called, and `then` picks the class out of
 * that module. The key CityGameCityProductCostPage is also the name that the production slide
 * passes to `pageHelp.push`, so the two have to stay alike.
 */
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
  CityGameFactoryUpgradePage: {
    selector: 'city-game-factory-upgrade',
    load: () => import('./upgrade/upgrade.page').then(m => m.CityGameFactoryUpgradePage),
  },
  CityGameCityProductCostPage: {
    selector: 'city-game-product-cost',
    load: () => import('./materials/materials.page').then(m => m.CityGameCityProductCostPage),
  },
  CityGameFactoryVisitorPage: {
    selector: 'city-game-factory-visitor',
    load: () => import('./visitor/visitor.page').then(m => m.CityGameFactoryVisitorPage),
  },
  CityGameCompanyStatement: {
    selector: 'city-game-company-statement',
    load: () => import('./statement/statement.page').then(m => m.CityGameCompanyStatement),
  },
};
