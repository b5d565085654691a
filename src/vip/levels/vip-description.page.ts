import { Component } from '@angular/core';
import type { CommonConfig } from '../../core/api/system-x';
import type { VipConfigRecord } from '../../core/api/vip-system';
import { CommonData } from '../../core/data/common-data';
import type { DeepReadonly } from '../../core/data/data-item';
import { VIPData } from '../../core/data/vip-data';
import { TokenType } from '../../core/enums/token-type';
import { textOf } from '../../core/util/numbers';
import { rowsOf } from '../../core/util/records';
import { BLKComponent } from '../../framework/blk-component';
import { Reading } from '../../framework/reading';
import { BlkHeaderComponent } from '../../framework/widgets/blk-header.component';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';
import { StateComponent } from '../../framework/widgets/state.component';

/** What VIP levels are, and how much exchange leads to each. */
@Component({
  selector: 'page-vip-description',
  imports: [BlkHeaderComponent, PageWrapComponent, StateComponent],
  templateUrl: './vip-description.page.html',
  styleUrl: './vip-description.page.css',
})
export class VipDescriptionPage extends BLKComponent {
  override pageName = 'VipDescriptionPage';
  readonly names = Array.from({ length: 9 }, (_, level) => VIPData.inst.nameForLevel(level));
  vipList?: { level: number; name?: string; badge?: string; term: string; privileges: string[] }[];
  readonly reading = new Reading();

  protected override onInit() {
    void this.init();
  }
  init() {
    return this.reading.run(
      () => Promise.all([VIPData.inst.getVIPList(), CommonData.inst.commonConfig.getData().catch(() => null)]),
      ([levels, config]) => {
        this.vipList = rowsOf(levels, record => ({
          level: record.level,
          name: VIPData.inst.nameForLevel(record.level),
          badge: VIPData.inst.badgeUrlForLevel(record.level)?.replace('VIP/', 'VIP/large/'),
          term: termOf(record, config?.vipUpgrade),
          privileges: (record.vipPermission ?? []).map(({ bz }) => bz),
        }));
      },
    );
  }
}

/** The exchange that leads to a level, counted in QXS; its price while that isn't known. */
function termOf(
  { level, value, type }: DeepReadonly<VipConfigRecord>,
  upgrades: DeepReadonly<CommonConfig>['vipUpgrade'],
) {
  if (!upgrades) return `${textOf(value)} ${TokenType[type] ?? ''}`;
  return `${upgrades.find(({ vipLevel }) => vipLevel === level)?.minTotalRechargeValue ?? 0} QXS`;
}
