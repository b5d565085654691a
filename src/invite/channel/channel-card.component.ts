/*
 * Shows a day's total and one line for each level of friends. A row without a value is a locked
 * level: it gets a hint to upgrade instead of a number, and no colour of its own.
 */
import { Component, computed, input } from '@angular/core';
import { levelColours, levelNumeral, rowsTotal, type LevelRow } from '../levels';

/** One day's rewards of one stream, by the friends' distance. */
@Component({
  selector: 'channel-card',
  template: `
    <h3>{{ title() }}</h3>
    <b class="big num">{{ data() ? total() : '--' }}</b>
    @for (row of data(); track row.level) {
      @let isOpen = row.value !== undefined;
      <p class="num" [class.note]="!isOpen">
        <span [style.--hue]="isOpen ? colours[row.level - 1] : null">{{ numeral(row.level) }}级：</span>
        <span>{{ isOpen ? row.value : '升级会员解锁' }}</span>
      </p>
    }
  `,
  host: { class: 'card tight' },
  styles: `
    p {
      display: flex;
      flex-wrap: wrap;
      justify-content: space-between;
      margin: 0;
    }
    p > :first-child::before {
      content: '';
      display: inline-block;
      width: 8px;
      height: 8px;
      margin-right: 6px;
      border-radius: 50%;
      background: var(--hue, #0000);
      box-shadow: inset 0 0 0 1.5px var(--hue, currentColor);
    }
  `,
})
export class ChannelCardComponent {
  readonly title = input('');
  /**
   * Undefined until loaded, which shows dashes; an empty list is a known result and shows its
   * total.
   */
  readonly data = input<LevelRow[]>();
  protected readonly total = computed(() => rowsTotal(this.data() ?? []));
  /**
   * Indexed by level minus one, since levels count from 1: level 2 takes the second colour.
   */
  protected readonly colours = levelColours;
  protected readonly numeral = levelNumeral;
}
