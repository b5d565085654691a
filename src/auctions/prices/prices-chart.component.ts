import { Component, effect, input, viewChild } from '@angular/core';
import { formatDateMS } from '../../core/util/format-date';
import { costLabel } from '../../framework/widgets/charts/axis-labels';
import { LineChartComponent } from '../../framework/widgets/charts/line-chart.component';

export interface Deal {
  id: string;
  price: number | string;
  timeMS: number;
}

/** Deals as a line from the oldest to the newest. It opens on the last twenty. */
@Component({
  selector: 'prices-chart',
  imports: [LineChartComponent],
  template: `<line-chart smooth [latest]="20" [rules]="false" [axisLabel]="label" />`,
  styles: ':host { display: block }',
})
export class PricesChartComponent {
  /** The newest first; nothing until they have come. */
  readonly deals = input.required<readonly Deal[] | undefined>();
  readonly label = costLabel;
  private readonly chart = viewChild.required(LineChartComponent);

  constructor() {
    effect(() => {
      const known = this.deals();
      if (!known) return;
      const deals = [...known].reverse();
      this.chart().setXAxisData(deals.map(({ timeMS }) => formatDateMS(timeMS, 'MM-dd hh:mm')));
      this.chart().setData(deals.map(({ price }) => Math.round(Number(price))));
    });
  }
}
