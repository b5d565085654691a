import { Component, input, output } from '@angular/core';
import { safeMul } from '../../../core/util/decimals';
import { BoxComponent } from '../../../framework/box/box.component';
import { ignoreSecondTap } from '../../../framework/box/second-tap';
import { NumberInput } from '../../../framework/widgets/number-input.directive';
import { type ResourceRow, SpecialResType, cityGameMethod } from '../../data';
import { CgMoneyMark } from '../money-mark';
import { gradeName } from './grade-name';
import { CgWarehouseSolt } from './warehouse-solt';
import { tagLine } from '../tag-line';

const { coin, diamond } = SpecialResType;

/** One good of a warehouse: its facts, and what its owner may do with it. */
@Component({
  selector: 'cg-warehouse-detail',
  imports: [BoxComponent, CgMoneyMark, CgWarehouseSolt, NumberInput],
  templateUrl: './warehouse-detail.html',
  styleUrl: './warehouse-detail.css',
})
export class CgWarehouseDetail {
  readonly info = input.required<ResourceRow>();
  readonly relations = input<ResourceRow[]>([]);
  readonly isCompany = input(false);
  /** What the player has tapped here is under way. */
  readonly busy = input(false);

  readonly use = output<void>();
  readonly equip = output<void>();
  readonly buy = output<void>();
  readonly sell = output<void>();
  /** The name of a related resource. */
  readonly relation = output<string>();
  /** How many to sell back: whole pieces that are there. */
  readonly buyback = output<number>();
  readonly closed = output<void>();

  protected readonly gradeName = gradeName;
  protected tapped = '';
  showBuyBack = false;
  buybackNum: number | null = 1;
  errText = '';

  get tags() {
    const { tags } = this.info();
    return tags?.length ? tagLine(tags) : '';
  }
  /** What it can be sold for. */
  get moneys() {
    const { canPvpSell, canPveSell } = this.info();
    return [...(canPvpSell ? [diamond] : []), ...(canPveSell ? [coin] : [])];
  }
  /** For each money, by its id. */
  get prices(): { label: string; amounts: Record<number, string | number | undefined> }[] {
    const it = this.info();
    return [
      { label: '交易税：', amounts: { [diamond]: `${it.diamondRate ?? 0}%`, [coin]: `${it.rate ?? 0}%` } },
      { label: '参考价：', amounts: { [diamond]: it.pvpStandardPrice, [coin]: it.pveStandardPrice } },
      { label: '七日均价：', amounts: { [diamond]: it.pvpSevenDaysAvePrice, [coin]: it.pveSevenDaysAvePrice } },
    ];
  }
  /** What may be done with it; the first one is the next step. */
  get actions() {
    const { buyBack, canEquip, canSell, canUse, useLimit } = this.info();
    const all = [
      { name: '使用', can: canUse && useLimit, act: () => this.use.emit() },
      { name: '装备', can: canEquip && !this.isCompany(), act: () => this.equip.emit() },
      { name: '上架', can: canSell, act: () => this.sell.emit() },
      { name: '采购', can: !cityGameMethod.isWaste(this.info()), act: () => this.buy.emit() },
      { name: '回收', can: buyBack?.can, act: () => this.opBuyBack(true) },
    ];
    return all.filter(({ can }) => can);
  }

  opBuyBack(show: boolean) {
    this.showBuyBack = show;
    ignoreSecondTap(); // other buttons come to lie there
    this.buybackNum = 1;
    this.errText = '';
  }
  get buybackTotal() {
    return this.buybackNum ? safeMul(this.buybackNum, this.info().buyBack?.price ?? 0) : '--';
  }
  sellBack() {
    const num = this.buybackNum;
    if (!num || !(num > 0) || !Number.isInteger(num)) this.errText = '售卖的数量需为正整数';
    else if (num > this.info().remainNum) this.errText = '资源不足';
    else this.buyback.emit(num);
  }
}
