import { AfterViewInit, Component, ElementRef, effect, inject, model } from '@angular/core';

/** Its child elements side by side, each as wide as itself, to swipe through. */
@Component({
  selector: 'x-slides',
  template: `<ng-content />`,
  styles: `
    :host {
      display: grid;
      grid: 100% / auto-flow 100%;
      overflow: auto hidden;
      overscroll-behavior-x: contain; /* a finger up or down scrolls the page around it */
      scroll-snap-type: x mandatory;
      scrollbar-width: none;
    }
    :host ::ng-deep > * {
      scroll-snap-align: center;
      scroll-snap-stop: always;
    }
  `,
  host: { '(scroll)': 'scrolled()' },
})
export class SlidesComponent implements AfterViewInit {
  /** The slide on show, from 0; set it to go to a slide at once. */
  readonly index = model(0);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly size = new ResizeObserver(() => this.goTo(this.index()));

  constructor() {
    effect(() => this.goTo(this.index()));
  }
  ngAfterViewInit() {
    this.size.observe(this.host);
  }
  ngOnDestroy() {
    this.size.disconnect();
  }

  scrolled() {
    if (this.host.clientWidth) this.index.set(this.current);
  }
  private get current() {
    return Math.round(this.host.scrollLeft / this.host.clientWidth);
  }
  private goTo(index: number) {
    if (this.host.clientWidth && index !== this.current) this.host.scrollLeft = index * this.host.clientWidth;
  }
}
