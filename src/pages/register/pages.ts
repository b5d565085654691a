export const registerPages = {
  RegisterPage: {
    selector: 'page-register',
    segment: 'register',
    load: () => import('./register.page').then(m => m.RegisterPage),
  },
};
