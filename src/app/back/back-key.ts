import type { Platform } from '@ionic/angular';
import { exitApp, keyboard } from '../../core/device/phone';
import { AppCustomVersion } from '../../core/enums/app';
import { appConfig } from '../../core/settings/app-config';
import { CommonAlert } from '../../framework/common-alert';
import { stackOf } from '../../framework/nav-stack';
import { activeStack, shownOverlay } from '../../framework/on-screen';

/** Before the UI framework's own handlers, which would close alerts that ask for a decision. */
const priority = 101;

/** What the phone's back key does. */
export function registerBackButtonAction(platform: Platform) {
  // gives nothing back: further presses would wait for it
  platform.backButton.subscribeWithPriority(priority, () => {
    if (keyboard.isOpen()) keyboard.close();
    else if (!goBack()) void showExit();
  });
}

/** One step back, as far as there is one: closes the modal, or the page on top. False on the first page. */
export function goBack(): boolean {
  let stack = activeStack();
  // from the first page of a tab back to what lies under the tabs
  while (stack && stack.length < 2) stack = stackOf(stack.el.parentElement?.closest('ion-nav'));
  const modal = shownOverlay('ion-modal');
  if (!modal && shownOverlay('ion-loading, ion-alert, ion-action-sheet, ion-popover, ion-picker')) return true;
  if (stack) void stack.pop();
  else if (modal) void modal.dismiss(undefined, 'backdrop');
  else return false;
  return true;
}

let backButtonPressed = true;

/** Asks before the app quits itself. */
async function showExit() {
  if (!backButtonPressed) return;
  backButtonPressed = false;
  const downloading = (await checkIsDownload()) ? '游戏正在后台下载中,' : '';
  const name = appConfig.appContentVersion === AppCustomVersion.citygame ? '商途星火' : 'QXORA';
  const button = (text: string, then?: () => void) => ({
    text,
    handler: () => {
      backButtonPressed = true;
      then?.();
    },
  });
  CommonAlert.inst.createAlert({
    message: `${downloading}确定离开${name}吗?`,
    enableBackdropDismiss: false,
    button1: button('取消'),
    button2: button('确定', exitApp),
  });
}

/** Whether a game's package is being downloaded. */
async function checkIsDownload() {
  const games = await import('../../core/data/game-data').catch(() => undefined); // without it nothing downloads
  return Object.values(games?.GameData.inst.gameDownloaders ?? {}).some(download => download?.status);
}
