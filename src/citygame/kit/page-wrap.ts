import { Component, ViewEncapsulation } from '@angular/core';

/** The frame of every page of the game. Put the page's `<header class="bar">` and its scrolling `<main>` into it. */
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
