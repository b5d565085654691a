/*
 * Takes the picture addresses and the place to start from the page's parameters and holds them for
 * its template. Leaving goes through `pageHelp`.
 */
import { Component } from '@angular/core';
import { Icon } from '../../../theme/icon';
import { BLKComponent } from '../../blk-component';
import { pageHelp } from '../../page-help';
import { pageParams } from '../../pages';
import { SlideDots } from '../slide-dots.component';
import { SlidesComponent } from '../slides.component';

/** Pictures over the whole screen, to swipe through. */
@Component({
  selector: 'image-full',
  imports: [Icon, SlideDots, SlidesComponent],
  templateUrl: './image-full.page.html',
  styleUrl: './image-full.page.css',
})
export class ImageFullPage extends BLKComponent {
  override pageName = 'ImageFullPage';
  readonly params = pageParams<{ urls: string[]; activeIndex?: number }>({ urls: '图片' });
  /**
   * An empty list when the page was opened without pictures, so readers needn't check for
   * undefined.
   */
  readonly urls = this.params.urls ?? [];
  activeIndex = this.params.activeIndex ?? 0;

  goBack() {
    void pageHelp.pop();
  }
}
