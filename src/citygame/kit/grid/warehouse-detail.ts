import { Component, OnInit, input, output } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { safeMul } from '../../../core/util/decimals';
import { isPositiveNumber } from '../../../core/util/numbers';
import { type ResourceRow, cityGameMethod } from '../../data';
import { CgMoneyMark } from '../money-mark';
import { CgWarehouseSolt } from '../slot/warehouse-solt';
import { tagLine } from '../tag-line';

/** One good of a warehouse: its facts, and what its owner may do with it. */
@Component({
  selector: 'cg-warehouse-detail',
  imports: [CgMoneyMark, CgWarehouseSolt, FormsModule],
  templateUrl: './warehouse-detail.html',
  styleUrls: ['../popup/popup.css', './warehouse-detail.css'],
})
export class CgWarehouseDetail implements OnInit {
  readonly info = input.required<ResourceRow>();
  readonly relations = input<ResourceRow[]>([]);
  readonly isCompany = input(false);

  readonly use = output<void>();
  readonly equip = output<void>();
  readonly buy = output<void>();
  readonly sell = output<void>();
  /** The name of a related resource. */
  readonly relation = output<string>();
  /** How many to sell back, as typed. */
  readonly buyback = output<number | undefined>();
  readonly closed = output<void>();

  showBuyBack = false;
  buybackNum: number | null = 1;
  buybackTotal = 0;

  ngOnInit() {
    this.resetBuyBack();
  }
  get tags() {
    const { tags } = this.info();
    return tags?.length ? tagLine(tags) : '';
  }
  get isWaste() {
    return cityGameMethod.isWaste(this.info());
  }
  /** Amounts in 钻石 and in 金币, as far as it can be sold for them. */
  get prices() {
    const it = this.info();
    const line = (label: string, diamond?: number | string, coin?: number | string) => ({
      label,
      amounts: [
        { resId: 1, value: it.canPvpSell ? diamond : undefined },
        { resId: 2, value: it.canPveSell ? coin : undefined },
      ].filter(({ value }) => value !== undefined),
    });
    return [
      line('交易税：', `${it.diamondRate ?? 0}%`, `${it.rate ?? 0}%`),
      line('参考价：', it.pvpStandardPrice, it.pveStandardPrice),
      line('七日均价：', it.pvpSevenDaysAvePrice, it.pveSevenDaysAvePrice),
    ];
  }

  resetBuyBack() {
    this.buybackNum = 1;
    this.buybackTotal = this.info().buyBack?.price ?? 0;
  }
  /** What isn't a number of pieces leaves the last total; the host refuses it with words of its own. */
  calcBuyBackTotal() {
    if (this.buybackNum && isPositiveNumber(this.buybackNum, true))
      this.buybackTotal = safeMul(this.buybackNum, this.info().buyBack?.price ?? 0);
  }
}
