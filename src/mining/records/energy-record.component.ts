import { Component, effect, input, untracked } from '@angular/core';
import { api } from '../../core/api';
import { UserData } from '../../core/data/user-data';
import { answerOf } from '../../core/rpc/answer-of';
import { BLKComponent } from '../../framework/blk-component';
import { PagedList, pageOf } from '../../framework/paged-list';
import { HtmlWordsPipe } from '../../framework/pipes/html.pipe';
import { PagedEndComponent } from '../../framework/widgets/paged-end.component';
import { type EnergyLogRow, energyLogRow } from './energy-log';

/** The energy that the player has received, of all games or of one. */
@Component({
  selector: 'energy-record',
  imports: [HtmlWordsPipe, PagedEndComponent],
  template: `
    <div class="table">
      @for (row of assetDatas.rows; track row) {
        <div class="tr">
          <span>
            <b [innerHTML]="row.name | htmlWords"></b>
            <span class="note num">{{ row.timeDay }} {{ row.timeSec }}</span>
          </span>
          <span class="note" [innerHTML]="row.event | htmlWords"></span>
          <span class="num">
            <b>{{ row.income }}</b>
            @if (vip_level > 0 || row.guildPro > 0) {
              <span class="note">
                @if (row.pre_discount) {
                  <s>{{ row.pre_discount }}</s>
                } @else {
                  <span>({{ row.baseEnergy }}</span>
                  @if (row.proVipEnergy > 0) {
                    <span class="by-vip"> +{{ row.proVipEnergy }}</span>
                  }
                  @if (row.guildPro > 0) {
                    <span class="by-guild"> +{{ row.guildPro }}</span>
                  }
                  <span>)</span>
                }
              </span>
            }
          </span>
        </div>
      }
    </div>
    <paged-end auto [list]="assetDatas" [end]="assetDatas.rows.length ? '没有更多' : '暂无数据'" />
  `,
  styles: `
    /* As wide as a table that lies in the card itself */
    :host {
      display: block;
      container-type: inline-size;
      margin-inline: calc(-1 * var(--s3));
    }
    .table {
      --cols: auto minmax(2em, 1fr) minmax(0, auto);
    }
    .tr {
      min-height: calc(66px * var(--zoom));
      border: 0;
      border-top: 1px solid var(--hair);
    }
    .tr > :nth-child(2) {
      text-align: center;
    }
    .tr > :last-child {
      text-align: right;
    }
    .tr > :first-child > .note {
      white-space: nowrap;
    }
    b {
      display: block;
      font-size: var(--t-md);
      font-weight: 600;
      text-spacing-trim: trim-start; /* names begin with 《 */
    }
    :last-child > b {
      font-size: calc(20 * var(--pt) * var(--zoom));
      line-height: 1.3;
    }
    s {
      text-decoration-color: var(--bad);
    }
    /* Large type: the names stand above what they brought */
    @container (max-width: 19ic) {
      .table {
        --cols: auto 1fr;
      }
      .tr > :first-child {
        grid-column: 1 / -1;
      }
    }
  `,
})
export class EnergyRecordComponent extends BLKComponent {
  override pageName = 'EnergyRecordComponent';
  /** Without a game: of all. */
  readonly gId = input<number>();
  readonly assetDatas = new PagedList<EnergyLogRow>(15, async ({ pageNum: pageNo, pageSize }) => {
    const gId = this.gId();
    const { energyLog = [] } = await answerOf(api.energy.getEnergyLog({ pageNo, pageSize, ...(gId && { gId }) }));
    return pageOf(energyLog, energyLogRow);
  });
  vip_level = 0;

  constructor() {
    super();
    effect(() => {
      this.gId();
      untracked(() => void this.assetDatas.restart());
    });
  }
  protected override onInit() {
    UserData.inst.userInfo.getData().then(user => (this.vip_level = user?.vipLevel ?? 0), console.error);
  }
}
