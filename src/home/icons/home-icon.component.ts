/*
 * Shows the icon group newhomeIcon in a card and gives the grid its red-dot rule.
 */
import { Component } from '@angular/core';
import type { ImageLinkRecord } from '../../core/data/media-data';
import { IconGridComponent } from './icon-grid.component';
import { iconMarks } from './icon-marks';

/** The home tab's icons. */
@Component({
  selector: 'home-icon',
  imports: [IconGridComponent],
  template: `<section class="card"><icon-grid groupName="newhomeIcon" [marks]="marks" /></section>`,
  styles: `
    .card {
      padding: var(--s3) var(--s2);
    }
  `,
})
export class HomeIconComponent {
  /**
   * Reads the shared iconMarks at each call, so the grid needs no new function when a flag there
   * changes.
   */
  readonly marks = ({ name }: ImageLinkRecord) =>
    (name === '任务集市' && iconMarks.isVisble) || (name === '零钱拍' && iconMarks.asymmetry);
}
