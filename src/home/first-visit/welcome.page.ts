import { Component } from '@angular/core';
import { pictureData } from '../../core/media/picture-data';
import { BLKComponent } from '../../framework/blk-component';
import { pageHelp } from '../../framework/page-help';
import { SlideDots } from '../../framework/widgets/slide-dots.component';
import { SlidesComponent } from '../../framework/widgets/slides.component';

/** What the platform is, in three pictures. Only links from the server open it. */
@Component({
  selector: 'page-welcome',
  imports: [SlideDots, SlidesComponent],
  templateUrl: './welcome.page.html',
  styleUrls: ['./picture.css', './welcome.page.css'],
})
export class WelcomePage extends BLKComponent {
  override pageName = 'WelcomePage';
  readonly welcome_pic = [1, 2, 3].map(number => pictureData.getPicture(`welcome/welcome${number}.jpg`));
  index = 0;

  goToHome() {
    return pageHelp.setRoot('TabsPage');
  }
  /** The page is nothing but its pictures. */
  noPicture() {
    void pageHelp.pop();
  }
}
