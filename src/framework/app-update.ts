import { webAddress } from '../core/util/web-address';
import { CommonAlert, type CommonAlertRecord } from './common-alert';
import { pageHelp } from './page-help';

export interface AppUpdateOffer extends Pick<CommonAlertRecord, 'title' | 'subTitle' | 'message'> {
  /** Where the newer app is, as the server says. */
  download: string;
  /** The running app can't be used any longer: the box stays, and has no way out. */
  force?: boolean;
}

/** Offers a newer native app, and opens its download when the player wants it. */
export function offerAppUpdate({ download, force = false, ...texts }: AppUpdateOffer): void {
  const update = () => {
    openAppDownload(download);
    return !force;
  };
  CommonAlert.inst.createAlert({
    ...texts,
    enableBackdropDismiss: false,
    button1: { text: '立即更新', cssClass: 'confirm', handler: update },
    button2: force ? undefined : { text: '取消', cssClass: 'close' },
  });
}

/** Leaves for the download of a newer native app. */
function openAppDownload(address: string): void {
  const url = webAddress(address);
  if (url) location.assign(url);
  else pageHelp.toast('下载地址有误，请稍后再试');
}
