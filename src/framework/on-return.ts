import { DestroyRef, inject } from '@angular/core';
import { Platform } from '@ionic/angular';
import { PageRef } from './pages';

/**
 * Calls `back` when the player comes back into the app to the page or widget in whose constructor this stands; one that is
 * covered reads anew when it is entered. The installed app says "resume", a browser only that it is to be seen again, and
 * many phones say both for one return.
 */
export function onReturn(back: () => unknown) {
  const { pause, resume } = inject(Platform);
  const page = inject(PageRef, { optional: true });
  let isHere = false;
  const look = () => {
    const wasHere = isHere;
    isHere = !document.hidden;
    if (isHere && !wasHere && !page?.covered) back();
  };
  const phone = [pause.subscribe(() => (isHere = false)), resume.subscribe(look)];
  document.addEventListener('visibilitychange', look);
  inject(DestroyRef).onDestroy(() => {
    phone.forEach(events => events.unsubscribe());
    document.removeEventListener('visibilitychange', look);
  });
}
