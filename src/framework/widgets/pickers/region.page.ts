/*
 * Shows linked columns as wheels and answers with the value of each. `chosen` holds what was asked
 * for or turned, `wheels` runs it through `offered`, and both the template and the answer read
 * that result, so they get values that fit the columns.
 */
import { Component, computed, signal } from '@angular/core';
import type { LinkedColumn } from '../../../core/data/map-files';
import { BLKComponent } from '../../blk-component';
import { modalAnswer } from '../../nav-stack';
import { pageParams } from '../../pages';
import { offered } from './linked';
import { WheelsComponent } from './wheels.component';

/** Lets the player choose a place, column by column. Opened by `pickRegion`. */
@Component({
  selector: 'page-region',
  imports: [WheelsComponent],
  template: `<x-wheels
    [title]="params.title ?? '地区'"
    ok="确认"
    [columns]="wheels().options"
    [chosen]="wheels().values"
    (turn)="turn($event)"
    (cancel)="done()"
    (done)="done(wheels().values)"
  />`,
})
export class RegionPage extends BLKComponent {
  override pageName = 'RegionPage';
  readonly params = pageParams<{ columns: LinkedColumn[]; chosen?: string[]; title?: string }>({ columns: '选项' });
  readonly done = modalAnswer<string[]>();
  private readonly chosen = signal(this.params.chosen ?? []);
  readonly wheels = computed(() => offered(this.params.columns, this.chosen()));

  turn([column, value]: [number, string]) {
    // Starts from the values on show, as `chosen` may hold some that aren't offered. After a new
    // province the old city is still in the list, until `offered` puts the first city there in its
    // place.
    this.chosen.set(Object.assign([...this.wheels().values], { [column]: value }));
  }
}
