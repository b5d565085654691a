import { AfterViewInit, Component, inject } from '@angular/core';
import { IonApp, IonNav, Platform } from '@ionic/angular';
import { getAppVersion } from '../core/device/app-info';
import { splashScreen, statusBar } from '../core/device/phone';
import { phoneReady } from '../core/device/phone-bridge';
import { isIOS } from '../core/device/platform';
import { rpcHelpInit } from '../core/rpc/rpc';
import { recallLocal } from '../core/storage/local-copy';
import { waitForMS } from '../core/util/promises';
import { AlertHelpService } from '../framework/alert-help.service';
import { ModalHelpService } from '../framework/modal-help.service';
import { NavStack } from '../framework/nav-stack';
import { pageHelp } from '../framework/page-help';
import { PageLife } from '../framework/page-life';
import { PAGES } from '../framework/pages';
import { placeIcons } from '../theme/icon-sprite';
import { registerBackButtonAction } from './back/back-key';
import { interceptBack } from './back/browser-history';
import { guardSwipeBack } from './back/swipe-back';
import { serve3rdRequest } from './background/partner-requests';
import { watchBackground } from './background/pause-resume';
import { noticeSignedOut } from './background/signed-out';
import { dealGameEventPlatformReady } from './background/switch-back';
import { holdBusyButtons } from './busy-buttons';
import { trackPages } from './page-tracking';
import { checkLogTurn } from './start/console-gate';
import { FirstPage } from './start/first-page';
import { fetchAllPages } from './start/head-start';
import { initConfig } from './start/init-config';
import { checkJumpNewVersionOnBrowser } from './start/newest-build';
import { NoServer } from './start/no-server';
import { backFromPayPage } from './start/pay-page';
import { checkIsWXCallback } from './start/wx-callback';
import { readWideDigits } from './wide-digits';

/** Holds all pages, and sets up in order what goes on around them. Each policy has a file of its own. */
@Component({
  selector: 'app-root',
  imports: [IonApp, IonNav, NavStack, NoServer],
  template: `
    <ion-app>
      <ion-nav />
      @if (first.missing) {
        <no-server />
      }
    </ion-app>
  `,
})
export class MyApp implements AfterViewInit {
  readonly first = inject(FirstPage);
  private readonly platform = inject(Platform);
  private readonly pages = inject(PAGES);

  constructor() {
    pageHelp.init(this.pages, inject(AlertHelpService), inject(ModalHelpService));
    rpcHelpInit(pageHelp, noticeSignedOut);
    trackPages(inject(PageLife));
    holdBusyButtons();
    readWideDigits();
    void checkLogTurn();
  }

  async ngAfterViewInit() {
    await phoneReady();
    const wxCallback = checkIsWXCallback(); // before the history keeps the address
    if (!wxCallback) void checkJumpNewVersionOnBrowser(); // its code works once: that page has to stay
    await judgeNorecharge();
    const opened = this.first.open(wxCallback);
    void placeIcons(); // not sooner: they would take their time from the first page's script
    await opened;
    document.getElementById('splash')?.remove();
    showStatusBar();
    splashScreen.hide();
    await shown(); // the page needs the processor more than what follows
    interceptBack();
    registerBackButtonAction(this.platform);
    guardSwipeBack();
    watchBackground(this.platform);
    dealGameEventPlatformReady(this.platform);
    await this.first.stands;
    await recallLocal();
    void serve3rdRequest().then(served => served || backFromPayPage()); // a game may have started the app
    void initConfig();
    await fetchAllPages(this.pages);
    await import('../core/util/help').catch(() => undefined); // for the console; the app itself doesn't need it
  }
}

/** Ends when the browser has drawn what the page holds now; covered, it draws nothing, and that isn't waited for. */
const shown = () =>
  Promise.race([new Promise(resolve => requestAnimationFrame(() => setTimeout(resolve))), waitForMS(500)]);

function showStatusBar() {
  statusBar.overlaysWebView(isIOS());
  if (isIOS()) statusBar.hide();
  else statusBar.styleBlackTranslucent();
}

/** One release of the native app went out without top-ups in the city game. */
async function judgeNorecharge() {
  if (getAppVersion(false) === '200.6.0') (await import('../citygame/data')).CityGameData.isRecharge = false;
}
