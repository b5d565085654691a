/*
 * Draws one button whose entry in a table decides its words, its count and which switch a tap
 * calls. The switch changes the item in place, and the getters read it again whenever the view is
 * checked.
 */
import { Component, computed, input } from '@angular/core';
import { LikeItemType, LikeState } from '../../core/enums/community';
import { Icon } from '../../theme/icon';
import { type Judged, switchDislike, switchLike } from './opinions';

const thumbs = {
  like: { words: '赞', state: LikeState.like, switch: switchLike, count: 'numberOfLike' },
  dislike: { words: '踩', state: LikeState.dislike, switch: switchDislike, count: 'numberOfDislike' },
} as const;

/** Thumbs up or down for a post or for somebody's words, with how many there are; what it stands in isn't opened. */
@Component({
  selector: 'button[thumb]',
  imports: [Icon],
  host: {
    type: 'button',
    '[attr.aria-label]': 'way().words + " " + count',
    '[attr.aria-pressed]': 'chosen',
    '[class.chosen]': 'chosen',
    '(click)': 'tapped($event)',
  },
  template: `<x-icon [name]="thumb()" />{{ count }}`,
})
export class ThumbComponent {
  readonly thumb = input.required<keyof typeof thumbs>();
  readonly item = input.required<Judged>();
  readonly itemType = input.required<LikeItemType>();
  protected readonly way = computed(() => thumbs[this.thumb()]);

  /**
   * A getter, not a computed: the item stays the same object when its numbers change, so a
   * computed would keep the old count.
   */
  protected get count() {
    return this.item().likeNumbers?.[this.way().count] ?? 0;
  }
  protected get chosen() {
    return this.item().myLikeState === this.way().state;
  }
  protected tapped(event: Event) {
    event.stopPropagation();
    // Nobody waits here, as a failed request is caught further down, where the change is taken
    // back and a toast shown.
    void this.way().switch(this.item(), this.itemType());
  }
}
