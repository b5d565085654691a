import { Component, ElementRef, afterEveryRender, inject, input, output } from '@angular/core';
import type { AreaInfo } from '../../core/api/area';
import { nameOf } from '../halls/hall-page';
import { MapPoint, markImage } from './marks';

/** Between the tip and the middle of the city's plot. */
const gap = 30;
/** The search field stands above it. */
const top = 64;

/** What is known of a city, pointing to it on the map. */
@Component({
  selector: 'city-tip',
  host: { class: 'plaque' },
  template: `
    <img [src]="markImage(city().mark)" alt="" />
    <h2>{{ city().name }}</h2>
    @if (facts()?.lordInfo; as lord) {
      <p>
        城主: <b>{{ nameOf(lord) }}</b>
      </p>
    }
    @if (facts()?.userNumber; as people) {
      <p>
        人数: <b class="num">{{ people }}</b>
      </p>
    }
    @if (facts()?.guildNumber; as guilds) {
      <p>
        公会数: <b class="num">{{ guilds }}</b>
      </p>
    }
    @if (facts()?.totalMine; as mine) {
      <p>
        矿场总产量: <b class="num">{{ mine.value }}</b>
      </p>
    }
    @if (failed() && facts()?.userNumber === undefined) {
      <p>没有加载到城市数据</p>
      <button type="button" class="btn" (click)="retry.emit()">重试</button>
    }
    <button type="button" class="btn yes" (click)="enter.emit()">进入城市</button>
  `,
  styleUrl: './city-tip.component.css',
})
export class CityTipComponent {
  readonly city = input.required<MapPoint>();
  readonly facts = input<AreaInfo>();
  /** Where the city lies on the map, in points. */
  readonly at = input.required<[x: number, y: number]>();
  readonly failed = input(false);
  readonly retry = output();
  readonly enter = output();
  readonly markImage = markImage;
  readonly nameOf = nameOf;
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  constructor() {
    afterEveryRender(() => this.place());
  }
  /** Above its city, or below when there is no room; always within the map. */
  private place() {
    const { offsetWidth: width, offsetHeight: height, offsetParent, style, classList } = this.host;
    const [x, y] = this.at();
    const half = width / 2 + 8;
    const left = Math.min(Math.max(x, half), Math.max((offsetParent?.clientWidth ?? 0) - half, half));
    const isBelow = y - gap - height < top;
    classList.toggle('below', isBelow);
    style.left = `${left - width / 2}px`;
    style.top = `${isBelow ? y + gap : y - gap - height}px`;
    style.setProperty('--to-city', `${Math.min(Math.max(x - left + width / 2, 16), width - 16)}px`);
  }
}
