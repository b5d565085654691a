import { inject, makeEnvironmentProviders, provideAppInitializer } from '@angular/core';
import { DOCUMENT } from '@angular/common';
import { AngularDelegate, ConfigToken } from '@ionic/angular/common';
import { type IonicConfig, initialize } from '@ionic/core/components';

/**
 * What `provideIonicAngular` does for an app without router outlets and popovers. That one brings all of Angular's router
 * along, which nobody uses here: every player would download and read it before the first page.
 */
export const provideIonic = (config: IonicConfig) =>
  makeEnvironmentProviders([
    { provide: ConfigToken, useValue: config },
    provideAppInitializer(() => {
      inject(DOCUMENT).documentElement.classList.add('ion-ce'); // shows the framework's elements
      initialize(config);
    }),
    AngularDelegate,
  ]);
