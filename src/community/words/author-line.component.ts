/*
 * Shows a person's picture, badge and public name with a date. Both inputs are optional, so the
 * template reads the person with `?.` and can be drawn before one is given.
 */
import { Component, input } from '@angular/core';
import type { Person } from '../../core/api/people';
import { VIPData } from '../../core/data/vip-data';
import { faceUrl } from '../../core/media/picture-data';
import { publicName } from '../../core/util/texts';
import { ReadableDatePipe } from '../../framework/pipes/date.pipes';

/** Who wrote something, and when. */
@Component({
  selector: 'author-line',
  imports: [ReadableDatePipe],
  host: { class: 'author' },
  template: `
    <span class="face"><img [src]="faceUrl(who()?.headImg)" alt="" /></span>
    <span class="name"
      ><b>
        @if (VIPData.badgeUrlForLevel(who()?.vipLevel ?? -1); as badge) {
          <img [src]="badge" [alt]="VIPData.nameForLevel(who()!.vipLevel)" />
        }
        <span>&nbsp;{{ publicName(who()) }}</span></b
      ><span class="num note">{{ timeMS() | readableDate }}</span></span
    >
  `,
  styles: `
    .name {
      min-width: 0;
    }
    b {
      display: block;
      overflow: hidden;
      white-space: nowrap;
      text-overflow: ellipsis;
    }
  `,
})
export class AuthorLineComponent {
  /**
   * Without a person or a level the badge is looked up for level -1, and it is drawn only if that
   * look-up gives a picture.
   */
  readonly who = input<Person>();
  readonly timeMS = input<number>();
  /**
   * This and the two functions below are members so that the template can reach them.
   */
  protected readonly VIPData = VIPData.inst;
  protected readonly faceUrl = faceUrl;
  protected readonly publicName = publicName;
}
