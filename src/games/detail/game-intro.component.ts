/*
 * Folds a game's description to three lines and shows a button only where there is more to read. A
 * `ResizeObserver` on the inner element triggers the measuring, whose result goes into `hasMore`;
 * the button flips `isFold`, which lifts the height limit of the outer element.
 */
import { Component, DestroyRef, ElementRef, afterNextRender, inject, input, signal, viewChild } from '@angular/core';
import { HtmlPipe } from '../../framework/pipes/html.pipe';

/** What its makers say of a game: three lines, and the rest on demand. */
@Component({
  selector: 'game-intro',
  imports: [HtmlPipe],
  template: `
    <div class="head"><h2>应用简介：</h2></div>
    <div class="intro" [class.open-all]="!isFold()">
      <div #words [innerHTML]="text() | html"></div>
    </div>
    @if (hasMore()) {
      <button type="button" class="link fold" [attr.aria-expanded]="!isFold()" (click)="triggerFold()">
        {{ isFold() ? '更多' : '收起' }}
      </button>
    }
  `,
  styles: `
    :host {
      position: relative;
      display: block;
    }
    .intro {
      max-height: 4.5em;
      max-height: 3lh; /* em doesn’t grow with Android’s text size */
      line-height: 1.5;
      overflow: hidden;
      overflow-wrap: anywhere;
    }
    .open-all {
      max-height: none;
    }
    .intro ::ng-deep p {
      margin: 0;
    }
    .open-all ::ng-deep p {
      margin-bottom: 0.5em;
    }
    .fold {
      position: absolute;
      right: 0;
      bottom: 0;
      min-height: 0;
      padding: 0 0 0 var(--s5);
      line-height: 1.5;
      background: linear-gradient(90deg, #fff0, var(--surface) var(--s4));
    }
    .fold::after {
      content: '';
      position: absolute;
      inset: -11px -12px; /* 44 px to the finger */
    }
    .open-all + .fold {
      position: relative;
      display: block;
      margin-left: auto;
    }
  `,
})
export class GameIntroComponent {
  readonly text = input<string>();
  readonly isFold = signal(true);
  readonly hasMore = signal(false);
  private readonly words = viewChild.required<ElementRef<HTMLElement>>('words');

  constructor() {
    // again whenever the text, its pictures or the screen change
    const size = new ResizeObserver(() => this.judgeMoreText());
    // The element exists only once the view has been rendered; a required view child read earlier
    // would throw.
    afterNextRender(() => size.observe(this.words().nativeElement));
    inject(DestroyRef).onDestroy(() => size.disconnect());
  }
  private judgeMoreText() {
    const words = this.words().nativeElement;
    // The inner element isn't clipped, so its height is that of the whole text. Three lines of 1.5
    // make 4.5 times the font size: at 16px the limit is 73, so three lines (72) get no button and
    // four (96) do. The extra pixel absorbs rounding, as `offsetHeight` is a whole number.
    this.hasMore.set(words.offsetHeight > 4.5 * parseFloat(getComputedStyle(words).fontSize) + 1);
  }
  triggerFold() {
    this.isFold.update(isFold => !isFold);
  }
}
