// What other features use of the wallet.
export { ModalPage, ShoppingType, type PurchaseConfirmParams } from './pay/modal-page';
