/*
 * Shows the fixed rules of the activity as cards, each with a title, a picture and a numbered
 * list. The texts are part of the class and nothing is requested from the server; the template
 * merely walks through sections.
 */
import { Component } from '@angular/core';
import { pictureData } from '../../core/media/picture-data';
import { BLKComponent } from '../../framework/blk-component';
import { BlkHeaderComponent } from '../../framework/widgets/blk-header.component';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';

/** How the 1888 activity pays. */
@Component({
  selector: 'page-active-taskrule',
  imports: [BlkHeaderComponent, PageWrapComponent],
  template: `<page-wrap>
    <blk-header title="1888活动规则" />
    <main class="stack">
      @for (section of sections; track section.title) {
        <section class="card">
          <h2 class="head">{{ section.title }}<img [src]="section.picture" alt="" /></h2>
          <ol>
            @for (line of section.lines; track line) {
              <li>{{ line }}</li>
            }
          </ol>
        </section>
      }
    </main>
  </page-wrap>`,
  styles: `
    img {
      height: var(--tap);
    }
    ol {
      padding-left: 1.4em;
    }
  `,
})
export class ActiveTaskrulePage extends BLKComponent {
  override pageName = 'ActiveTaskrulePage';
  /**
   * The outer loop tracks cards by title and the inner one tracks lines by their own text, so
   * titles must differ from each other, as must the lines within a card. The order here is the
   * order on screen, and the numbers come from the list element, so a line needs none of its own.
   */
  readonly sections = [
    {
      title: '如何领取奖金：',
      picture: pictureData.getPicture('mining/packet.png'),
      lines: ['升级会员后，对应的奖金会自动发放，直接进入你的钱包。', '完成活动页面上显示的任务，也可以获得奖金。'],
    },
    {
      title: '如何快速赚钱：',
      picture: pictureData.getPicture('mining/friends.png'),
      lines: [
        '邀请好友就能赚钱：邀请满3位好友，立即升级为白银会员，并获得现金奖励。',
        '玩游戏就能赚钱：玩游戏获得QXT，消费QXT或完成任务都有现金奖励。',
      ],
    },
    {
      title: '如何提现：',
      picture: pictureData.getPicture('mining/change.png'),
      lines: ['点击首页的“福利”按钮可以查看余额，余额可以立即提现。', '提现只需要关注并绑定微信公众号，即刻到账。'],
    },
  ];
}
