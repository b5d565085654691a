import { getHotUpdateInfo, getNewestAppVersionInfo } from '../core/data/newest-versions';
import { cmpAppVersion, getAppVersion } from '../core/device/app-info';
import { canHotUpdateAndReadied, installHotUpdate } from '../core/hotupdate/chcp';
import { serverUrl } from '../core/settings/deployment';
import { offerAppUpdate } from './app-update';
import { CommonAlert } from './common-alert';
import { markup, pageHelp } from './page-help';

/** Tells users of an older app where to get one that can do what they asked for. */
export class CommonDeviceCheck {
  static readonly inst = new CommonDeviceCheck();
  /** The alert that forces a hot update is on screen. */
  isNew = false;

  /** Whether the native app is at least this version; if not, the user is told what to do. */
  async versionSupport(minVersion: string): Promise<boolean> {
    try {
      const version = getAppVersion();
      if (!version) {
        console.log('没有获取到版本号');
        this.showNeedUpdateAlert(
          '该版本不支持该功能, 去下载新版本吧',
          serverUrl('contentServer', '/invite/download.html'),
        );
        return false;
      }
      if (cmpAppVersion(minVersion, version) <= 0) return true;
      await this.showUpdata('该版本不支持该功能,去下载新版本吧', minVersion);
    } catch (error) {
      console.error('检测是否支持版本功能异常:', error);
    }
    return false;
  }

  /** Offers the newest app, or says that even that one is too old. */
  async showUpdata(message: string, minVersion: string): Promise<void> {
    const { appInfo } = await getNewestAppVersionInfo();
    if (!appInfo) return console.log('不需要更新,不可升级');
    if (cmpAppVersion(minVersion, appInfo.version) > 0)
      pageHelp.alert({ title: '该功能尚未开放，敬请期待', enableBackdropDismiss: false, buttons: ['确定'] });
    else this.showNeedUpdateAlert(message, appInfo.download);
  }

  showNeedUpdateAlert(message: string, download: string): void {
    offerAppUpdate({ message, download });
  }

  /** Asks for the installation of a downloaded release that the running one is too old to do without. */
  async checkHotVersionInfo(): Promise<void> {
    const ready = await canHotUpdateAndReadied();
    if (!ready) return;
    const { info, forceUpdate } = await getHotUpdateInfo(ready);
    if (!forceUpdate || this.isNew) return;
    this.isNew = true;
    CommonAlert.inst.createAlert({
      subTitle: '发现热更新版本',
      message: info.updateInfo,
      cssClass: 'customerAlert_zvd6',
      enableBackdropDismiss: false,
      button1: {
        text: '立即更新',
        handler: () => {
          this.isNew = false;
          void this.installHot();
        },
      },
    });
  }
  async installHot(): Promise<void> {
    const failure = await installHotUpdate();
    if (failure)
      CommonAlert.inst.createAlert({
        title: '提示',
        message: markup`热更新内容安装失败,请稍后重试,或重启app即可生效.<p>错误信息:${failure}</p>`,
        button1: { text: '确定' },
      });
  }
}
