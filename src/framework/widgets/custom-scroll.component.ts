import { AfterViewInit, Component, ElementRef, NgZone, inject, input, output, viewChild } from '@angular/core';

/**
 * A scrolling box that asks for the next page of a list when the player comes near its end.
 * The host loads the page, then calls `complete()`, or `fail()` when it didn't come, on what it was given.
 */
@Component({
  selector: 'custom-scroll',
  template: `<div #customScroll class="scroll"><ng-content /></div>`,
  styles: `
    :host {
      display: block;
      height: 100%;
      min-height: 0;
    }
    .scroll {
      height: 100%;
      --above: 0px;
      padding: 0 max(0px, (100% - var(--wide)) / 2 - var(--s3)); /* a wide screen's rows keep a column's width */
      overflow: auto; /* sideways, too: with very large type a table is wider than the screen */
      overscroll-behavior: contain;
    }
    /* a finger that goes sideways pushes the slides, not the list */
    :host-context(x-slides) > .scroll {
      overscroll-behavior-x: auto;
    }
  `,
})
export class CustomScrollComponent implements AfterViewInit {
  /** How close to the end, in pixels, the next page is asked for. */
  readonly distance = input(50);
  /** Everything is loaded. */
  readonly nomore = input(false);
  readonly scrollTobottom = output<CustomScrollComponent>();
  private readonly customScroll = viewChild.required<ElementRef<HTMLElement>>('customScroll');
  /** The content's height at the last request: the same height asks only once. */
  private preHight = 0;
  private isLoading = false;
  /** What the list says of a failure moves its end: that alone must not ask again and again. */
  private failed = false;
  private readonly zone = inject(NgZone);

  ngAfterViewInit() {
    // outside the zone: every frame of a scroll would have all pages checked for changes
    const { nativeElement } = this.customScroll();
    this.zone.runOutsideAngular(() => nativeElement.addEventListener('scroll', () => this.scrollEvent()));
  }
  scrollEvent() {
    const { scrollHeight, scrollTop, clientHeight } = this.customScroll().nativeElement;
    const far = scrollHeight - scrollTop - clientHeight > this.distance();
    if (far) this.failed = false;
    if (far || this.failed || scrollHeight === this.preHight) return;
    this.preHight = scrollHeight;
    if (this.isLoading || this.nomore()) return;
    this.isLoading = true;
    this.zone.run(() => this.scrollTobottom.emit(this));
  }
  complete() {
    this.isLoading = false;
  }
  /** The page is asked for again when the player comes back to the end. */
  fail() {
    this.isLoading = false;
    this.failed = true;
    this.preHight = 0;
  }
  /** For a list that starts anew: back to the top. */
  reload() {
    this.customScroll().nativeElement.scrollTop = 0;
    this.preHight = 0;
    this.failed = false;
  }
}
