/** What the registration and password pages share with the sign-in page. */
export { AccountField } from './form/account-field.component';
export { PhoneField, SmsCodeField } from './form/phone-fields';
export { PhoneForm } from './form/phone-form';
export { enterApp, forgetPreviousUser, signedIn } from './sign-in';
