import { Directive, ElementRef, NgZone, afterNextRender, inject, model } from '@angular/core';

/**
 * A row that a finger pushes aside to what may be done with it, its `.drawer`; a tap opens that, too. Keys and screen
 * readers need a button in the row; it has no handler, because its click is one on the row.
 *
 *     <div class="tr" [(rowDrawer)]="isOpen">
 *       … <button aria-label="…" [attr.aria-expanded]="isOpen"></button> <span class="drawer"><button>…</button></span>
 *     </div>
 */
@Directive({
  selector: '[rowDrawer]',
  host: { '[class.drawn]': 'rowDrawer()', '(click)': 'rowDrawer.set(!rowDrawer())' },
})
export class RowDrawer {
  readonly rowDrawer = model(false);
  private readonly row = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly zone = inject(NgZone);
  private from?: Touch;
  /** How far the drawer has come, and how far it was out when the finger came down. */
  private shift = 0;
  private before = 0;

  constructor() {
    afterNextRender(() =>
      // outside the zone: every movement would have all pages checked for changes
      this.zone.runOutsideAngular(() => {
        const on = (type: 'touchstart' | 'touchmove' | 'touchend' | 'touchcancel', hear: (event: TouchEvent) => void) =>
          this.row.addEventListener(type, hear, { passive: true });
        on('touchstart', event => this.start(event));
        on('touchmove', event => this.move(event));
        on('touchend', () => this.end());
        on('touchcancel', () => this.end());
      }),
    );
  }
  private get width() {
    return this.row.querySelector<HTMLElement>('.drawer')?.offsetWidth ?? 0;
  }
  private start({ touches }: TouchEvent) {
    this.from = touches.length === 1 ? touches[0] : undefined;
    this.before = this.shift = this.rowDrawer() ? this.width : 0;
  }
  private move({ touches }: TouchEvent) {
    if (!this.from) return;
    const [x, y] = [this.from.clientX - touches[0].clientX, this.from.clientY - touches[0].clientY];
    if (this.shift === this.before && (Math.abs(x) < 8 || Math.abs(x) < Math.abs(y))) return; // the page scrolls
    this.shift = Math.max(0, Math.min(this.width, this.before + x));
    this.row.classList.add('held');
    this.row.style.setProperty('--shift', `${this.shift}px`);
  }
  private end() {
    this.from = undefined;
    if (!this.row.classList.contains('held')) return;
    this.row.classList.remove('held');
    this.row.style.removeProperty('--shift');
    this.zone.run(() => this.rowDrawer.set(this.shift > this.width / 3));
  }
}
