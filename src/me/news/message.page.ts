/*
 * Renders a fixed list of event cards without asking the server. The entries take title and text
 * from `football` and add their own state.
 */
import { Component } from '@angular/core';
import { BLKComponent } from '../../framework/blk-component';
import { BlkHeaderComponent } from '../../framework/widgets/blk-header.component';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';

const football = {
  title: '足球盛典链上竞猜',
  text: '为喜欢的球队竞猜，结果公开记录在链上，猜中就有奖励。7月18日起还有更多体育赛事竞猜。',
};

/** Events of the platform; those that haven't begun are only announced. */
@Component({
  selector: 'page-message',
  imports: [BlkHeaderComponent, PageWrapComponent],
  template: `<page-wrap>
    <blk-header title="消息中心" />
    <main class="stack">
      @for (event of messageDatas; track $index) {
        <article class="card event" [class.soon]="event.expect">
          <img src="assets/imgs/events/football.webp" alt="" />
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
  /**
   * Title and text repeat, so the template tracks by index. `expect` only sets the card's `soon`
   * class and `state` only its label; when an event begins, change both.
   */
  readonly messageDatas = [
    { ...football, state: '火热进行中', expect: false },
    { ...football, state: '火热进行中', expect: false },
    { ...football, state: '敬请期待', expect: true },
  ];
}
