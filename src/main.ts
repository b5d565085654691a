/*
 * Prepares the page, loads the phone bridge, gives the first page's requests a short head start
 * and only then boots Angular. Modules are evaluated in the order of their imports, so `who-plays`
 * has to stay first for its effects to precede the others.
 */
import './app/start/who-plays';
import { ErrorHandler, provideZoneChangeDetection } from '@angular/core';
import { bootstrapApplication } from '@angular/platform-browser';
import { isPlatform } from '@ionic/angular';
import { blocks } from './app/blocks';
import { MyApp } from './app/my-app';
import { pages } from './app/pages';
import { waitForAnalytics } from './app/start/analytics';
import { installConsoleGate } from './app/start/console-gate';
import { fetchFirstPage } from './app/start/head-start';
import { watchPictures } from './app/start/missing-pictures';
import { loadPhoneBridge } from './core/device/phone-bridge';
import { waitForMS } from './core/util/promises';
import { slidePages } from './framework/page-change';
import { PageErrors } from './framework/page-errors';
import { BLOCKS, PAGES } from './framework/pages';
import { provideIonic } from './framework/provide-ionic';

installConsoleGate();
watchPictures();
void loadPhoneBridge().then(async () => {
  // Not awaited, so slow analytics don't delay the boot.
  void waitForAnalytics();
  // the first page asks for what it will show before the boot keeps the processor busy; late files aren't waited for
  await Promise.race([fetchFirstPage(pages), waitForMS(50)]);
  // A task of its own lets promise callbacks that are already queued run before the boot takes the
  // thread.
  setTimeout(boot);
});

/**
 * The iOS look applies on every platform, the swipe back only on iOS itself.
 */
function boot() {
  bootstrapApplication(MyApp, {
    providers: [
      provideZoneChangeDetection(),
      provideIonic({
        mode: 'ios',
        navAnimation: slidePages,
        swipeBackEnabled: isPlatform('ios'),
        hardwareBackButton: true,
        innerHTMLTemplatesEnabled: true,
      }),
      { provide: PAGES, useValue: pages },
      { provide: BLOCKS, useValue: blocks },
      { provide: ErrorHandler, useClass: PageErrors },
    ],
  }).catch(error => console.error(error));
}
