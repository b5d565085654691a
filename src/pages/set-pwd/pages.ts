export const setPwdPages = {
  SetPwdPage: {
    selector: 'page-set-pwd',
    segment: 'set-pwd',
    load: () => import('./set-pwd.page').then(m => m.SetPwdPage),
  },
};
