// What other features use of the wallet.
export { MoneyPayment, type PayWay, type Purchase } from './money/money-payment';
export { PaymentWaitComponent } from './money/payment-wait.component';
export { ModalPage, ShoppingType, type PurchaseConfirmParams } from './pay/modal-page';
