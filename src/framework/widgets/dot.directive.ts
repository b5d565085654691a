import { Directive, input } from '@angular/core';

/** A red dot on a button or a tab, and the word for it: `<button [dot]="news" aria-label="聊天">`. */
@Directive({
  selector: '[dot]',
  host: { '[class.dot]': 'dot()', '[attr.aria-description]': 'dot() ? dotSays() : null' },
})
export class Dot {
  readonly dot = input<boolean>();
  readonly dotSays = input('有新消息');
}
