import { Component, input } from '@angular/core';
import { Icon } from '../../theme/icon';
import { SpecialResType } from '../data';

/** The mark before an amount: a gold coin for 金币, a diamond for 钻石. */
@Component({
  selector: 'cg-money-mark',
  imports: [Icon],
  host: { role: 'img', '[attr.aria-label]': "coin ? '金币' : '钻石'" },
  template: `<x-icon [name]="coin ? 'coin' : 'diamond'" />`,
  styles: `
    :host {
      display: inline-block;
      flex: none;
      font-size: 0.85em;
      vertical-align: -0.3em;
    }
  `,
})
export class CgMoneyMark {
  readonly resId = input.required<number | undefined>();
  get coin() {
    return this.resId() === SpecialResType.coin;
  }
}
