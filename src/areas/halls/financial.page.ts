import { Component } from '@angular/core';
import { api } from '../../core/api';
import type { AreaFacts, AreaLog } from '../../core/api/area';
import { TokenData } from '../../core/data/token-data';
import { TokenType } from '../../core/enums';
import { pageHelp } from '../../framework/page-help';
import { calculateQxt } from '../../framework/pipes/calculate-qxt.pipe';
import { DaysChartComponent, DaysLine } from './days-chart.component';
import { HallFrameComponent } from './hall-frame.component';
import { HallPage } from './hall-page';

/** What a city's mines bring and cost. Who owns something here can put it up for auction. */
@Component({
  selector: 'page-city-mine-financial',
  imports: [DaysChartComponent, HallFrameComponent],
  template: `
    <hall-frame [hall]="this" [heading]="[name, '财务中心']" front="FinancialCenter">
      <section class="card">
        <h2 class="head">QXT产量折线图</h2>
        <days-chart [logs]="logs" [lines]="lines" [failed]="logsFailure" (retry)="load()" />
      </section>
      <section class="card">
        <h2 class="head">城市财务信息：</h2>
        <dl class="report">
          @for (row of rows; track row[0]) {
            <div>
              <dt>{{ row[0] }}：</dt>
              <dd>
                <b class="num">{{ row[1] }}</b> QXT
              </dd>
            </div>
          }
        </dl>
      </section>
      @if (canSell) {
        <div class="foot"><button type="button" class="btn yes" (click)="toAuctionPage()">拍 卖</button></div>
      }
    </hall-frame>
  `,
})
export class CityMineFinancialPage extends HallPage {
  override pageName = 'CityMineFinancialPage';
  protected override readonly facts: AreaFacts[] = ['base', 'auction', 'totalMine', 'totalProfit', 'totalCost'];
  readonly lines: DaysLine[] = [{ name: '收益', figure: 'dayMineValue' }];
  /** Unknown without a rate. */
  totalCostQXT?: number;
  private myPits = 0;

  get rows(): [label: string, value: string][] {
    const total = (value?: number) => calculateQxt(value) || '???';
    const day = (figure: keyof AreaLog) => calculateQxt(this.yesterday?.[figure]) || '--';
    return [
      ['QXT总产量', total(this.city?.totalMine?.value)],
      ['QXT昨日产量', day('dayMineValue')],
      ['城市总收益', total(this.city?.totalProfit?.value)],
      ['城市昨日收益', day('dayProfitValue')],
      ['城市总消费', total(this.totalCostQXT)],
      ['城市昨日消费', day('dayCostValue')],
    ];
  }
  get canSell() {
    return this.myPits > 0 || (this.isLord && !this.city?.auctionInfo);
  }

  override async loadMore() {
    const value = this.city?.totalCost?.value;
    const exchange = { value: value ?? 0, typeA: TokenType.QXS, typeB: TokenType.QXT };
    const [cost, pits] = await Promise.all([
      value === undefined ? undefined : TokenData.inst.exchangeRateValue(exchange).catch(() => undefined),
      this.me && api.area.minePitIds({ pageSize: 1, filter: { my: true, areaCodes: [this.code] } }),
    ]);
    this.totalCostQXT = cost;
    if (pits?.result) this.myPits = pits.result.total ?? 0;
  }
  toAuctionPage() {
    void pageHelp.push('CityMineAuctionPage', { code: this.code });
  }
}
