import { Component, input } from '@angular/core';
import type { GameCommentRecord } from '../../core/api/game';
import { VIPData } from '../../core/data/vip-data';
import { GameCommentLikeState } from '../../core/enums/game';
import { faceUrl } from '../../core/media/picture-data';
import { publicName } from '../../core/util/texts';
import { ReadableDatePipe } from '../../framework/pipes/date.pipes';
import { ImageSliderComponent } from '../words/image-slider.component';
import { Icon } from '../../theme/icon';
import { imagesFromComment, toggleLike } from './review-like';

/** What somebody says of a game, or answers to that; what the host puts between the tags stands at the end of its last row. */
@Component({
  selector: 'review-body',
  imports: [Icon, ImageSliderComponent, ReadableDatePipe],
  host: { class: 'post' },
  templateUrl: './review-body.component.html',
  styles: `
    :host {
      display: block;
    }
    .tag {
      flex: none;
      background: var(--level);
      color: var(--on-level);
    }
  `,
})
export class ReviewBodyComponent {
  readonly item = input.required<GameCommentRecord>();
  /** Where only a part of it is shown. */
  readonly content = input<string>();
  readonly showImages = input(true);
  protected readonly GameCommentLikeState = GameCommentLikeState;
  protected readonly VIPData = VIPData.inst;
  protected readonly faceUrl = faceUrl;
  protected readonly publicName = publicName;
  protected readonly imagesFromComment = imagesFromComment;

  toggleLike(event: Event) {
    event.stopPropagation();
    void toggleLike(this.item());
  }
}
