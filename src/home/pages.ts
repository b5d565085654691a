/**
 * Maps page names to selector and loader; the dynamic imports defer a page's code until load is
 * called.
 */
export const homePages = {
  HomePage: { selector: 'page-home', load: () => import('./home.page').then(m => m.HomePage) },
  WelcomePage: { selector: 'page-welcome', load: () => import('./first-visit/welcome.page').then(m => m.WelcomePage) },
  FirstIntroPage: {
    selector: 'page-first-intro',
    load: () => import('./first-visit/first-intro.page').then(m => m.FirstIntroPage),
  },
};
