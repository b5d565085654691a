import { Component } from '@angular/core';
import { BLKComponent } from '../../framework/blk-component';
import { BlkHeaderComponent } from '../../framework/widgets/blk-header.component';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';

/** Events of the platform; those that haven't begun are only announced. */
@Component({
  selector: 'page-message',
  imports: [BlkHeaderComponent, PageWrapComponent],
  template: `<page-wrap>
    <blk-header title="消息中心" />
    <main class="stack">
      @for (event of messageDatas; track event.title) {
        <article class="card event" [class.soon]="event.expect">
          <img [src]="'assets/imgs/events/' + event.picture + '.webp'" alt="" />
          <div class="head">
            <h2>{{ event.title }}</h2>
            <span class="count">{{ event.state }}</span>
          </div>
          <p class="two">{{ event.text }}</p>
        </article>
      }
    </main>
  </page-wrap>`,
  styleUrl: './message.page.css',
})
export class MessagePage extends BLKComponent {
  override pageName = 'MessagePage';
  readonly messageDatas = [
    {
      title: '星火寻宝',
      text: '藏宝图每天在城里换一个地方，找到宝箱的人平分里面的钻石，组队寻宝线索更多，找得更快。',
      state: '火热进行中',
      expect: false,
      picture: 'treasure',
    },
    {
      title: '夜市灯会',
      text: '日落后逛夜市，猜中灯谜就能点亮一盏灯；点亮整条街，全城一起领奖励。',
      state: '火热进行中',
      expect: false,
      picture: 'lanterns',
    },
    {
      title: '建城大赛',
      text: '三天时间，一块空地，看谁盖的楼最受居民欢迎。',
      state: '敬请期待',
      expect: true,
      picture: 'builders',
    },
  ];
}
