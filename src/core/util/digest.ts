import { AuthType } from '../enums/user';
import { md5 as hash } from 'js-md5';

/** 32 lower-case hex digits. */
export const md5 = (text: string): string => hash(text);

/** Proves to the server that the user typed the password for exactly these parameters. */
export const signParams = (params: unknown, password: string, authType = AuthType.PhoneAndPassword): string =>
  md5(JSON.stringify(params) + password + authType);
