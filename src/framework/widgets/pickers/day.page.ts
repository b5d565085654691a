/*
 * Offers the days of a range on three wheels and answers with one day as text. The signal `day` is
 * the only state that changes: `chosen` and `columns` are computed from it, and a turned wheel
 * goes through `dayWithin` back into it.
 */
import { Component, computed, signal } from '@angular/core';
import { BLKComponent } from '../../blk-component';
import { modalAnswer } from '../../nav-stack';
import { pageParams } from '../../pages';
import { DayRange, columnsOf, dayWithin } from './days';
import { WheelsComponent } from './wheels.component';

const units = ['年', '月', '日'];

/** Lets the player choose a day of a range. Opened by `pickDay`. */
@Component({
  selector: 'page-day',
  imports: [WheelsComponent],
  template: `<x-wheels
    [title]="params.title ?? '选择日期'"
    [ok]="params.ok ?? '确定'"
    [columns]="columns()"
    [chosen]="chosen()"
    (turn)="turn($event)"
    (cancel)="done()"
    (done)="done(day())"
  />`,
})
export class DayPage extends BLKComponent {
  override pageName = 'DayPage';
  readonly params = pageParams<DayRange & { day?: string; title?: string; ok?: string }>({ min: '日期', max: '日期' });
  readonly done = modalAnswer<string>();
  /**
   * An empty `day` counts as none, so the wheels begin at `max`. A day outside the range is moved
   * to its nearer end.
   */
  readonly day = signal(dayWithin((this.params.day || this.params.max).split('-'), this.params));
  readonly chosen = computed(() => this.day().split('-'));
  readonly columns = computed(() =>
    columnsOf(this.day(), this.params).map((column, i) =>
      column.map(value => ({ value, text: Number(value) + units[i] })),
    ),
  );

  turn([column, value]: [number, string]) {
    // A turn may move other columns: from 2024-01-31, month 02 leads to 2024-02-29 if the range
    // holds it.
    this.day.set(dayWithin(Object.assign([...this.chosen()], { [column]: value }), this.params));
  }
}
