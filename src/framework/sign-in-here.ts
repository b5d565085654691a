import { DataEvent } from '../core/data/data-item';
import { activeStack } from './on-screen';
import type { PageHooks } from './page-life';

/** A guest has signed in from this page: what he has written there is his. */
export const signedInHere = new DataEvent<PageHooks | undefined>();

/** The sign-in page over a page that waits for a player, and the way back there. */
let asked: { login: Element; page: Element; form?: PageHooks; goBack(): Promise<void> } | undefined;

/** Opens the sign-in page. Who signs in comes back to the page in front, which then goes on. */
export async function signInHere(goOn: () => unknown): Promise<void> {
  const stack = activeStack();
  const page = stack?.active;
  const form = stack?.activePage;
  if (!page || !(await stack.push('LoginPage'))) return;
  const goBack = async () => {
    while (stack.active !== page && (await stack.pop())); // the registration may lie above
    goOn();
  };
  asked = { login: stack.active!, page, form, goBack };
}

/** For whoever has signed somebody in: leads back to the page that asked for it. Nothing when none did, or it was left. */
export function backToAsker(): Promise<void> | undefined {
  if (!asked?.page.isConnected) return undefined;
  signedInHere.emit(asked.form);
  return asked.login.isConnected ? asked.goBack() : undefined; // on a weak network he may have gone back there himself
}
