import { Component, input, output, viewChild } from '@angular/core';
import type { GuildLog } from '../../core/api/guild';
import { DeviceData } from '../../core/data/device-data';
import { BLKComponent } from '../../framework/blk-component';
import { Reading } from '../../framework/reading';
import { costLabel } from '../../framework/widgets/charts/axis-labels';
import { LineChartComponent } from '../../framework/widgets/charts/line-chart.component';
import { StateComponent } from '../../framework/widgets/state.component';
import { Icon } from '../../theme/icon';
import { type Figure, linesOf, yesterdayOf } from './figures';

export interface Choice {
  id: number;
  name: string;
  /** Address of its picture. */
  picture?: string;
}

/** What is spent day by day, yesterday's figures, and whose part of it can be looked at. */
@Component({
  selector: 'guild-consumption',
  imports: [Icon, LineChartComponent, StateComponent],
  templateUrl: './consumption.component.html',
  styleUrl: './consumption.component.css',
})
export class ConsumptionComponent extends BLKComponent {
  override pageName = 'ConsumptionComponent';
  /** Asks for the newest thirty days. */
  readonly ask = input.required<() => Promise<GuildLog[]>>();
  readonly figures = input.required<Figure[]>();
  readonly picture = input('');
  /** Asks for those that it is made of, if it is; `unit` is what they are counted in. */
  readonly askChoices = input<() => Promise<Choice[]>>();
  readonly unit = input('');
  readonly axisMargin = input(5);
  readonly picked = output<Choice>();
  guildPicking = false;
  choices?: Choice[];
  readonly readingChoices = new Reading();
  logs?: GuildLog[];
  readonly reading = new Reading();
  protected readonly costLabel = costLabel;
  private readonly chart = viewChild.required(LineChartComponent);

  protected override onInit() {
    void this.loadLogs();
    void this.loadChoices();
  }
  async loadChoices() {
    const ask = this.askChoices();
    if (ask) await this.readingChoices.run(ask, choices => (this.choices = choices));
  }
  loadLogs() {
    const ask = this.ask();
    return this.reading.run(
      () => ask().catch(ask), // once more before the player has to
      logs => {
        this.logs = logs;
        this.setUpLine(logs);
      },
    );
  }
  private setUpLine(logs: GuildLog[]) {
    const { dates, series } = linesOf(logs);
    this.chart().setXAxisData(dates);
    this.chart().setSeries(series);
  }
  /** "--": nobody knows. */
  figureOf({ field, isAmount }: Figure): string {
    const yesterday = this.logs && yesterdayOf(this.logs, DeviceData.inst.timeOfServerS() * 1000);
    const value = yesterday && (yesterday[field] ?? 0);
    return `${value ?? '--'}${isAmount ? ' QXT' : ''}`;
  }
}
