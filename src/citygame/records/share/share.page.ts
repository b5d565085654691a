/*
 * Fetches the invitation link on each entry, keeps it in url for the page to show, and copies it
 * on request. A failed fetch ends in failure, which holds the message for the player, and
 * initQRCode can be called again to retry.
 */
import { Component } from '@angular/core';
import { pictureData } from '../../../core/media/picture-data';
import { copysome } from '../../../core/util/document';
import { BLKComponent } from '../../../framework/blk-component';
import { pageHelp } from '../../../framework/page-help';
import { QrCodeComponent } from '../../../framework/widgets/qr-code.component';
import { StateComponent } from '../../../framework/widgets/state.component';
import { Icon } from '../../../theme/icon';
import { cityGameMethod } from '../../data';
import { CgPageWrap } from '../../kit';

/** A poster that invites into the viewed city: by QR code, or by a link to copy. */
@Component({
  selector: 'city-game-share',
  imports: [CgPageWrap, Icon, QrCodeComponent, StateComponent],
  templateUrl: './share.page.html',
  styleUrl: './share.page.css',
})
export class CityGameSharePage extends BLKComponent {
  override pageName = 'CityGameSharePage';
  readonly poster = pictureData.getPicture('cityGame/other/commom_share2.jpg');
  url = '';
  failure = '';
  /** The copy box is open. */
  opUrl = false;

  willEnter() {
    void this.initQRCode();
  }
  async initQRCode() {
    // Cleared before the request, so that an earlier message doesn't outlast a retry that
    // succeeds. url is left alone, and a link fetched before therefore survives a failure.
    this.failure = '';
    try {
      this.url = await cityGameMethod.getQRCodeInvitation();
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
    // The toast depends on what copysome returns, so a refused copy is reported as such.
    pageHelp.toast(copysome(this.url) ? '复制成功' : '复制失败');
  }
  goBack() {
    void pageHelp.pop();
  }
}
