import { Component, computed, input } from '@angular/core';
import { mediaData } from '../../../core/media/media-data';
import { BLKComponent } from '../../blk-component';
import { pageHelp } from '../../page-help';

/** The pictures of a post as one strip of thumbnails; a tap shows them over the whole screen. */
@Component({
  selector: 'image-slider',
  template: `@if (urls().length) {
    <div class="strip">
      @for (url of urls(); track $index) {
        <button type="button" [attr.aria-label]="'图片 ' + ($index + 1)" (click)="toImageFullPage($event, $index)">
          <img [src]="url" alt="" loading="lazy" />
        </button>
      }
    </div>
  }`,
  styles: `
    .strip {
      display: flex;
      gap: var(--s1);
      overflow: hidden;
    }
    button {
      flex: none;
      width: 96px;
      height: 96px;
    }
    img {
      display: block;
      width: 100%;
      height: 100%;
      object-fit: cover;
    }
  `,
})
export class ImageSliderComponent extends BLKComponent {
  override pageName = 'ImageSliderComponent';
  readonly images = input<string[]>([]);
  readonly urls = computed(() => this.images().map(image => mediaData.imageUrl(image)));

  toImageFullPage(event: Event, activeIndex: number) {
    event.stopPropagation(); // the card under the strip opens a page of its own
    void pageHelp.push('ImageFullPage', { urls: this.urls(), activeIndex });
  }
}
