import { Component, inject } from '@angular/core';
import { BLKComponent } from '../../../framework/blk-component';
import { pageHelp } from '../../../framework/page-help';
import { HomeFrame, ExploreRoom } from '../home-frame';

@Component({ selector: 'home-explore', template: '' })
export class HomeExplore extends BLKComponent implements ExploreRoom {
  readonly frame = inject(HomeFrame);
  isGuideExp = false;

  constructor() {
    super();
    this.frame.explore = this;
  }
  async opExplorerBox() {
    pageHelp.alertMessage('这里还没有开放，敬请期待');
  }
  async startExp() {
    // never open yet
  }
}
