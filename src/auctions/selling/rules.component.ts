/*
 * Shows the numbered rules for a seller, with limits taken from the token's config, so another
 * token brings other numbers. The template turns seconds into hours or minutes and rates into
 * percent.
 */
import { Component, input } from '@angular/core';
import type { AuctionTokenConfig } from '../../core/api/system-x';
import { safeMul } from '../../core/util/decimals';

/** What holds for an auction in the chosen token. */
@Component({
  selector: 'auction-rules',
  template: `
    @let rules = config();
    <h3>拍卖说明</h3>
    <p>1. 请仔细检查拍卖配置, 拍卖一旦发布, 不可更改撤销</p>
    <p>2. 初始价不可低于押金</p>
    <p>3. 拍卖开始与结束时间跨度不可超过{{ whole(rules.maxDurationS / 3600) }}小时</p>
    <p>4. 加价区间可在{{ cent(rules.metaMinIncreaseRate) }}% - {{ cent(rules.metaMaxIncreaseRate) }}%间自由设置</p>
    <p>
      5. 加价时间最低{{ whole(rules.minBidCountTimeS / 60) }}分钟, 最高{{ whole(rules.maxBidCountTimeS / 60) }}分钟,
      超过该时间无人出价则成交, 等待最高出价者支付尾款
    </p>
    <p>6. 可启用荷兰式拍卖, 在无人出价时, 每隔一段时间进行一次降价, 最低为押金价格</p>
    @if (isCity()) {
      <p>
        7. 荷兰式拍卖降价最高可设初始价的{{ cent(rules.maxReduceRate) }}%, 降价间隔{{
          whole(rules.minReduceIntervalS / 60)
        }}分钟 - {{ whole(rules.maxReduceIntervalS / 60) }}分钟
      </p>
    } @else {
      <p>7. 矿井固定荷兰式拍卖每十分钟降一次价，每次降初始价格的1%</p>
    }
  `,
  host: { class: 'card small-print' },
  styles: ':host { display: block }',
})
export class RulesComponent {
  readonly config = input.required<AuctionTokenConfig>();
  /**
   * False picks the wording for a mine pit, whose price steps are fixed.
   */
  readonly isCity = input(false);
  /**
   * Rounds down as choicesOf does: 3659 seconds read as 60 minutes.
   */
  readonly whole = Math.floor;
  /**
   * 0.07 becomes 7; plain floating-point multiplication gives 7.000000000000001.
   */
  readonly cent = (rate: number) => safeMul(100, rate);
}
