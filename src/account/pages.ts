export const accountPages = {
  LoginPage: { selector: 'page-login', load: () => import('./login/login.page').then(m => m.LoginPage) },
  PayPwdInputPage: {
    selector: 'page-paypwd-input',
    load: () => import('./pay-password/pay-pwd-input.page').then(m => m.PayPwdInputPage),
  },
  PuzzleVerifyModalPage: {
    selector: 'puzzle-verify-modal',
    load: () => import('./puzzle/puzzle-verify-modal.page').then(m => m.PuzzleVerifyModalPage),
  },
};
