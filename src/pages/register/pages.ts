export const registerPages = {
  RegisterPage: {
    selector: 'page-register',
    segment: 'register',
    load: () => import('./register.page').then(m => m.RegisterPage),
  },
};

type Entries = typeof registerPages;
declare module '../../framework/pages' {
  interface Pages extends Entries {}
}
