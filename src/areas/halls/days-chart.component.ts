import { Component, effect, input, output, viewChild } from '@angular/core';
import type { AreaLog } from '../../core/api/area';
import { dayLabels } from '../../framework/widgets/charts/axis-labels';
import { LineChartComponent } from '../../framework/widgets/charts/line-chart.component';
import { StateComponent } from '../../framework/widgets/state.component';

export interface DaysLine {
  name: string;
  figure: 'dayMineValue' | 'userNumber';
}

/** A city day by day: the last twenty days at first, and the others by the control below. */
@Component({
  selector: 'days-chart',
  imports: [LineChartComponent, StateComponent],
  template: `
    @if (failed()) {
      <x-state [failed]="failed()" (retry)="retry.emit()" />
    } @else {
      <line-chart smooth [latest]="20" />
    }
  `,
  styles: ':host { display: block }',
})
export class DaysChartComponent {
  /** The newest first; nothing until they have come. */
  readonly logs = input.required<readonly AreaLog[] | undefined>();
  readonly lines = input.required<DaysLine[]>();
  readonly failed = input('');
  readonly retry = output();
  private readonly chart = viewChild(LineChartComponent);

  constructor() {
    effect(() => {
      const chart = this.chart();
      const logs = this.logs();
      if (!chart || !logs) return;
      chart.setXAxisData(dayLabels(logs.map(({ createTimeMS }) => createTimeMS)));
      chart.setSeries(this.lines().map(({ name, figure }) => ({ name, data: logs.map(log => log[figure]).reverse() })));
    });
  }
}
