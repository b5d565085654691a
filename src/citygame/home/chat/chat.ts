import { Component, inject } from '@angular/core';
import { BLKComponent } from '../../../framework/blk-component';
import { pageHelp } from '../../../framework/page-help';
import { HomeFrame, ChatRoom } from '../home-frame';

@Component({ selector: 'home-chat', template: '' })
export class HomeChat extends BLKComponent implements ChatRoom {
  readonly frame = inject(HomeFrame);
  showRecord = false;
  recordToUp = false;

  constructor() {
    super();
    this.frame.chat = this;
  }
  flodRecord() {
    pageHelp.alertMessage('这里还没有开放，敬请期待');
  }
  focusSend(focused: boolean) {
    this.recordToUp = focused;
  }
  async openRecordByFriend() {
    this.flodRecord();
  }
}
