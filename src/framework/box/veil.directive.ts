import { Directive, ElementRef, OnDestroy, inject, output } from '@angular/core';
import { DOUBLE_TAP_MS, boxOpened } from './open-boxes';

/**
 * Lies between the page and something open over it: a tap beside that and the ways back shut it, and the second tap of a
 * double tap does nothing. It holds a sheet at the screen's lower edge, or comes before a menu and isn't seen itself:
 *
 *     <div class="veil" (shut)="open = false"><section class="sheet" role="dialog" aria-modal="true">…</section></div>
 *     <div class="veil clear" (shut)="open = false"></div><div class="menu plaque">…</div>
 */
@Directive({ selector: '.veil', host: { '(click)': 'tapped($event)' } })
export class Veil implements OnDestroy {
  readonly shut = output<void>();
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly gone = boxOpened({ element: this.host, goBack: () => this.shut.emit() });
  private readonly openedMS = performance.now();

  constructor() {
    this.host.addEventListener('click', event => this.isEarly(event) && event.stopPropagation(), true);
    this.host.classList.add('fresh'); // a slider answers before the tap is over
    setTimeout(() => this.host.classList.remove('fresh'), DOUBLE_TAP_MS);
  }
  ngOnDestroy() {
    this.gone();
  }
  protected tapped(event: Event) {
    if (event.target === this.host && !this.isEarly(event)) this.shut.emit();
  }
  /** By when the finger came down: a slow phone hears of it later. */
  private isEarly({ timeStamp }: Event) {
    return timeStamp - this.openedMS < DOUBLE_TAP_MS;
  }
}
