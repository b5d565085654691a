import { Component, ViewEncapsulation, computed, input } from '@angular/core';
import { BlkHeaderComponent } from '../../framework/widgets/blk-header.component';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';
import { StateComponent } from '../../framework/widgets/state.component';
import type { HallPage } from './hall-page';

/** A hall as it stands in the street at night, and behind it the light room. What stands at the foot has the class foot. */
@Component({
  selector: 'hall-frame',
  imports: [BlkHeaderComponent, PageWrapComponent, StateComponent],
  template: `
    <page-wrap>
      <blk-header [title]="title()" />
      <main class="stack hall">
        <div class="front"><img [src]="'assets/imgs/area/fronts/active' + front() + '.webp'" alt="" /></div>
        @if (hall().city) {
          <ng-content />
        } @else if (hall().code) {
          <x-state class="card" [loading]="true" [failed]="hall().reading.failure" (retry)="hall().load()" />
        } @else {
          <section class="card">
            <p>先在地图上选一个城市。</p>
            <button type="button" class="btn yes full" (click)="hall().toMap()">打开地图</button>
          </section>
        }
      </main>
      <ng-content select=".foot" />
    </page-wrap>
  `,
  styleUrl: './hall.css',
  encapsulation: ViewEncapsulation.None, // for what the pages put into it
})
export class HallFrameComponent {
  readonly hall = input.required<HallPage>();
  /** The city's name may be missing. */
  readonly heading = input.required<string[]>();
  /** The hall's picture. */
  readonly front = input.required<'CityHall' | 'FinancialCenter' | 'CivilAffairsHall'>();
  protected readonly title = computed(() => this.heading().filter(Boolean).join(' - '));
}
