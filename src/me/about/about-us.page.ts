/*
 * Builds its contact rows, site links and closing line from the `deployment` settings, without
 * asking the server. Entries that have nothing to show are filtered out once, when the page is
 * constructed, and the template leaves out the contact section when both lists are empty. A new
 * way to reach the platform therefore needs only an entry in one of the two lists.
 */
import { Component } from '@angular/core';
import { deployment } from '../../core/settings/deployment';
import { webAddress } from '../../core/util/web-address';
import { BLKComponent } from '../../framework/blk-component';
import { BlkHeaderComponent } from '../../framework/widgets/blk-header.component';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';

/** What the platform is, and how to reach those who run it. */
@Component({
  selector: 'page-about-us',
  imports: [BlkHeaderComponent, PageWrapComponent],
  template: `<page-wrap>
    <blk-header title="关于我们" />
    <main class="stack">
      <section class="brand">
        <img src="assets/imgs/logo.png" alt="" />
        <h2>QXORA</h2>
        <span class="note">{{ NAMES.QXT }} (QXORA Token)</span>
      </section>
      <p class="card">
        QXORA
        想让游戏里的东西真正属于玩家：道具用同一套设计标准，每一件都独一无二、不可篡改；资源在游戏之间自由流通。开发者、玩家和资源围绕平台，一起长成一个生态。
      </p>
      @if (contacts.length || sites.length) {
        <section>
          <h2 class="head">联系我们<span class="note">Contact us</span></h2>
          <div class="list">
            @for (contact of contacts; track contact.name) {
              <div class="row entry">
                <span class="main">{{ contact.name }}</span><span class="value">{{ contact.value }}</span>
              </div>
            }
            @for (site of sites; track site.name) {
              <a class="row entry" target="_blank" rel="noopener" [href]="site.address">
                <span class="main">{{ site.name }}</span><span class="mini value">{{ site.value }}</span>
              </a>
            }
          </div>
        </section>
      }
      @if (company) {
        <p class="note more">本App由&nbsp;&nbsp;{{ company }}&nbsp;&nbsp;开发</p>
      }
    </main>
  </page-wrap>`,
  styles: `
    .brand > img {
      width: calc(92px * var(--zoom));
      border-radius: 24%;
    }
    .brand > h2 {
      margin: 0;
      font-size: var(--t-xl);
      line-height: 1.3;
    }
    .value {
      min-width: 0;
      overflow-wrap: anywhere;
      user-select: text;
      -webkit-user-select: text;
    }
  `,
})
export class AboutUsPage extends BLKComponent {
  override pageName = 'AboutUsPage';
  /**
   * Without a company the closing line is left out.
   */
  readonly company = deployment.company;
  /**
   * A setting that is empty or missing gives no row. With only the QQ group and the mail set, two
   * rows remain, in this order. Names are the track keys, so they must differ.
   */
  readonly contacts = [
    { name: '微信客服', value: deployment.serviceWechat },
    { name: 'QQ群', value: deployment.serviceQQ },
    { name: '微信公众号', value: deployment.officialWechat },
    { name: '邮箱', value: deployment.serviceMail },
  ].filter(({ value }) => value);
  /**
   * Filtered by the address rather than the value: a site for which `webAddress` gives nothing
   * gets no row, even if its setting holds some text. The row shows `value` and links to
   * `address`.
   */
  readonly sites = [
    { name: 'App官网', value: deployment.appSite, address: webAddress(deployment.appSite) },
    { name: '项目官网', value: deployment.projectSite, address: webAddress(deployment.projectSite) },
  ].filter(({ address }) => address);
}
