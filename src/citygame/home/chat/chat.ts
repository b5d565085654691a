import { Component, inject, viewChild } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { api } from '../../../core/api';
import { SystemChatChannelID } from '../../../core/enums/chat';
import { callAsyncSingle } from '../../../core/util/call-async';
import { isKeyCodeEnter } from '../../../core/util/document';
import { BLKComponent } from '../../../framework/blk-component';
import { WayBack } from '../../../framework/box/way-back.directive';
import { CommonLoading } from '../../../framework/common-loading';
import { hideKeyboard } from '../../../framework/hide-keyboard';
import { pageHelp } from '../../../framework/page-help';
import { Dot } from '../../../framework/widgets/dot.directive';
import { Icon } from '../../../theme/icon';
import { CityGameData } from '../../data';
import { CgNameLink } from '../../kit';
import { ChatRoom, HomeFrame, HomeHooks } from '../home-frame';
import { optional } from '../loading/progress';
import { ChatChannels } from './channels';
import { ChatLog } from './chat-log';
import { ChatPoll } from './chat-poll';
import type { ChatTab } from './chat-tab';
import { watchKeyboard } from './keyboard';

/** The chat box over the city: world, city and conversations with friends. */
@Component({
  selector: 'home-chat',
  imports: [Dot, FormsModule, Icon, CgNameLink, ChatLog, WayBack],
  templateUrl: './chat.html',
  styleUrl: './chat.css',
})
export class HomeChat extends BLKComponent implements ChatRoom, HomeHooks {
  readonly frame = inject(HomeFrame);
  readonly channels = new ChatChannels();
  /** So many characters the server takes. */
  readonly longest = 50;
  showRecord = false;
  news = false;
  recordToUp = false;
  /** The focused input is the chat's own, not the friend box's. */
  typing = false;
  /** What the keyboard takes of the box's place, in px. */
  taken = { above: 0, below: 0 };
  private readonly card = viewChild.required(CgNameLink);
  private readonly poll = new ChatPoll(
    () => void this.ask(),
    () => this.showRecord,
  );
  private shown = false;
  private blurred?: number;
  private forgetKeyboard?: () => void;

  constructor() {
    super();
    this.frame.chat = this;
    this.frame.join(this);
  }
  willEnter() {
    this.shown = true;
    this.poll.recordTimes = 0;
  }
  ready() {
    this.poll.getUnreadChatRecordInterval();
    void this.initChatRecord();
  }
  cityChanged() {
    void this.initChatRecord();
  }
  left() {
    this.shown = false;
    this.poll.clearChannelTimer();
  }
  protected override onInit() {
    this.forgetKeyboard = watchKeyboard(this.host.parentElement!, (above, below) => (this.taken = { above, below }));
  }
  protected override onDestroy() {
    this.left();
    this.forgetKeyboard?.();
  }

  /** Enters the channels of the world and of the viewed city, and brings what is new. */
  async initChatRecord() {
    this.channels.news = 'waiting';
    const city = await optional(CityGameData.inst.userCity.curLocalCity());
    if (!city) return void (this.channels.news = 'failed'); // the next poll tries again
    if (!this.shown) return;
    const { chatChannelId } = city;
    this.channels.setCity(chatChannelId);
    await api.chat.enterChannel({ channelId: SystemChatChannelID.World });
    await api.chat.enterChannel({ channelId: chatChannelId });
    await this.update();
  }
  private ask() {
    const inCity = this.channels.tabs[1].channelId;
    return callAsyncSingle(() => (inCity ? this.update() : this.initChatRecord()), 'cityGame.getUnreadChatChannelLimt');
  }
  private async update() {
    if (this.shown && (await this.channels.update())) this.news = true;
  }

  flodRecord(close: boolean) {
    if (this.recordToUp) return;
    this.showRecord = !close;
    void this.frame.friends?.updateFriendRequests(); // whom one talks with may want to be a friend
    if (close) return void (this.news = false);
    this.poll.startOften();
    void this.ask();
  }
  /** The first step leaves the text field, the second one the chat. */
  goBack() {
    if (this.recordToUp) hideKeyboard();
    else this.flodRecord(true);
  }
  checkChannel(tab: ChatTab) {
    this.channels.current = tab;
    this.setTimeout(() => this.host.querySelector('.tabs .on')?.scrollIntoView({ block: 'nearest' }), 0);
    void this.channels.getUnreadChatRecordLimt();
  }
  async openRecordByFriend(friend: { id: number; nickName: string }) {
    const tab = await CommonLoading.inst.showLoading('openRecordByFriend', () => this.channels.openPrivate(friend));
    if (!tab || !this.shown) return;
    this.frame.friends?.closeFriendBox();
    if (!this.showRecord) this.flodRecord(false);
    this.checkChannel(tab);
  }

  keydownHandle(event: KeyboardEvent) {
    if (!isKeyCodeEnter(event) || event.shiftKey) return;
    event.preventDefault();
    void this.sendMessage();
  }
  async sendMessage() {
    const tab = this.channels.current;
    const { channelId, draft: content, sending } = tab;
    if (!content.trim() || sending.running) return;
    if (!channelId) return void (sending.fault = '频道还没有连上，请稍后再发送');
    Object.assign(tab, { sent: content, sentAfter: Math.max(tab.newRecordId, tab.maxRecordId) });
    const done = await sending.run(
      () => api.chat.sendChat({ channelId, content }),
      () => void this.update(),
    );
    if (done && tab.draft === content) tab.draft = '';
    tab.settle(); // a poll may have brought it before the answer was given up
  }

  /** What still follows a tap beside the input happens as if the keyboard were open. */
  focusSend(focused: boolean) {
    clearTimeout(this.blurred);
    if (focused) this.typing = this.host.contains(document.activeElement);
    if (focused) this.recordToUp = true;
    else this.blurred = window.setTimeout(() => (this.recordToUp = false), 100);
  }

  showStrange(userId: number) {
    const card = this.card();
    card.typeId = userId;
    card.nameClick();
  }
  toCityGameWarehouse() {
    void pageHelp.push('CityGameWarehouse');
  }
}
