import { Component, input, output } from '@angular/core';
import type { Failure } from '../../../core/rpc/failure';
import type { Deed } from '../../../framework/deed';
import { pageHelp } from '../../../framework/page-help';
import { StateComponent } from '../../../framework/widgets/state.component';
import { type ResourceRow, RoviVora } from '../../data';
import { CgPropItem } from './prop-item';

/** Whether somebody can use it on others, and has one. */
export const isForOthers = ({ canUse, actionLimit, remainNum }: ResourceRow): boolean =>
  !!canUse && actionLimit !== RoviVora.EffectActionLimit.OnlyMyself && remainNum > 0;

/** The props that can be used on a player or a company, and for who has none the way to buy some. */
@Component({
  selector: 'cg-prop-list',
  imports: [CgPropItem, StateComponent],
  template: `
    @for (prop of props(); track prop.resId) {
      <cg-prop-item [eq]="prop" [busy]="using().target === prop.resId" (useprop)="used.emit(prop)" />
    } @empty {
      <x-state
        text="没有可以使用的道具，快去逛逛市场吧！"
        [loading]="!props()"
        [failed]="props() ? '' : failed()"
        (retry)="retry.emit()"
      />
      @if (props()) {
        <button type="button" class="btn yes full" (click)="toMarket()">去市场</button>
      }
    }
  `,
})
export class CgPropList {
  /** Nothing until they are known. */
  readonly props = input<ResourceRow[]>();
  readonly failed = input<Failure | string>('');
  readonly using = input.required<Deed>();
  /** The company whose props these are; without one, they are the player's own. */
  readonly companyId = input<number>();
  readonly used = output<ResourceRow>();
  readonly retry = output();
  /** The player goes to buy some. */
  readonly left = output();

  toMarket() {
    this.left.emit();
    void pageHelp.push('CityGameTradePage', { companyId: this.companyId() });
  }
}
