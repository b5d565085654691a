import { waitForMS } from '../../core/util/promises';

/** The installed app's pages don't come from a web server but out of its own package (file:, app: or a bare "localhost"). */
export const installed = () => !/^https?:\/\/(?!localhost$)/.test(location.origin);

/** So long the plugins may take to say that they are ready. One of them that never does must not keep the app from starting. */
const patienceMS = 5000;

/**
 * Fetches the script that leads to the phone's plugins, and ends when they are ready. Only the package of an installed app
 * has it. It must come after zone.js: it takes over the document's listeners, and would hide them from it.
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
  if (!(await loaded)) return;
  const ready = new Promise<unknown>(resolve => document.addEventListener('deviceready', resolve));
  await Promise.race([ready, waitForMS(patienceMS)]);
  (await import('../../core/device/known-plugins')).adoptKnownPlugins();
}
