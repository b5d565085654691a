import { Component, input, output } from '@angular/core';
import { Icon } from '../../../theme/icon';

const folder = 'assets/imgs/cityGame/department';

/** The company's house: a department each, side by side like their slides. The light is on in the open one. */
@Component({
  selector: 'company-house',
  imports: [Icon],
  host: { role: 'navigation', 'aria-label': '部门' },
  template: `
    <img [src]="plan" alt="" />
    <img [src]="lit" alt="" />
    @for (name of departments; track $index) {
      <button
        type="button"
        [class.on]="$index === open()"
        [attr.aria-current]="$index === open() || null"
        [attr.data-control]="'department-' + $index"
        (click)="choose.emit($index)"
      >
        @if (bank() && $index === 4) {
          <x-icon name="lock" />
        }
        {{ name }}
      </button>
    }
  `,
  styleUrl: './house.css',
})
export class CompanyHouse {
  /** The open department, from 0. */
  readonly open = input.required<number>();
  readonly bank = input(false);
  readonly choose = output<number>();

  get departments() {
    return ['概览', this.bank() ? '银行业务' : '生产部', '财务部', '市场部', '人事部'];
  }
  get plan() {
    return `${folder}/plan${this.bank() ? '-bank' : ''}.webp`;
  }
  get lit() {
    return `${folder}/${this.open()}${this.bank() && this.open() === 1 ? '-bank' : ''}.webp`;
  }
}
