import { Component, input, output } from '@angular/core';
import { Icon } from '../../../theme/icon';
import { CgThing, type Thing } from './thing';

export interface RankRow {
  /** From 1. */
  rank: number;
  thing?: Thing;
  name: string;
  value: number;
  /** User id or player company id, for the host. */
  id: number;
  /** The player himself, or a company of his. */
  own?: boolean;
}

/** One line of a ranking. */
@Component({
  selector: 'cg-rank-item',
  imports: [CgThing, Icon],
  host: { class: 'row', '[class.own]': 'info().own' },
  template: `
    <span class="place num">
      @if (info().rank > 3) {
        {{ info().rank }}
      } @else if (info().rank > 0) {
        <span class="medal" [attr.data-rank]="info().rank" role="img" [attr.aria-label]="'第' + info().rank + '名'">
          <x-icon name="medal" />
        </span>
      }
    </span>
    @if (info().thing; as thing) {
      <cg-thing [of]="thing" />
    }
    <button type="button" class="main" (click)="toCompanyHandle()">{{ info().name }}</button>
    <b class="value num">{{ info().value }}</b>
  `,
  styleUrl: './rank-item.css',
})
export class CgRankItem {
  readonly pageName = 'CgRankItem';
  readonly info = input.required<RankRow>();
  /** The name was tapped. */
  readonly tocompany = output<void>();

  toCompanyHandle() {
    this.tocompany.emit();
  }
}
