import { Component, input } from '@angular/core';
import type { ImageLinkRecord } from '../../core/data/media-data';
import { viewData } from '../../core/data/view-data';
import { localStorageDefine } from '../../core/storage/local-storage';
import { IconGridComponent } from './icon-grid.component';

/** The icons that lead from the mining tab to the platform's other features. */
@Component({
  selector: 'app-center',
  imports: [IconGridComponent],
  template: `
    <section class="card">
      <h2 class="head">星港应用中心</h2>
      <icon-grid groupName="miningIcon" [marks]="marks" />
    </section>
  `,
})
export class AppCenterComponent {
  /** A task's reward waits. */
  readonly visble = input(false);
  /** The hall of small-change auctions was never visited. */
  asymmetry = true;
  readonly marks = ({ groupName, name }: ImageLinkRecord) =>
    (name === '任务集市' && this.visble() && viewData.redDotVisible(groupName, name)) ||
    (name === '零钱拍' && this.asymmetry);

  constructor() {
    this.getLocalStorage();
  }
  /** The host calls it each time it is entered. */
  getLocalStorage() {
    if (localStorageDefine.getRedDotOnce('asymmetry') === 'true') this.asymmetry = false;
  }
}
