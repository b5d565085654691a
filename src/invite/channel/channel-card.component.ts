import { Component, computed, input } from '@angular/core';
import { levelColours, levelNumeral, rowsTotal, type LevelRow } from '../levels';

/** One day's rewards of one stream, by the friends' distance. */
@Component({
  selector: 'channel-card',
  template: `
    <h3>{{ title() }}</h3>
    <b class="big num">{{ data() ? total() : '--' }}</b>
    @for (row of data(); track row.level) {
      <p class="num">
        <span [style.--hue]="colours[row.level - 1]">{{ numeral(row.level) }}级：</span>
        <span [class.note]="row.value === undefined">{{ row.value ?? '升级会员解锁' }}</span>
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
      background: var(--hue);
    }
  `,
})
export class ChannelCardComponent {
  readonly title = input('');
  readonly data = input<LevelRow[]>();
  protected readonly total = computed(() => rowsTotal(this.data() ?? []));
  protected readonly colours = levelColours;
  protected readonly numeral = levelNumeral;
}
