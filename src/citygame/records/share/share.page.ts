import { Component, inject } from '@angular/core';
import { DomSanitizer, SafeHtml } from '@angular/platform-browser';
import { renderSVG } from 'uqr';
import { CommonData } from '../../../core/data/common-data';
import { pictureData } from '../../../core/media/picture-data';
import { copysome } from '../../../core/util/document';
import { BLKComponent } from '../../../framework/blk-component';
import { pageHelp } from '../../../framework/page-help';
import { StateComponent } from '../../../framework/widgets/state.component';
import { Icon } from '../../../theme/icon';
import { CityGameData } from '../../data';
import { CgPageWrap } from '../../kit';

/** A poster that invites into the viewed city: by QR code, or by a link to copy. */
@Component({
  selector: 'city-game-share',
  imports: [CgPageWrap, Icon, StateComponent],
  templateUrl: './share.page.html',
  styleUrl: './share.page.css',
})
export class CityGameSharePage extends BLKComponent {
  override pageName = 'CityGameSharePage';
  readonly poster = pictureData.getPicture('cityGame/other/commom_share2.jpg');
  url = '';
  qrCodeSvg?: SafeHtml;
  failure = '';
  /** The copy box is open. */
  opUrl = false;
  private readonly sanitizer = inject(DomSanitizer);

  willEnter() {
    void this.initQRCode();
  }
  async initQRCode() {
    this.failure = '';
    try {
      const typeId = String(CityGameData.inst.userCity.getLocalCityId());
      this.url = await CommonData.getInviteUrl({ type: 'cg', typeId });
      // Made here from a text: nothing in it can run.
      this.qrCodeSvg = this.sanitizer.bypassSecurityTrustHtml(renderSVG(this.url));
    } catch (error) {
      console.error(error);
      this.failure = '邀请链接没有生成，请检查网络';
    }
  }

  openShare(event: Event, open: boolean) {
    event.stopPropagation(); // a tap on the poster closes the box
    this.opUrl = open;
  }
  stop(event: Event) {
    event.stopPropagation();
  }
  copyStr() {
    pageHelp.toast(copysome(this.url) ? '复制成功' : '复制失败');
  }
  goBack() {
    void pageHelp.pop();
  }
}
