/*
 * Shows wheels whose content the caller works out: the function `wheels` in the params takes the
 * chosen values and returns options and values for all columns. The signal `chosen` feeds that
 * function through a computed, and the template shows what comes back. Each turn stores a new
 * choice and so runs the function again, which may change other columns too. The confirming button
 * answers with the values on show.
 */
import { Component, computed, signal } from '@angular/core';
import { BLKComponent } from '../../blk-component';
import { modalAnswer } from '../../nav-stack';
import { pageParams } from '../../pages';
import { WheelComponent, WheelOption } from './wheel.component';

/** What each column offers, and the value that is chosen there. */
export interface Wheels {
  options: WheelOption[][];
  /**
   * Goes by the same index as `options`: `values[1]` is the choice in `options[1]`.
   */
  values: string[];
}

/** Columns to turn, on a sheet: `pickDay`, `pickFrom` and `pickRegion` open it, and get the value of each. */
@Component({
  selector: 'page-wheels',
  imports: [WheelComponent],
  template: `
    <section>
      <header class="bar">
        <div><button type="button" class="link" (click)="done()">取消</button></div>
        <h1>{{ params.title }}</h1>
        <div>
          <button type="button" class="link" (click)="done(wheels().values)">{{ params.ok ?? '确定' }}</button>
        </div>
      </header>
      <div class="columns">
        @for (options of wheels().options; track $index) {
          <x-wheel
            [attr.aria-label]="params.title"
            [options]="options"
            [value]="wheels().values[$index]"
            (valueChange)="turn($index, $event)"
          />
        }
      </div>
    </section>
  `,
  styles: `
    section {
      height: 100%;
      background: var(--surface);
      color: var(--text);
      font: 400 var(--t-md) / 1.5 var(--font);
    }
    .columns {
      position: relative;
      display: grid;
      grid: auto / auto-flow minmax(0, 1fr);
      padding: 0 var(--s4);
    }
    .columns::before {
      content: '';
      position: absolute;
      inset: calc(2 * var(--tap)) var(--s4);
      border: solid var(--accent);
      border-width: 1px 0;
      pointer-events: none;
    }
  `,
})
export class WheelsPage extends BLKComponent {
  override pageName = 'WheelsPage';
  readonly params = pageParams<{ title: string; ok?: string; chosen: string[]; wheels: (chosen: string[]) => Wheels }>({
    title: '选项',
    chosen: '选项',
    wheels: '选项',
  });
  readonly done = modalAnswer<string[]>();
  /**
   * What was asked for or last turned, before the function has corrected it. Read
   * `wheels().values` for what is on show.
   */
  private readonly chosen = signal(this.params.chosen);
  /** A choice may leave others none of what was chosen there. */
  readonly wheels = computed(() => this.params.wheels(this.chosen()));

  turn(column: number, value: string) {
    // A copy, since the array belongs to the computed result, and a signal that is given the same
    // array sees no change. In a day picker at 2024-01-31, turning column 1 to 02 stores 2024, 02,
    // 31; `dayWheels` makes 2024-02-29 of it if the range allows, and the next turn starts from
    // there.
    this.chosen.set(Object.assign([...this.wheels().values], { [column]: value }));
  }
}
