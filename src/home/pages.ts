export const homePages = {
  HomePage: { selector: 'page-home', load: () => import('./home.page').then(m => m.HomePage) },
};
