export const accountPages = {
  RegisterPage: { selector: 'page-register', load: () => import('./register/register.page').then(m => m.RegisterPage) },
  SetPwdPage: { selector: 'page-set-pwd', load: () => import('./set-pwd/set-pwd.page').then(m => m.SetPwdPage) },
  CountrySelectPage: {
    selector: 'page-country-select',
    load: () => import('./country-select/country-select.page').then(m => m.CountrySelectPage),
  },
  LoginPage: { selector: 'page-login', load: () => import('./login/login.page').then(m => m.LoginPage) },
  PayPwdInputPage: {
    selector: 'page-paypwd-input',
    load: () => import('./pay-password/pay-pwd-input.page').then(m => m.PayPwdInputPage),
  },
  PuzzleVerifyModalPage: {
    selector: 'puzzle-verify-modal',
    load: () => import('./puzzle/puzzle-verify-modal.page').then(m => m.PuzzleVerifyModalPage),
  },
  AuthorizedLoginPage: {
    selector: 'page-authorized-login',
    load: () => import('./partner/authorized-login.page').then(m => m.AuthorizedLoginPage),
  },
  AuthCorePage: {
    selector: 'page-auth-core',
    load: () => import('./partner/auth-core.page').then(m => m.AuthCorePage),
  },
};
