// What other features use of the wallet.
export { MoneyPayment, type Purchase } from './recharge/money-payment';
export { sellingRate } from './recharge/recharge-amount';
export type { PayWay } from './recharge/pay-ways';
export { PayWaysComponent } from './recharge/pay-ways.component';
export { PaymentWaitComponent } from './recharge/payment-wait.component';
export { ModalPage, ShoppingType, type PurchaseConfirmParams } from './pay/modal-page';
