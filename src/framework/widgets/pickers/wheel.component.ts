/*
 * A scrolling list of buttons that keeps its middle row and `value` in step, both ways. When
 * options, value or size change, `toChosen` scrolls to the value; when a finger, a click or an
 * arrow key scrolls the list, `turned` writes the middle option into `value`. Each side does
 * nothing once the two agree, so that one doesn't keep setting off the other.
 */
import {
  Component,
  ElementRef,
  NgZone,
  OnDestroy,
  OnInit,
  afterRenderEffect,
  inject,
  input,
  model,
} from '@angular/core';

export interface WheelOption {
  text: string;
  value: string;
}

/** A column to turn: what lies in its middle is chosen. */
@Component({
  selector: 'x-wheel',
  template: `@for (option of options(); track option.value) {
    <button
      type="button"
      role="option"
      [class.on]="option.value === value()"
      [attr.aria-selected]="option.value === value()"
      [tabIndex]="option.value === value() ? 0 : -1"
      (click)="turnTo($index, 'smooth')"
    >
      {{ option.text }}
    </button>
  }`,
  styles: `
    :host {
      display: block;
      height: calc(5 * var(--tap));
      padding-block: calc(2 * var(--tap));
      overflow: hidden auto;
      overscroll-behavior: contain;
      scroll-snap-type: y mandatory;
      scrollbar-width: none;
    }
    button {
      display: block;
      width: 100%;
      height: var(--tap);
      overflow: hidden;
      white-space: nowrap;
      text-overflow: ellipsis;
      color: var(--text-2);
      scroll-snap-align: center;
    }
    .on {
      color: var(--accent);
      font-weight: 600;
    }
  `,
  host: { role: 'listbox', '(keydown.arrowDown)': 'step($event, 1)', '(keydown.arrowUp)': 'step($event, -1)' },
})
export class WheelComponent implements OnInit, OnDestroy {
  readonly options = input<WheelOption[]>([]);
  readonly value = model('');
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly zone = inject(NgZone);
  /** A sheet is laid out after its page is there. */
  private readonly size = new ResizeObserver(() => this.toChosen());

  constructor() {
    // Waits for rendering, because the buttons of new options must be there before their height
    // can be measured. It reads `options` and `value`, so a change of either runs it again.
    afterRenderEffect(() => this.toChosen());
  }
  ngOnInit() {
    // outside the zone: every frame of a turn would have all pages checked for changes
    this.zone.runOutsideAngular(() => this.host.addEventListener('scroll', () => this.turned()));
    this.size.observe(this.host);
  }
  ngOnDestroy() {
    this.size.disconnect();
  }
  /**
   * Jumps unless told otherwise: a smooth scroll passes other options, and `turned` may choose
   * them on the way.
   */
  turnTo(index: number, behavior: ScrollBehavior = 'instant') {
    this.host.scrollTo({ top: index * this.height, behavior });
  }

  /** The arrow keys turn it; the tab key goes on to the next column. */
  protected step(event: Event, by: number) {
    event.preventDefault();
    // Beyond the first or last option there is no child, and the wheel stays where it is.
    const next = this.host.children[this.middle + by] as HTMLElement | undefined;
    if (!next) return;
    this.turnTo(this.middle + by);
    // The wheel has been scrolled already; focus would otherwise bring a scroll of its own.
    next.focus({ preventScroll: true });
  }

  private toChosen() {
    const chosen = this.options().findIndex(({ value }) => value === this.value());
    // A value that isn't among the options gives -1 and moves nothing.
    if (chosen >= 0 && chosen !== this.middle) this.turnTo(chosen);
  }
  private turned() {
    const value = this.options()[this.middle]?.value;
    // The listener runs outside the zone, so the change has to go back in for the pages to be
    // checked. An empty column has no middle option and leaves `value` alone.
    if (value !== undefined && value !== this.value()) this.zone.run(() => this.value.set(value));
  }
  private get middle() {
    // With rows of 44 px, a scrollTop of 100 gives 2.27 and so index 2.
    return Math.round(this.host.scrollTop / this.height);
  }
  private get height() {
    // 1 while there is no button or no layout yet, so that `middle` doesn't divide by 0.
    return this.host.firstElementChild?.clientHeight || 1;
  }
}
