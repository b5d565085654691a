import { Component, input, output } from '@angular/core';
import type { ResourceRow } from '../../data';
import { CgWarehouseSolt } from '../warehouse/warehouse-solt';

/** One prop that can be used on a player or a company. */
@Component({
  selector: 'cg-prop-item',
  imports: [CgWarehouseSolt],
  host: { class: 'row' },
  template: `
    <cg-warehouse-solt [info]="eq()" [noNumber]="true" />
    <div class="main">
      <b>{{ eq().resName }}</b>
      <div class="note">{{ eq().desc }}</div>
    </div>
    <button type="button" class="btn small" [attr.aria-busy]="busy()" (click)="checkEquip()">使用</button>
  `,
  styles: `
    :host {
      padding-inline: 0;
    }
    .main {
      line-height: 1.35;
      overflow-wrap: anywhere;
    }
    b {
      font-weight: 600;
    }
  `,
})
export class CgPropItem {
  readonly pageName = 'CgPropItem';
  readonly eq = input.required<ResourceRow>();
  /** It is being used. */
  readonly busy = input(false);
  readonly useprop = output<void>();

  checkEquip() {
    this.useprop.emit();
  }
}
