import { TextStore } from './text-store';

/** Texts that this window alone remembers until it is closed, also when the app starts anew in it. */
export const windowStorage = new TextStore(() => sessionStorage);
