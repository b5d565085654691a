import { Component, input, output } from '@angular/core';
import { BLKComponent } from '../../framework/blk-component';
import { Icon } from '../../theme/icon';

/** One line of news at a time; after the last one the first comes from below, too. */
@Component({
  selector: 'news-ticker',
  imports: [Icon],
  template: `
    <button type="button" class="card" [disabled]="!open()" (click)="read.emit()">
      <x-icon name="notice" />
      <div class="window">
        <div [class.moving]="moving" [style.translate]="'0 ' + (-50 * advertIndex) / (lines.length || 1) + '%'">
          @for (copy of [1, 2]; track copy) {
            @for (line of lines; track $index) {
              <span class="cut" [attr.aria-hidden]="copy === 2 || null">{{ line }}</span>
            }
          }
        </div>
      </div>
      <x-icon name="next" />
    </button>
  `,
  styles: `
    :host {
      display: block;
    }
    .card {
      display: flex;
      align-items: center;
      gap: var(--s3);
      width: 100%;
      min-height: var(--tap);
      padding: 0 var(--s3);
      text-align: left;
    }
    .window {
      flex: 1;
      min-width: 0;
      margin: 10px 0;
      padding-left: var(--s3);
      border-left: 1px solid var(--line);
      line-height: 1.5;
      overflow: hidden;
    }
    .window,
    .cut {
      height: 1.5em;
      height: 1lh; /* em doesn't grow with Android's text size */
    }
    .moving {
      transition: translate 0.5s linear;
    }
  `,
})
export class TickerComponent extends BLKComponent {
  /** None until it is known. */
  readonly advertisementList = input.required<readonly { body: string }[] | undefined>();
  readonly failed = input(false);
  /** There is a page with more. */
  readonly open = input(false);
  readonly read = output();
  /** Lines gone by. */
  advertIndex = 0;
  moving = false;

  get lines() {
    const list = this.advertisementList();
    if (!list) return this.failed() ? ['消息没有加载成功'] : [];
    return list.length ? list.map(({ body }) => body) : ['暂无消息'];
  }
  protected override onInit() {
    this.setInterval(() => this.raceLamp(), 5000);
  }
  raceLamp() {
    const count = this.advertisementList()?.length ?? 0;
    this.moving = count > 1;
    this.advertIndex = count < 2 ? 0 : this.advertIndex >= count ? 1 : this.advertIndex + 1;
    if (count < 2 || this.advertIndex < count) return;
    this.setTimeout(() => {
      this.moving = false; // the copy of the first line gives way to the first itself
      this.advertIndex = 0;
    }, 2000);
  }
}
