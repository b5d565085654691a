/*
 * Shows a city's union spending and leads from a chosen union to its own log. The consumption
 * component calls both loaders when it starts and hands back the choice that was picked. The page
 * keeps the full unions in `guilds`, because a choice carries too little for the page that opens
 * next.
 */
import { Component } from '@angular/core';
import { api } from '../../core/api';
import type { GuildUnion } from '../../core/api/guild';
import { areaData } from '../../core/data/area-data';
import { answerOf } from '../../core/rpc/answer-of';
import { BLKComponent } from '../../framework/blk-component';
import { pageHelp } from '../../framework/page-help';
import { pageParams } from '../../framework/pages';
import { BlkHeaderComponent } from '../../framework/widgets/blk-header.component';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';
import { type Choice, ConsumptionComponent } from './consumption.component';
import { figures } from './figures';

/** What is spent in all unions of a city, for its deputy lord. */
@Component({
  selector: 'area-guild-union-log',
  imports: [BlkHeaderComponent, ConsumptionComponent, PageWrapComponent],
  template: `
    <page-wrap>
      <blk-header [title]="areaName + '公会联盟消费日志'" />
      <main class="stack">
        <guild-consumption
          unit="个联盟"
          [ask]="loadLogs"
          [figures]="figures"
          [askChoices]="loadUnions"
          [axisMargin]="2"
          (picked)="toUnionLogPage($event)"
        />
      </main>
    </page-wrap>
  `,
})
export class AreaGuildUnionLogPage extends BLKComponent {
  override pageName = 'AreaGuildUnionLogPage';
  readonly params = pageParams<{ areaCode: string }>({ areaCode: '城市' });
  readonly areaCode = this.params.areaCode;
  readonly areaName = areaData.nameForCode(this.areaCode);
  readonly figures = figures.city();
  guilds: GuildUnion[] = [];
  /**
   * An arrow field, since the component calls it without the page in front and `this` must still
   * hold. A failed call is made a second time.
   */
  readonly loadLogs = async () =>
    (await answerOf(api.area.guildUnionLogs({ areaCode: this.areaCode, pageNo: 1, pageSize: 30 }))).logs ?? [];

  /**
   * The assignment is also the result: the component lists the same array in which
   * `toUnionLogPage` searches later.
   */
  readonly loadUnions = async () =>
    (this.guilds = (await answerOf(api.area.guildUnions({ areaCode: this.areaCode }))).unions ?? []);

  toUnionLogPage({ id }: Choice) {
    const union = this.guilds.find(union => union.id === id);
    if (union) void pageHelp.push('UnionLogPage', { union });
  }
}
