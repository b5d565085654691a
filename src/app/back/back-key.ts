import type { Platform } from '@ionic/angular';
import { exitApp, keyboard } from '../../core/device/phone';
import { AppCustomVersion } from '../../core/enums/app';
import { appConfig } from '../../core/settings/app-config';
import { isForInputMethod } from '../../core/util/document';
import { CommonAlert } from '../../framework/common-alert';
import { frontBox } from '../../framework/box/open-boxes';
import { stackOf } from '../../framework/nav-stack';
import { activeStack } from '../../framework/on-screen';
import { pageHelp } from '../../framework/page-help';

/** Before the UI framework's own handlers. */
const priority = 101;

/** What the phone's back key does, and Esc where there is one. */
export function registerBackButtonAction(platform: Platform) {
  // gives nothing back: further presses would wait for it
  platform.backButton.subscribeWithPriority(priority, () => {
    if (keyboard.isOpen()) keyboard.close();
    else if (!goBack()) void showExit();
  });
  const escape = (event: KeyboardEvent) => {
    const box = event.key === 'Escape' && !isForInputMethod(event) && frontBox();
    if (!box) return;
    event.stopImmediatePropagation(); // the UI framework would close a modal page under the box, too
    box.goBack();
  };
  document.addEventListener('keydown', escape, true);
}

/** One step back, as far as there is one: out of the box in front, or of the page. False on the first page. */
export function goBack(): boolean {
  const box = frontBox();
  let stack = activeStack();
  if (box) box.goBack();
  else if (!stack?.stay()) {
    // from the first page of a tab back to what lies under the tabs
    while (stack && stack.length < 2) stack = stackOf(stack.el.parentElement?.closest('ion-nav'));
    if (!stack) return !!pageHelp.sharedWayOut();
    void stack.pop();
  }
  return true;
}

let asking = false;

/** Asks before the app quits itself. */
async function showExit() {
  if (asking) return;
  asking = true;
  const downloading = (await checkIsDownload()) ? '游戏正在后台下载中,' : '';
  asking = false;
  const name = appConfig.appContentVersion === AppCustomVersion.citygame ? '商途星火' : 'QXORA';
  CommonAlert.inst.createAlert({
    message: `${downloading}确定离开${name}吗?`,
    button1: { text: '取消' },
    button2: { text: '确定', handler: exitApp },
  });
}

/** Whether a game's package is being downloaded. */
async function checkIsDownload() {
  const games = await import('../../core/data/game-data').catch(() => undefined); // without it nothing downloads
  return Object.values(games?.GameData.inst.gameDownloaders ?? {}).some(download => download?.status);
}
