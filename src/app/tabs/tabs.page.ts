import { Component, viewChildren } from '@angular/core';
import { IonNav } from '@ionic/angular';
import { CommonData } from '../../core/data/common-data';
import { UserData } from '../../core/data/user-data';
import { UpdateType } from '../../core/enums/app';
import { chcpHelp } from '../../core/hotupdate/chcp-help';
import { installedUpdate } from '../../core/hotupdate/installed-update';
import { limitTrigger } from '../../core/util/limit-trigger';
import { windowReload } from '../../core/util/page-address';
import { BLKComponent } from '../../framework/blk-component';
import { CommonAlert } from '../../framework/common-alert';
import { NavStack } from '../../framework/nav-stack';
import { pageHelp } from '../../framework/page-help';
import { send } from '../../framework/page-life';
import { StateComponent } from '../../framework/widgets/state.component';
import { Icon } from '../../theme/icon';
import { initConfig } from '../start/init-config';
import { Tab, tabs } from './tabs';

/** The platform's home: five pages, each on a stack of its own. */
@Component({
  selector: 'tabs',
  imports: [IonNav, NavStack, Icon, StateComponent],
  templateUrl: './tabs.page.html',
  styleUrl: './tabs.page.css',
})
export class TabsPage extends BLKComponent {
  override pageName = 'TabsPage';
  readonly tabs = tabs;
  readonly opened = new Set([tabs[0]]);
  selected = tabs[0];
  isLogin = false;
  /** The optional update that was offered last. */
  private readNewVersion = '';
  private readonly stacks = viewChildren(NavStack);
  private left = false;

  /** A page lies above the tab's own one: the bar gives way. */
  get covered() {
    return (this.stack?.length ?? 0) > 1;
  }
  private get stack() {
    return this.stacks().find(stack => stack.page() === this.selected.root);
  }

  protected override onInit() {
    pageHelp.selectTab = index => this.select(tabs.find(tab => tab.index === index) ?? this.selected);
    void this.checkHasHotUpdated();
    this.listenTo(UserData.inst.isLogin.onUpdatedEvent, isLogin => (this.isLogin = isLogin));
    // the other tabs were made for whoever was here before
    this.listenTo(UserData.inst.onUserChanged, () =>
      this.tabs.forEach(tab => tab !== this.selected && this.opened.delete(tab)),
    );
    void this.checkLogin();
    if (CommonData.inst.isShareInto) void initConfig();
  }
  private async checkLogin() {
    try {
      this.isLogin = await UserData.inst.getIsLogin();
    } catch (error) {
      console.error(error); // the mining tab goes on asking for a sign-in
    }
  }

  tap(tab: Tab) {
    if (tab.index === 2 && !this.isLogin) this.changeTab3();
    else this.select(tab);
  }
  /** Mining is for players only. */
  private changeTab3() {
    this.nav?.push('LoginPage').catch((error: unknown) => {
      console.error(error);
      CommonAlert.inst.createAlert({
        title: '网络错误，请检查网络',
        enableBackdropDismiss: false,
        button1: { text: '确定', handler: () => windowReload.reLoad() },
      });
    });
  }
  select(tab: Tab) {
    if (tab === this.selected) return;
    send(this.stack?.active, 'ionViewWillLeave', 'ionViewDidLeave');
    this.selected = tab;
    this.opened.add(tab);
    send(this.stack?.active, 'ionViewWillEnter', 'ionViewDidEnter');
    void this.dealTabChange();
  }

  private async checkHasHotUpdated() {
    try {
      const update = await installedUpdate();
      if (update) pageHelp.alertMsg(`已更新到新版本. ${update.description}`);
    } catch (error) {
      console.warn('installed update:', error);
    }
  }
  @limitTrigger()
  async dealTabChange() {
    try {
      const update = await chcpHelp.newVersionChcp();
      if (!update || update.release === this.readNewVersion) return;
      void chcpHelp.fetchUpdate();
      if (update.updateType === UpdateType.force) pageHelp.alertForceHotUpate(update.description);
      if (update.updateType !== UpdateType.option) return;
      this.readNewVersion = update.release;
      pageHelp.alertOptionalHotUpdate(update.description);
    } catch (error) {
      console.warn('new update:', error);
    }
  }

  // the page in front comes and goes with this one
  willEnter() {
    if (this.left) send(this.stack?.active, 'ionViewWillEnter');
  }
  didEnter() {
    if (this.left) send(this.stack?.active, 'ionViewDidEnter');
  }
  willLeave() {
    this.left = true;
    send(this.stack?.active, 'ionViewWillLeave');
  }
  didLeave() {
    send(this.stack?.active, 'ionViewDidLeave');
  }
}
