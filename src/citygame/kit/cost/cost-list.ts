/*
 * Lays out cost rows as a table of name, stock against need, and a buy button where the market
 * sells the thing. The rows come in from the host, and a tap hands the row back through an output,
 * so the host decides what buying means. A row is marked short only when its cost is above the
 * stock; equal amounts are enough.
 */
import { Component, input, output } from '@angular/core';
import { textOf } from '../../../core/util/numbers';
import { type CostRow, SpecialResType, cityGameMethod } from '../../data';

/** What an action costs against what there is, with a way to the market. */
@Component({
  selector: 'cg-cost-list',
  template: `
    <div class="table">
      <div class="tr th"><span>名称</span><span>库存 / 需求</span><span></span></div>
      @for (row of list(); track $index) {
        <div class="tr">
          <b>{{ row.name }}</b>
          <span class="num" [class.short]="row.cost > row.my">{{ textOf(row.my) }}/<wbr />{{ textOf(row.cost) }}</span>
          @if (isSold(row)) {
            <button type="button" class="btn small" (click)="buyHandel(row)">购买</button>
          }
        </div>
      }
    </div>
  `,
  styles: `
    .table {
      --cols: minmax(4em, 1fr) minmax(0, 1.2fr) minmax(58px, auto);
    }
    .tr {
      min-height: 48px;
      padding: 0;
    }
    b {
      font-weight: 600;
      overflow-wrap: anywhere;
    }
    .short {
      color: var(--bad);
      font-weight: 600;
    }
  `,
})
export class CgCostList {
  readonly pageName = 'CgCostList';
  readonly list = input<CostRow[]>([]);
  /**
   * Carries the very row that was tapped, also when there is enough of it: the button depends on
   * `isSold`, not on a shortage.
   */
  readonly buyItem = output<CostRow>();
  /** Of money and the like the market has only 金币. */
  protected readonly isSold = ({ id }: CostRow) => id === SpecialResType.coin || cityGameMethod.isGood(id);
  /**
   * The template reaches only members of the class, so the imported function needs a field.
   */
  protected readonly textOf = textOf;

  buyHandel(row: CostRow) {
    this.buyItem.emit(row);
  }
}
