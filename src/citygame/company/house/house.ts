/*
 * Draws the house's plan, a second picture for the open department and a button for each
 * department. It keeps no selection of its own: a tap only emits `choose`, and what is lit follows
 * the `open` input.
 */
import { Component, input, output } from '@angular/core';
import { Icon } from '../../../theme/icon';
import { Department, buttonOf } from '../departments';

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
        [attr.data-control]="buttonOf($index)"
        (click)="choose.emit($index)"
      >
        @if (bank() && $index === types.staff) {
          <x-icon name="lock" />
        }
        {{ name }}
      </button>
    }
  `,
  styleUrl: './house.css',
})
export class CompanyHouse {
  readonly open = input.required<Department>();
  readonly bank = input(false);
  readonly choose = output<Department>();
  protected readonly types = Department;
  protected readonly buttonOf = buttonOf;

  get departments() {
    // The order must match the values of `Department`, because the template uses the index as the
    // department.
    return ['概览', this.bank() ? '银行业务' : '生产部', '财务部', '市场部', '人事部'];
  }
  get plan() {
    return `${folder}/plan${this.bank() ? '-bank' : ''}.webp`;
  }
  get lit() {
    // Only production has a picture of its own for a bank; the other departments share theirs.
    return `${folder}/${this.open()}${this.bank() && this.open() === Department.production ? '-bank' : ''}.webp`;
  }
}
