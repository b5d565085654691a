/*
 * Draws a review with its foldable text, its first replies and their total. One read brings both
 * replies and total, at the start and again when a replyReview event names this review. The host
 * element takes the tap that opens the reply editor, so the handlers for folding, spreading and
 * the replies page each stop their event before it gets there.
 */
import { NgTemplateOutlet } from '@angular/common';
import { Component, input } from '@angular/core';
import { api } from '../../core/api';
import type { GameCommentRecord } from '../../core/api/game';
import { folded, publicName } from '../../core/util/texts';
import { answerOf } from '../../core/rpc/answer-of';
import { BLKComponent } from '../../framework/blk-component';
import { pageHelp } from '../../framework/page-help';
import { FoldedPipe } from '../../framework/pipes/folded.pipe';
import { Reading } from '../../framework/reading';
import { Tappable } from '../../framework/widgets/tappable.directive';
import { writtenOf } from '../words/written';
import { ReviewBodyComponent } from './review-body.component';
import { imagesFromComment } from './review-like';

/** A review of a game with its first replies; a tap answers it. */
@Component({
  selector: 'game-comment-item',
  imports: [FoldedPipe, NgTemplateOutlet, ReviewBodyComponent],
  hostDirectives: [Tappable],
  host: { '(click)': 'toReplyEditPage()' },
  templateUrl: './game-comment-item.component.html',
  styles: ':host { display: block }',
})
export class GameCommentItemComponent extends BLKComponent {
  override pageName = 'GameCommentItemComponent';
  readonly item = input.required<GameCommentRecord>();
  /** The oldest ones. */
  replies: GameCommentRecord[] = [];
  repliesTotal = 0;
  /**
   * Also the threshold in toRepliesPage: with a total of 2 or less the replies are already shown
   * here, so that page isn't opened.
   */
  readonly repliesShowNumber = 2;
  private readonly reading = new Reading();
  readonly maxLength = 100;
  folded = true;
  protected readonly publicName = publicName;

  /**
   * The text is cut only for display, and the record stays whole. The bare `folded` is the
   * imported function, `this.folded` the flag.
   */
  get visibleContent() {
    const { content = '' } = this.item();
    return this.folded ? folded(content, this.maxLength) : content;
  }
  get foldButtonEnabled() {
    const { content = '' } = this.item();
    // With pictures the button is there however short the text. Without them the length decides:
    // 100 characters give no button, 101 do.
    return imagesFromComment(this.item()).length > 0 || content.length > this.maxLength;
  }

  protected override onInit() {
    void this.loadReplies();
    this.addEventListener('replyReview', event => {
      // A reply names its review by index, not by id, just as repliedIndex does in the query of
      // loadReplies.
      if (writtenOf(event).hostId === this.item().index) void this.loadReplies();
    });
  }
  loadReplies() {
    const { gameId, index: repliedIndex } = this.item();
    // With the ascending order below this gives the two oldest replies. Once two are there, a
    // further reply raises the total and leaves the quoted ones as they are.
    const page = { offset: 0, limit: this.repliesShowNumber };
    return this.reading.run(
      () => answerOf(api.game.comments({ gameId, repliedIndex, ...page, orderBy: ['createDate', 'ASC'] })),
      ({ comments = [], total }) => Object.assign(this, { replies: comments, repliesTotal: total }),
    );
  }

  fold(event: Event) {
    event.stopPropagation();
    this.folded = true;
  }
  spread(event: Event) {
    event.stopPropagation();
    this.folded = false;
  }
  toRepliesPage(event: Event) {
    event.stopPropagation();
    if (this.repliesTotal > this.repliesShowNumber) void pageHelp.push('GameCommentRepliesPage', { item: this.item() });
  }
  toReplyEditPage() {
    void pageHelp.push('GameCommentEditPage', { item: this.item() });
  }
}
