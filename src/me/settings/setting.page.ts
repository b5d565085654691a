/*
 * Runs the settings page: passwords, verified accounts, the log switch, the cache, updates and
 * signing out. onInit checks the accounts, starts a timer for the WeChat official account and
 * fills settingDatas piece by piece as the answers come in. The rows in verifications join the
 * flags and methods of accounts with those of the WechatCodeComponent in the view. Two kinds of
 * update are kept apart: newVersion stands for the app itself, newChcp for a hot update.
 */
import { Component, viewChild } from '@angular/core';
import { clearAllDataItemsCache } from '../../core/data/data-item';
import { getNewestAppVersionInfo } from '../../core/data/newest-versions';
import { UserData } from '../../core/data/user-data';
import { getAppVersion } from '../../core/device/app-info';
import { getCurHotVersion } from '../../core/hotupdate/chcp';
import { type ChcpConfig, chcpHelp } from '../../core/hotupdate/chcp-help';
import { systemConfig } from '../../core/settings/system-config';
import { storage } from '../../core/storage/storage';
import { StorageKeys } from '../../core/storage/storage-keys';
import { windowReload } from '../../core/util/page-address';
import { ownPhone } from '../../core/util/texts';
import { offerAppUpdate } from '../../framework/app-update';
import { BLKComponent } from '../../framework/blk-component';
import { CommonAlert } from '../../framework/common-alert';
import { Deed } from '../../framework/deed';
import { onReturn } from '../../framework/on-return';
import { pageHelp } from '../../framework/page-help';
import { signOut } from '../../framework/sign-out';
import { BlkHeaderComponent } from '../../framework/widgets/blk-header.component';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';
import { Icon } from '../../theme/icon';
import { Verifications } from './verifications';
import { WechatCodeComponent } from './wechat-code.component';

/** Passwords, verified accounts, caches, versions, and the way out. */
@Component({
  selector: 'page-setting',
  imports: [BlkHeaderComponent, Icon, PageWrapComponent, WechatCodeComponent],
  templateUrl: './setting.page.html',
})
export class SettingPage extends BLKComponent {
  override pageName = 'SettingPage';
  readonly setPwdExplain = '设置密码';
  readonly setpayPwdExplain = '设置支付密码';
  /**
   * The asterisks are shown until a version is known, and stay if there is none to show.
   */
  settingDatas = { phone: '', curVersion: '***', curHotVersion: '***', newVersion: false };
  logIsOpen = systemConfig.consoleLog;
  /**
   * Undefined as long as no hot update is waiting.
   */
  newChcp?: ChcpConfig;
  readonly accounts = new Verifications();
  /**
   * Reading a required child before the view exists throws, so the rows below touch it only inside
   * functions.
   */
  private readonly official = viewChild.required(WechatCodeComponent);
  /**
   * Built once, when all flags are still false; bound is therefore a function that reads the flag
   * anew, not a copied value.
   */
  readonly verifications = [
    {
      name: '微信验证',
      bound: () => this.accounts.isBoundWechatType,
      verify: () => this.accounts.bindWechat(),
    },
    {
      name: '微信公众号验证',
      bound: () => this.accounts.isBoundWechatOfficialType,
      verify: () => this.official().open(),
      running: () => this.official().asking.running,
    },
    {
      name: '支付宝验证',
      bound: () => this.accounts.isBoundAlipayType,
      verify: () => this.accounts.bindAlipay(),
    },
    { name: 'QQ验证', bound: () => this.accounts.isBoundQQType, verify: () => this.accounts.bindQQ() },
  ];
  readonly leaving = new Deed({ name: 'loginOut', inForm: true });

  constructor() {
    super();
    // WeChat, Alipay and QQ do their part outside this page, so the flags may be out of date when
    // the player comes back.
    onReturn(() => this.accounts.check());
  }
  /**
   * The timer fires every 5 seconds but asks only while the player has a code. Once the account is
   * bound, judegeBoundWeixin returns before it sends anything, so the timer may go on running.
   */
  protected override onInit() {
    // his WeChat may be on another phone, and he never leaves
    this.setInterval(() => this.official().sending && void this.accounts.judegeBoundWeixin(), 5000);
    this.accounts.check();
    this.initAll().catch(console.error);
  }
  willEnter() {
    // Asked at each entry, so a hot update that came out since the last visit is noticed.
    chcpHelp.newVersionChcp().then(update => (this.newChcp = update), console.error);
  }
  private async initAll() {
    this.settingDatas.curVersion = getAppVersion() || '***';
    // Not awaited, like getNewVersion below, so that neither a slow answer nor a failure holds up
    // the phone number. The text 'unknow' is compared as it is spelled here.
    void getCurHotVersion().then(
      version => (this.settingDatas.curHotVersion = version === 'unknow' ? '***' : version),
      console.error,
    );
    void this.getNewVersion().catch(console.error);
    // The only awaited step; if it fails, the error goes to the catch in onInit.
    this.settingDatas.phone = ownPhone((await UserData.inst.userInfo.getData())?.phone);
  }

  setPwd() {
    void pageHelp.push('SetPwdPage', { changName: this.setPwdExplain });
  }
  setPayPwd() {
    // Opens the same page as setPwd; passwordType is what tells it that the payment password is
    // meant.
    void pageHelp.push('SetPwdPage', { changName: this.setpayPwdExplain, passwordType: 'PayPassword' });
  }
  toFqa() {
    void pageHelp.push('FqaPage');
  }
  setLogTurn() {
    // Works from right to left: the switch flips first, then systemConfig takes the new value at
    // once. The stored copy is the text 'true' or 'false'.
    systemConfig.consoleLog = this.logIsOpen = !this.logIsOpen;
    void storage.set(StorageKeys.logTurn, String(this.logIsOpen));
  }
  clearCache() {
    const clear = () => {
      // The cache has to go before the reload, so that the app starts again without the old data.
      clearAllDataItemsCache();
      windowReload.reLoad();
    };
    CommonAlert.inst.createAlert({
      title: '确认清除缓存',
      enableBackdropDismiss: false,
      button1: { text: '确定', handler: clear },
      button2: { text: '取消' },
    });
  }
  async getNewVersion() {
    const { canUpdate, appInfo } = await getNewestAppVersionInfo();
    // Set either way, so a mark from an earlier check disappears when there is nothing newer; the
    // offer also needs appInfo.
    this.settingDatas.newVersion = canUpdate;
    if (canUpdate && appInfo)
      offerAppUpdate({ title: '发现新版本', subTitle: appInfo.updateInfo, download: appInfo.download });
  }
  async dealUpdateCheckClick() {
    // Asks afresh instead of relying on the answer from willEnter, which may be old by now.
    this.newChcp = await chcpHelp.newVersionChcp();
    if (this.newChcp) pageHelp.alertOptionalHotUpdate(this.newChcp.description);
    else pageHelp.alertMsg('当前已经是最新版本');
  }
  loginOutBtn() {
    // The page hands over its own Deed, so that it can follow the state of the sign-out.
    signOut(this.leaving);
  }
}
