import { DestroyRef, inject } from '@angular/core';
import { Platform } from '@ionic/angular';

/**
 * Calls `back` whenever the player comes back into the app, as long as the page or widget lives in whose constructor this
 * stands. The installed app says "resume", a browser only that it is to be seen again.
 */
export function onReturn(back: () => unknown) {
  const seen = () => document.visibilityState === 'visible' && back();
  const resumed = inject(Platform).resume.subscribe(seen);
  document.addEventListener('visibilitychange', seen);
  inject(DestroyRef).onDestroy(() => {
    resumed.unsubscribe();
    document.removeEventListener('visibilitychange', seen);
  });
}
