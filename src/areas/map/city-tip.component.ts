import { Component, ElementRef, afterEveryRender, inject, input, output } from '@angular/core';
import type { AreaInfo } from '../../core/api/area';
import { nameOf } from '../halls/hall-page';
import { MapPoint, markImage } from './marks';

/** Between the tip and the middle of the city's plot. */
const gap = 30;
/** The search field stands above it. */
const top = 64;
/** Kept free at the map's edges. */
const edge = 8;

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
  /** Above its city, below when there is no room, or beside it on a phone held across; always within the map. */
  private place() {
    const { offsetParent, style, classList } = this.host;
    const { clientWidth: mapWidth = 0, clientHeight: mapHeight = 0 } = offsetParent ?? {};
    const [x, y] = this.at();
    classList.remove('below', 'beside'); // they are lower
    const isBelow = y - gap - this.host.offsetHeight < top;
    classList.toggle('below', isBelow);
    const { offsetWidth: width, offsetHeight: height } = this.host;
    const isBeside = isBelow && y + gap + height > mapHeight;
    classList.toggle('beside', isBeside);
    const within = (middle: number, size: number, room: number) =>
      Math.max(Math.min(middle - size / 2, room - size - edge), edge);
    let left = within(x, width, mapWidth);
    if (isBeside) left = x + gap + width < mapWidth ? x + gap : Math.max(x - gap - width, edge);
    style.left = `${left}px`;
    if (isBeside) style.top = `${within(y, height, mapHeight)}px`;
    else style.top = `${isBelow ? y + gap : y - gap - height}px`;
    style.setProperty('--to-city', `${Math.min(Math.max(x - left, 16), width - 16)}px`);
  }
}
