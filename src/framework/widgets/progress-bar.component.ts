import { Component, computed, effect, input } from '@angular/core';
import { BLKComponent } from '../blk-component';
import { CalculateQxtPipe } from '../pipes/calculate-qxt.pipe';

/** The share of the total in whole percent; nothing counts as 0, more than the total as 100. */
export function proportion(amount: number | string | undefined, total: number | string | undefined): string {
  const percent = Math.round((Number(amount) / Number(total)) * 100);
  return `${Math.min(percent || 0, 100)}%`;
}

/** How far an amount has come towards a total, with the level that it counts for. */
@Component({
  selector: 'progress-bar',
  imports: [CalculateQxtPipe],
  templateUrl: './progress-bar.component.html',
  styleUrl: './progress-bar.component.css',
  host: { '[class]': 'className()' },
})
export class ProgressBarComponent extends BLKComponent {
  override pageName = 'ProgressBarComponent';
  readonly amount = input<number | string>();
  readonly total = input<number | string>();
  /** Shown as "Lv."; with a level the amounts are written in short. */
  readonly levels = input<number>();
  /** "default" on dark ground, "black" on light ground, "big" over the full width. */
  readonly className = input('default');
  readonly proportion = computed(() => proportion(this.amount(), this.total()));
  width = '0%';

  constructor() {
    super();
    // The page's own entrance comes first, then the bar is seen to grow.
    effect(() => {
      this.proportion();
      this.setTimeout(() => (this.width = this.proportion()), 200);
    });
  }
}
