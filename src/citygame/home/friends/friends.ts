import { Component, inject } from '@angular/core';
import { BLKComponent } from '../../../framework/blk-component';
import { pageHelp } from '../../../framework/page-help';
import { HomeFrame, FriendsRoom } from '../home-frame';

@Component({ selector: 'home-friends', template: '' })
export class HomeFriends extends BLKComponent implements FriendsRoom {
  readonly frame = inject(HomeFrame);

  constructor() {
    super();
    this.frame.friends = this;
  }
  showFriendBox() {
    pageHelp.alertMessage('这里还没有开放，敬请期待');
  }
  closeFriendBox() {
    // never open yet
  }
}
