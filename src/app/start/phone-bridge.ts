/** The installed app's pages don't come from a web server but out of its own package (file:, app: or a bare "localhost"). */
export const installed = () => !/^https?:\/\/(?!localhost$)/.test(location.origin);

/**
 * Fetches the script that leads to the phone's plugins. Only the package of an installed app has it. It must come after
 * zone.js: it takes over the document's listeners, and would hide them from it.
 */
export async function loadPhoneBridge(): Promise<void> {
  if (!installed()) return;
  await new Promise<unknown>(resolve => {
    const script = document.createElement('script');
    for (const end of ['load', 'error']) script.addEventListener(end, resolve);
    script.src = 'cordova.js';
    document.head.append(script);
  });
}
