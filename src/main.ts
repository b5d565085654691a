import { ErrorHandler, provideZoneChangeDetection } from '@angular/core';
import { bootstrapApplication } from '@angular/platform-browser';
import { isPlatform, provideIonicAngular } from '@ionic/angular';
import { blocks } from './app/blocks';
import { MyApp } from './app/my-app';
import { pages } from './app/pages';
import { waitForAnalytics } from './app/start/analytics';
import { installConsoleGate } from './app/start/console-gate';
import { headStart } from './app/start/head-start';
import { watchPictures } from './app/start/missing-pictures';
import { loadPhoneBridge } from './app/start/phone-bridge';
import { slidePages } from './framework/page-change';
import { PageErrors } from './framework/page-errors';
import { BLOCKS, PAGES } from './framework/pages';

installConsoleGate();
watchPictures();
void loadPhoneBridge().then(() => {
  headStart(pages);
  void waitForAnalytics();
  // the requests of the head start are on their way before booting keeps the processor busy
  setTimeout(boot);
});

function boot() {
  bootstrapApplication(MyApp, {
    providers: [
      provideZoneChangeDetection(),
      provideIonicAngular({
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
