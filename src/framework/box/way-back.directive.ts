import { Directive, output } from '@angular/core';
import { boxWhileHere } from './open-boxes';

/** For what lies over a page and isn't a box: as long as the element is there, the ways back come to it first. */
@Directive({ selector: '[wayBack]' })
export class WayBack {
  readonly wayBack = output<void>();

  constructor() {
    boxWhileHere(() => this.wayBack.emit());
  }
}
