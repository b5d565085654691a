import { Component, computed, input } from '@angular/core';
import { pictureData } from '../../../core/media/picture-data';
import type { HomeBuilding } from '../../data';
import { narrowness } from '../map/view';

/** A building as it stands on the map, with the first picture of what moves on it. */
@Component({
  selector: 'city-landmark',
  template: `
    <svg [attr.viewBox]="box()" aria-hidden="true">
      <g [attr.transform]="'scale(' + narrowness + ' 1)'">
        @for (part of parts(); track part.address) {
          <image
            preserveAspectRatio="none"
            [attr.href]="part.address"
            [attr.x]="part.pos[0]"
            [attr.y]="part.pos[1]"
            [attr.width]="part.size[0]"
            [attr.height]="part.size[1]"
          />
        }
      </g>
    </svg>
  `,
  styles: `
    svg {
      display: block;
      height: calc(104px * var(--zoom));
      max-width: 100%;
      overflow: visible;
    }
  `,
})
export class CityLandmark {
  readonly building = input.required<HomeBuilding>();
  protected readonly narrowness = narrowness;
  protected readonly box = computed(() => {
    const { posi, size } = this.building();
    return [posi[0] * narrowness, posi[1], size[0] * narrowness, size[1]].join(' ');
  });
  protected readonly parts = computed(() => {
    const { bg, posi, size, dynamics = [] } = this.building();
    const standing = { pos: posi, size, address: pictureData.getPicture(`cityGame/newcitybg/${bg}.png`) };
    const moving = dynamics.slice(0, 1).map(({ name, pos, size }) => {
      return { pos, size, address: pictureData.getPicture(`cityGame/dynamics/${name}.png`) };
    });
    return [standing, ...moving];
  });
}
