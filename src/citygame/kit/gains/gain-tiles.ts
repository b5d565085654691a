/*
 * Draws what a player is given as a row of framed pictures with amounts. `gainOf` turns a resource
 * row into the plain shape that the component takes, and a caller with something else to show can
 * build that shape itself. Each tile hands its index to the styles as `--place`, which delays its
 * animation so that the tiles appear in the order of the list.
 */
import { Component, input } from '@angular/core';
import { pictureData } from '../../../core/media/picture-data';
import type { ResourceRow } from '../../data';
import { plateText } from '../warehouse/plate-text';

/** Something that a player is given. */
export interface Gain {
  /**
   * Also the key by which the template tracks the tiles, so names should differ within one list.
   */
  name: string;
  /** Address. */
  picture: string;
  /**
   * Without it the tile has no number; 0 is still shown, because the template tests for null.
   */
  num?: number;
  /** SrcQualityType: the frame. */
  grade?: number;
}

/**
 * `remainNum` is read as the amount given, so a row that holds the player's stock would show the
 * stock instead.
 */
export const gainOf = ({ resName, icon, remainNum, grade }: ResourceRow): Gain => ({
  name: resName,
  picture: pictureData.getPicture(`cityGame/resicon/${icon}.png`),
  num: remainNum,
  grade,
});

/** What a player is given, as pictures that pop in one after the other. */
@Component({
  selector: 'cg-gain-tiles',
  host: { role: 'list' },
  template: `
    @for (gain of gains(); track gain.name) {
      <div role="listitem" [style.--place]="$index">
        <span [class]="'slot large g-' + (gain.grade ?? 0)">
          <img [src]="gain.picture" alt="" />
          @if (gain.num != null) {
            <span class="num">{{ plate(gain.num) }}</span>
          }
        </span>
        {{ gain.name }}
      </div>
    }
  `,
  styles: `
    :host {
      position: relative;
      isolation: isolate;
      display: flex;
      flex-wrap: wrap;
      justify-content: center;
      gap: var(--s3);
      padding: var(--s3) 0;
    }
    /* light falls from behind */
    :host::before {
      content: '';
      position: absolute;
      z-index: -1;
      inset: -24px 0;
      background: repeating-conic-gradient(from 6deg, rgb(255 201 77 / 0.2) 0 12deg, #0000 0 24deg);
      mask: radial-gradient(closest-side, #000 30%, #0000);
    }
    div {
      display: grid;
      justify-items: center;
      gap: var(--s1);
      width: calc(1.4 * var(--u));
      font-size: var(--t-sm);
      line-height: 1.3;
      text-align: center;
      animation: pop 0.45s calc(0.15s + var(--place) * 0.14s) var(--ease) backwards;
    }
    @keyframes pop {
      from {
        opacity: 0;
        scale: 0.2;
      }
      60% {
        opacity: 1;
        scale: 1.16;
      }
    }
    @media (prefers-reduced-motion: reduce) {
      div {
        animation: none;
      }
    }
  `,
})
export class CgGainTiles {
  /**
   * The tile at index 2 starts after 0.15 + 2 × 0.14 = 0.43 s. When the list is replaced by a
   * longer one, tiles that keep name and place keep their element and don't pop in again.
   */
  readonly gains = input.required<readonly Gain[]>();
  readonly plate = plateText;
}
