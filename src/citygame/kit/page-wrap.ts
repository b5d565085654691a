import { Component, ViewEncapsulation } from '@angular/core';

/** The frame of every page of the game. Put a `<page-bar>` and the page's scrolling `<main>` into it. */
@Component({
  selector: 'cg-page-wrap',
  host: { class: 'page city' },
  template: `<ng-content />`,
  styleUrl: '../../theme/city/index.css',
  encapsulation: ViewEncapsulation.None, // for everything that stands in it
})
export class CgPageWrap {
  readonly pageName = 'CgPageWrap';
}
