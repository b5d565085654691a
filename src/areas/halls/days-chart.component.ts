import { Component, effect, input, viewChild } from '@angular/core';
import type { AreaLog } from '../../core/api/area';
import { LineChartComponent } from '../../framework/widgets/charts/line-chart.component';
import { datesAndValues } from '../../framework/widgets/charts/statistical-chart.component';

export interface DaysLine {
  name: string;
  figure: 'dayMineValue' | 'userNumber';
}

/** A city day by day: the last twenty days at first, and the others by the control below. */
@Component({
  selector: 'days-chart',
  imports: [LineChartComponent],
  template: `<line-chart smooth [latest]="20" />`,
  styles: ':host { display: block }',
})
export class DaysChartComponent {
  /** The newest first. */
  readonly logs = input.required<readonly AreaLog[]>();
  readonly lines = input.required<DaysLine[]>();
  private readonly chart = viewChild.required(LineChartComponent);

  constructor() {
    effect(() => {
      const times = this.logs().map(({ createTimeMS }) => createTimeMS);
      const valuesOf = (figure: DaysLine['figure']) => this.logs().map(log => log[figure]);
      this.chart().setXAxisData(datesAndValues(times, []).dates);
      this.chart().setSeries(
        this.lines().map(({ name, figure }) => ({ name, data: datesAndValues([], valuesOf(figure)).values })),
      );
    });
  }
}
