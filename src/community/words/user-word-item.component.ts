/*
 * Prepares a record's words, author and pictures for the template, reading text and author from
 * whichever fields the host names. A flag held here chooses between the shortened and the whole
 * text; flipping it keeps the tap from the click handler that the host passed in.
 */
import { Component, input } from '@angular/core';
import type { CommentReplyRecord } from '../../core/api/community';
import type { Person } from '../../core/api/people';
import { LikeItemType } from '../../core/enums/community';
import { folded } from '../../core/util/texts';
import { BLKComponent } from '../../framework/blk-component';
import { ImageSliderComponent } from './image-slider.component';
import { AuthorLineComponent } from './author-line.component';
import { ThumbComponent } from './thumb.component';

/** What somebody said, folded when it is long, with thumbs up and down. */
@Component({
  selector: 'user-word-item',
  imports: [AuthorLineComponent, ImageSliderComponent, ThumbComponent],
  host: { class: 'post', '(click)': 'clickHandler().call(this, $event)' },
  templateUrl: './user-word-item.component.html',
  styles: ':host { display: block }',
})
export class UserWordItemComponent extends BLKComponent {
  override pageName = 'UserWordItemComponent';
  readonly item = input.required<CommentReplyRecord>();
  readonly itemType = input(LikeItemType.comment);
  /** The record's fields that hold the text and its author. */
  readonly wordKey = input<keyof CommentReplyRecord>('content');
  readonly userInfoKey = input<keyof CommentReplyRecord>('userInfo');
  /** What is longer is folded. */
  readonly maxLength = input(100);
  /** For a tap on the words themselves. */
  readonly clickHandler = input<(event: Event) => void>(() => undefined);
  folded = true;

  get userInfo() {
    return this.item()[this.userInfoKey()] as Person | undefined;
  }
  get images() {
    return this.item().images ?? [];
  }
  /**
   * A missing field gives an empty text instead of the word "undefined"; a number becomes its
   * digits.
   */
  private get text() {
    return String(this.item()[this.wordKey()] ?? '');
  }
  /**
   * The flag and the imported function share a name; only `this.folded` is the flag.
   */
  get visibleContent() {
    return this.folded ? folded(this.text, this.maxLength()) : this.text;
  }
  /**
   * With the limit at 100, a text of 100 units without pictures gives false and one of 101 true; a
   * single picture is enough at any length.
   */
  get foldButtonEnabled() {
    return !!this.images.length || this.text.length > this.maxLength();
  }

  /**
   * Without the stop the tap would also reach the host element and run `clickHandler`.
   */
  spread(event: Event) {
    event.stopPropagation();
    this.folded = false;
  }
  fold(event: Event) {
    event.stopPropagation();
    this.folded = true;
  }
}
