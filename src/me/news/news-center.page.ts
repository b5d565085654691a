/*
 * Shows two paged lists of messages with their unread totals and marks messages as read, singly or
 * all that are loaded. Both ways go through the same steps: `read` tells the server, `claimed` has
 * the balances renewed if a gift was among them, and `markRead` changes the rows and asks for the
 * total again. `claimed` looks at `isNew`, so it has to run before `markRead`.
 */
import { Component } from '@angular/core';
import { api } from '../../core/api';
import type { AppNewsRecord } from '../../core/api/user';
import { TokenData } from '../../core/data/token-data';
import { AppNewsStatus, AppNewsType } from '../../core/enums/news';
import { formatDateMS } from '../../core/util/format-date';
import { answerOf } from '../../core/rpc/answer-of';
import { BLKComponent } from '../../framework/blk-component';
import { Deed } from '../../framework/deed';
import { pageHelp } from '../../framework/page-help';
import { PagedList, pageOf } from '../../framework/paged-list';
import { Reading } from '../../framework/reading';
import { BlkHeaderComponent } from '../../framework/widgets/blk-header.component';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';
import { PagedScrollComponent } from '../../framework/widgets/paged-scroll.component';
import { SlidesComponent } from '../../framework/widgets/slides.component';

/** Each is read by itself: one that the server is slow with holds no other up. */
class Message {
  readonly reading = new Deed({ inForm: true });
  isRead = false;
  readonly date: string;
  constructor(readonly record: AppNewsRecord) {
    this.date = formatDateMS(record.createTimeMS, 'yyyy-MM-dd');
  }

  get id() {
    return this.record.id;
  }
  /**
   * `record` keeps the status it was loaded with, so `isRead` has to overrule it once the message
   * has been read here.
   */
  get isNew() {
    return !this.isRead && this.record.status === AppNewsStatus.UnRead;
  }
  /**
   * No gift is written as the text 'null', which is truthy, so a plain check for a value wouldn't
   * do.
   */
  get hasGift() {
    return this.record.attachmentId !== 'null';
  }
}

class Slide {
  unReadTotal = 0;
  private readonly readingTotal = new Reading();
  /**
   * The loader looks at `type` only when it is called, by which time the constructor has set it.
   */
  readonly list = new PagedList<Message>(15, async ({ pageNum: pageNo, pageSize }) => {
    const { list = [] } = await answerOf(api.user.getMessageList({ pageNo, pageSize, type: this.type }));
    return pageOf(list, record => new Message(record));
  });
  constructor(
    readonly title: string,
    readonly type: AppNewsType,
  ) {}

  /**
   * The list holds only the pages loaded so far, so the server is asked for the total.
   */
  getUnReadMessageTotal() {
    return this.readingTotal.run(
      () => answerOf(api.user.getUnReadMessageTotal({ type: this.type })),
      ({ total = 0 }) => (this.unReadTotal = total),
    );
  }
}

/** What the platform writes: to the player himself, and to everybody. Reading a message hands out what is attached. */
@Component({
  selector: 'page-news-center',
  imports: [BlkHeaderComponent, PageWrapComponent, PagedScrollComponent, SlidesComponent],
  templateUrl: './news-center.page.html',
  styleUrl: './news-center.page.css',
})
export class NewsCenterPage extends BLKComponent {
  readonly slides = [new Slide('个人消息', AppNewsType.Privates), new Slide('公告列表', AppNewsType.Notice)];
  slideLocation = 0;
  readonly clearing = new Deed({ name: 'clearMessageAll' });

  protected override onInit() {
    for (const slide of this.slides) {
      void slide.list.more();
      void slide.getUnReadMessageTotal();
    }
  }

  async updateStatus(message: Message, slide: Slide) {
    const { linkType, link } = message.record;
    // While a message is being read, another tap does nothing and doesn't follow the link either.
    if (message.reading.running) return;
    const reading = message.reading.run(
      () => this.read([message]),
      () => this.claimed([message]),
    );
    // A message that was read before is sent again, but nobody waits for the answer, so its link
    // opens at once.
    if (message.isNew) {
      if (await reading) {
        this.markRead([message], slide);
        if (message.hasGift) pageHelp.toast('附件已领取');
      } else pageHelp.toast(message.reading.faultOf('阅读领取失败：'));
    }
    // The link is followed even if reading failed, but not once the player has left the page
    // during the wait.
    if (link && this.nav?.activePage === this) await pageHelp.toLink(linkType, link, this);
  }
  async clearMessageAll(slide = this.slides[this.slideLocation]) {
    if (this.clearing.running) return;
    // Request, gift check and marking all use this one array, so rows that arrive meanwhile stay
    // unread.
    const unread = slide.list.rows.filter(({ isNew }) => isNew);
    if (!unread.length) return pageHelp.alertMessage('当前没有未读消息');
    const done = await this.clearing.run(
      () => this.read(unread),
      () => this.claimed(unread),
    );
    if (!done) return;
    this.markRead(unread, slide);
    pageHelp.alertMessage('当前消息一键阅读完成');
  }
  private read(messages: Message[]) {
    // `newsId` takes a list, even for a single message.
    return api.user.updateMessageStatus({ newsId: messages.map(({ id }) => id) });
  }
  private claimed(messages: Message[]) {
    // One new message with a gift is enough; gifts of messages read before don't count.
    if (messages.some(({ hasGift, isNew }) => hasGift && isNew)) void TokenData.inst.setAllUserTokenModified();
  }
  private markRead(messages: Message[], slide: Slide) {
    for (const message of messages) message.isRead = true;
    void slide.getUnReadMessageTotal();
  }
}
