import { waitForMS } from '../util/promises';

/** The installed app's pages don't come from a web server but out of its own package (file:, app: or a bare "localhost"). */
export const installed = () => !/^https?:\/\/(?!localhost$)/.test(location.origin);

/** So long the plugins may take to say that they are ready. One of them that never does must not keep the app from starting. */
const patienceMS = 5000;

let isReady: () => void;
let awaited = installed() ? new Promise<void>(resolve => (isReady = resolve)) : undefined;
/** Until it ends, the app can't tell the server which phone and version this is. Nothing once it has; a browser has no plugins. */
export const phoneReady = () => awaited;

/**
 * Fetches the script that leads to the phone's plugins; only the package of an installed app has it. It must come after zone.js,
 * since it takes over the document's listeners and would hide them from it, and before all who listen to the phone.
 */
export async function loadPhoneBridge(): Promise<void> {
  if (!installed()) return;
  const script = document.createElement('script');
  const loaded = new Promise<boolean>(resolve => {
    script.addEventListener('load', () => resolve(true));
    script.addEventListener('error', () => resolve(false));
  });
  script.src = 'cordova.js';
  document.head.append(script);
  void adoptPlugins(await loaded);
}
async function adoptPlugins(areThere: boolean) {
  if (areThere) {
    const ready = new Promise<unknown>(resolve => document.addEventListener('deviceready', resolve));
    await Promise.race([ready, waitForMS(patienceMS)]);
    await import('./known-plugins').then(known => known.adoptKnownPlugins()).catch(console.error); // the app works without
  }
  awaited = undefined;
  isReady();
}
