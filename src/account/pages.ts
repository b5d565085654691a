export const accountPages = {
  LoginPage: { selector: 'page-login', load: () => import('./login/login.page').then(m => m.LoginPage) },
};

type Entries = typeof accountPages;
declare module '../framework/pages' {
  interface Pages extends Entries {}
}
