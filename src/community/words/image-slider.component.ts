import { Component, booleanAttribute, computed, input } from '@angular/core';
import { mediaData } from '../../core/data/media-data';
import { BLKComponent } from '../../framework/blk-component';
import { pageHelp } from '../../framework/page-help';

/** The pictures of a post side by side, to push along; a tap shows them over the whole screen. */
@Component({
  selector: 'image-slider',
  template: `@if (urls().length) {
    <div class="strip" [class.large]="large()">
      @for (url of urls(); track $index) {
        <button type="button" [attr.aria-label]="'图片 ' + ($index + 1)" (click)="toImageFullPage($event, $index)">
          <img [src]="url" alt="" loading="lazy" />
        </button>
      }
    </div>
  }`,
  styles: ':host { display: contents }',
})
export class ImageSliderComponent extends BLKComponent {
  override pageName = 'ImageSliderComponent';
  readonly images = input<string[]>([]);
  /** For the page of the post itself. */
  readonly large = input(false, { transform: booleanAttribute });
  readonly urls = computed(() => this.images().map(image => mediaData.imageUrl(image)));

  toImageFullPage(event: Event, activeIndex: number) {
    event.stopPropagation(); // the card under the strip opens a page of its own
    void pageHelp.push('ImageFullPage', { urls: this.urls(), activeIndex });
  }
}
