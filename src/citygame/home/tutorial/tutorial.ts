import { Component, inject } from '@angular/core';
import { BLKComponent } from '../../../framework/blk-component';
import { HomeFrame, TutorialRoom } from '../home-frame';

@Component({ selector: 'home-tutorial', template: '' })
export class HomeTutorial extends BLKComponent implements TutorialRoom {
  readonly frame = inject(HomeFrame);

  constructor() {
    super();
    this.frame.tutorial = this;
  }
  async initGuide() {
    // no sections yet
  }
  closeGuide() {
    // never open yet
  }
  async afterExpGuid() {
    // no sections yet
  }
}
