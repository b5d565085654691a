import { Directive, ElementRef, OnDestroy, inject, output } from '@angular/core';
import { boxOpened } from './open-boxes';

/** For what lies over a page and isn't a box: as long as the element is there, the ways back come to it first. */
@Directive({ selector: '[wayBack]' })
export class WayBack implements OnDestroy {
  readonly wayBack = output<void>();
  private readonly gone = boxOpened({
    element: inject<ElementRef<HTMLElement>>(ElementRef).nativeElement,
    goBack: () => this.wayBack.emit(),
  });

  ngOnDestroy() {
    this.gone();
  }
}
