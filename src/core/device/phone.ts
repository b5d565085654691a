import { plugin } from './plugins';

// The phone around the web view. In a plain browser nothing here does anything.

export const statusBar = {
  overlaysWebView: (overlays: boolean) => plugin('statusBar')?.overlaysWebView(overlays),
  styleBlackTranslucent() {
    const bar = plugin('statusBar');
    if (bar?.styleBlackTranslucent) bar.styleBlackTranslucent();
    else bar?.styleLightContent();
  },
  hide: () => plugin('statusBar')?.hide(),
};
export const splashScreen = {
  hide: () => plugin('splashScreen')?.hide(),
};
export const keyboard = {
  isOpen: () => plugin('keyboard')?.isVisible ?? false,
  close: () => plugin('keyboard')?.hide(),
};
/** Quits the app; false where that can't be done. */
export function exitApp(): boolean {
  const app = plugin('app');
  app?.exitApp();
  return !!app;
}
