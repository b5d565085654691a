import { Component, inject, viewChildren } from '@angular/core';
import { IonNav } from '@ionic/angular';
import { BLKComponent } from '../../framework/blk-component';
import { NavStack } from '../../framework/nav-stack';
import { pageHelp } from '../../framework/page-help';
import { send } from '../../framework/page-life';
import { PAGES, PageName } from '../../framework/pages';
import { Icon } from '../../theme/icon';
import { Tab, tabs } from './tabs';

/** The platform's home: five pages, each on a stack of its own. */
@Component({
  selector: 'tabs',
  imports: [IonNav, NavStack, Icon],
  templateUrl: './tabs.page.html',
  styleUrl: './tabs.page.css',
})
export class TabsPage extends BLKComponent {
  override pageName = 'TabsPage';
  readonly tabs = tabs;
  readonly opened = new Set([tabs[0]]);
  selected = tabs[0];
  isLogin = false;
  private readonly pages = inject(PAGES);
  private readonly stacks = viewChildren(NavStack);
  private left = false;

  /** The tab's page, once it is built. */
  pageOf({ root }: Tab): PageName | undefined {
    return Object.hasOwn(this.pages, root) ? (root as PageName) : undefined;
  }
  /** A page lies above the tab's own one: the bar gives way. */
  get covered() {
    return (this.stack?.length ?? 0) > 1;
  }
  private get stack() {
    return this.stacks().find(stack => stack.page() === this.selected.root);
  }

  protected override onInit() {
    pageHelp.selectTab = index => this.select(tabs.find(tab => tab.index === index) ?? this.selected);
  }

  tap(tab: Tab) {
    if (tab.index === 2 && !this.isLogin) void pageHelp.push('LoginPage');
    else this.select(tab);
  }
  select(tab: Tab) {
    if (tab === this.selected) return;
    send(this.stack?.active, 'ionViewWillLeave', 'ionViewDidLeave');
    this.selected = tab;
    this.opened.add(tab);
    send(this.stack?.active, 'ionViewWillEnter', 'ionViewDidEnter');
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
