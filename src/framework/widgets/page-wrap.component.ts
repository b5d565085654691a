import { Component, ViewEncapsulation } from '@angular/core';

/** The frame of the platform's light pages: a `<blk-header>`, a scrolling `<main>`, and whatever stays at the foot. */
@Component({
  selector: 'page-wrap',
  host: { class: 'page' },
  template: `<ng-content />`,
  styleUrl: '../../theme/platform/index.css',
  encapsulation: ViewEncapsulation.None, // for everything that stands in it
})
export class PageWrapComponent {}
