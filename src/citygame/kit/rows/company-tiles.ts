import { Component, input, output } from '@angular/core';
import { type CompanyEntry, CompanyOpeningType } from '../../data';

/** Companies side by side: picture, level, whether it stands still, and name. */
@Component({
  selector: 'company-tiles',
  template: `
    @for (company of companies(); track company) {
      <button type="button" [attr.data-control]="'company-' + company.configId" (click)="opened.emit(company)">
        <span class="picture">
          <img [src]="company.img" alt="" />
          @if (company.state !== types.unaware) {
            <b class="num">Lv.{{ company.level }}</b>
          }
          @if (company.state === types.stop) {
            <i>已停业</i>
          }
        </span>
        {{ company.name }}
      </button>
    }
  `,
  styleUrl: './company-tiles.css',
})
export class CompanyTiles {
  readonly companies = input.required<readonly CompanyEntry[]>();
  readonly opened = output<CompanyEntry>();
  readonly types = CompanyOpeningType;
}
