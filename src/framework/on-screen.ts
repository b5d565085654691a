import { isOnShow } from './box/focus';
import { frontBox } from './box/open-boxes';
import { NavStack, stackOf } from './nav-stack';

// What the user has in front of them: the overlays on show, and the stack of pages under them.

type Overlay = HTMLElement & {
  /** From the moment in which it is asked to come until it is asked to go. */
  presented: boolean;
  dismiss(data?: unknown, role?: string): Promise<boolean>;
};
const shownOverlays = (tags: string) =>
  Array.from(document.querySelectorAll<Overlay>(tags)).filter(({ presented }) => presented);

/** The top overlay of one of these kinds that is on show. */
export const shownOverlay = (tags: string) => shownOverlays(tags).at(-1);

export async function closeModals() {
  for (const modal of shownOverlays('ion-modal')) await modal.dismiss();
}

/** The stack that holds the whole app; its pages cover the tab bar. */
export const rootStack = () => stackOf(document.querySelector('ion-app > ion-nav'));

/** The innermost stack on show: of the top modal, or of the root page. */
export function activeStack(): NavStack | undefined {
  let nav: Element | null | undefined = (shownOverlay('ion-modal') ?? document.querySelector('ion-app'))?.querySelector(
    'ion-nav',
  );
  for (let inner; (inner = nav?.lastElementChild?.querySelector('ion-nav:not([hidden])'));) nav = inner;
  return stackOf(nav);
}

/** Remembers the page, sheet or box in front of the player. The answer tells whether he is still there. */
export function placeOfPlayer(): () => boolean {
  const page = activeStack()?.active;
  const box = frontBox();
  if (box) box.isLeft = false; // he had closed it, but its page asked him to stay
  return () => (!page || isOnShow(page)) && !box?.isLeft;
}

/**
 * The class that gives an overlay the look of the page under it, whatever signs stand on that. Before the first page the
 * app is night blue.
 */
export function mood(): 'city' | '' {
  const page = activeStack()?.active;
  return !page || page.closest('.city') || page.querySelector('.page.city') ? 'city' : '';
}
