import { Component, input } from '@angular/core';
import { faceUrl, pictureData } from '../../../core/media/picture-data';
import { Icon } from '../../../theme/icon';

/** What a row of a list is about. */
export interface Thing {
  /** Address; without one, the sign stands there. */
  picture?: string;
  /** An icon's name. */
  sign?: string;
  /** SrcQualityType: goods have a frame. */
  grade?: number;
  /** People have round pictures. */
  person?: boolean;
}

/** Whatever a record or configuration with a picture says of a good, of a company type, or of a player. */
export const goodThing = (good?: { icon: string; grade: number } | null): Thing =>
  good
    ? { picture: pictureData.getPicture(`cityGame/resicon/${good.icon}.png`), grade: good.grade }
    : { sign: 'bag', grade: 0 };
export const companyThing = (type?: { icon: string } | null): Thing => ({
  picture: type ? pictureData.getPicture(`cityGame/company/${type.icon}.png`) : undefined,
  sign: 'company',
});
export const personThing = (headImg?: string): Thing => ({ picture: faceUrl(headImg), person: true });

/**
 * The picture at the left of a list's row, as large for goods as for companies and people:
 *
 *     <article class="row"><cg-thing [of]="row.thing" /><div class="main">…</div><b class="num">…</b></article>
 */
@Component({
  selector: 'cg-thing',
  imports: [Icon],
  template: `
    @let thing = of();
    <span [class]="thing.grade == null ? (thing.person ? 'person' : 'place') : 'slot g-' + thing.grade">
      @if (thing.picture) {
        <img [src]="thing.picture" alt="" loading="lazy" decoding="async" />
      } @else {
        <x-icon [name]="thing.sign ?? 'empty'" />
      }
    </span>
  `,
  styles: `
    :host {
      flex: none;
    }
    span {
      display: grid;
      place-items: center;
      width: var(--tap);
      height: var(--tap);
      border-radius: 8px;
      overflow: hidden;
      color: var(--night-2);
      font-size: var(--t-lg);
    }
    .person {
      border-radius: 50%;
    }
    .slot {
      border-radius: 0;
    }
    .place:not(:has(img)) {
      background: var(--raised);
    }
    :not(.slot) > img {
      width: 100%;
      height: 100%;
      object-fit: cover;
    }
  `,
})
export class CgThing {
  readonly of = input.required<Thing>();
}
