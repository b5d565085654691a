import { Component, input, output } from '@angular/core';
import { BoxComponent } from '../../../framework/box/box.component';
import { type ResourceRow, SpecialResType } from '../../data';
import { CgMoneyMark } from '../money-mark';
import { gradeName } from '../warehouse/grade-name';
import { CgWarehouseSolt } from '../warehouse/warehouse-solt';
import { tagLine } from '../tag-line';

/** What a resource is and, on request, what it costs. */
@Component({
  selector: 'cg-resource-card',
  imports: [BoxComponent, CgMoneyMark, CgWarehouseSolt],
  template: `
    @let it = info();
    <x-box [label]="it.resName" (shut)="closed.emit()">
      <header>
        <cg-warehouse-solt [info]="it" [noNumber]="true" [normal]="true" />
        <div>
          <b>{{ it.resName }}</b>
          <p>{{ gradeName(it) }}</p>
          <p class="num">单位体积：{{ it.size }}</p>
          @if (withPrice()) {
            <p class="num">参考价：<cg-money-mark [resId]="diamond" /> {{ it.pvpStandardPrice }}</p>
            <p class="num">七日均价：<cg-money-mark [resId]="diamond" /> {{ it.pvpSevenDaysAvePrice }}</p>
          }
        </div>
      </header>
      <div class="body">
        <p class="note">{{ tags }}</p>
        <p>{{ it.desc }}</p>
      </div>
      @if (buyBtn()) {
        <div class="actions"><button type="button" class="btn yes" (click)="buy.emit()">采购</button></div>
      }
    </x-box>
  `,
  styleUrl: './resource-card.css',
})
export class CgResourceCard {
  readonly info = input.required<ResourceRow>();
  readonly withPrice = input(false);
  readonly buyBtn = input(false);
  readonly closed = output<void>();
  readonly buy = output<void>();
  protected readonly gradeName = gradeName;
  protected readonly diamond = SpecialResType.diamond;

  get tags() {
    return tagLine(this.info().tags);
  }
}
