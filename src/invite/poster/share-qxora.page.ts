import { Component } from '@angular/core';
import type { UserInfoRecord } from '../../core/api/user';
import { failureText } from '../../core/rpc/failure';
import { hidePhone } from '../../core/util/texts';
import { BLKComponent } from '../../framework/blk-component';
import { CommonLoading } from '../../framework/common-loading';
import { pageHelp } from '../../framework/page-help';
import { pageParams } from '../../framework/pages';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';
import { QrCodeComponent } from '../../framework/widgets/qr-code.component';
import { Invitation, type PosterParams } from './invitation';
import { drawPoster, loadPixels } from './poster';
import { type ShareWay, shareTo } from '../sharing/share';
import { ShareSheetComponent } from '../sharing/share-sheet.component';
import { Icon } from '../../theme/icon';

/** The poster by which a player invites friends to the platform, to a game or to a city: as a link or as a picture. */
@Component({
  selector: 'page-share-qxora',
  imports: [Icon, PageWrapComponent, QrCodeComponent, ShareSheetComponent],
  templateUrl: './share-qxora.page.html',
  styleUrl: './share-qxora.page.css',
})
export class ShareQxoraPage extends BLKComponent {
  override pageName = 'ShareQxoraPage';
  readonly params = pageParams<PosterParams | undefined>();
  private readonly invitation = new Invitation(this.params);
  private user?: UserInfoRecord;
  /** Somebody without an account, who has no code either. */
  isVisitor = false;
  currentBg = 'assets/imgs/shareBg2_new.jpg';
  currentColor: 'black' | 'white' = 'black';
  phoneMaskVal = '';
  link = '';
  showShareBox = false;
  /** The sheet sends the poster itself, not a link. */
  isShareImg = false;
  shareImg = '';
  private background?: Promise<HTMLImageElement | undefined>;
  readonly slogan = ['公开透明安全', '账号道具交易', '数字资管工具', '游戏行为价值化'];

  protected override onInit() {
    this.background = this.getBackground();
    void CommonLoading.inst.showLoading('inviteLink', () => this.loadUser());
  }
  goBack() {
    void pageHelp.pop();
  }

  /** Without a player there is nobody whose friend one could become. */
  private async loadUser(): Promise<boolean> {
    const user = await pageHelp.userInfoOrToLoginPage();
    this.isVisitor = !user;
    if (!user) return false;
    this.link = await this.invitation.link(user);
    this.phoneMaskVal = hidePhone(user.phone);
    this.user = user;
    return true;
  }
  /** The picture once it is there; without one the player has been told. */
  private async getBackground() {
    try {
      const { address, isDark } = await this.invitation.background();
      const picture = await loadPixels(address);
      this.currentBg = address;
      this.currentColor = isDark ? 'white' : 'black';
      return picture;
    } catch (error) {
      console.error('poster:', error);
      this.background = undefined; // the next tap tries again
      if (this.host.isConnected) pageHelp.alertMsg('背景加载失败！'); // the player may have left long ago
      return undefined;
    }
  }

  async oneKeyShareClick() {
    if (!(await this.isReady())) return;
    this.isShareImg = false;
    this.showShareBox = true;
  }
  /** Makes the poster's picture, once a visit. */
  async capture() {
    if (!(await this.isReady())) return;
    this.shareImg ||= (await CommonLoading.inst.showLoading('shareQxoraLoading', () => this.draw())) ?? '';
    if (!this.shareImg) return;
    this.isShareImg = true;
    this.showShareBox = true;
  }
  /** What failed to load is tried again by the next tap. */
  private async isReady(): Promise<boolean> {
    return !!this.user || !!(await CommonLoading.inst.showLoading('inviteLink', () => this.loadUser()));
  }
  private async draw(): Promise<string> {
    const background = await (this.background ??= this.getBackground());
    if (!background) return '';
    try {
      return await drawPoster({ background, link: this.link, slogan: this.slogan, color: this.currentColor });
    } catch (error) {
      console.error('poster:', error);
      pageHelp.alertMsg(failureText(error, '海报生成失败，请使用一键分享'));
      return '';
    }
  }

  async selectShare(way: ShareWay) {
    if (!this.user) return;
    const picture = this.isShareImg ? this.shareImg : undefined;
    await shareTo(way, { ...this.invitation.words(this.user), link: this.link, picture });
  }
}
