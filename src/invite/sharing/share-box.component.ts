/*
 * Shows the share sheet while `showBox` is true and turns the chosen way into a share. The link is
 * built first, for a signed-in player only, and then goes to `shareTo` with the texts of the same
 * record.
 */
import { Component, input, model, output } from '@angular/core';
import { UserData } from '../../core/data/user-data';
import { CommonLoading } from '../../framework/common-loading';
import { pageHelp } from '../../framework/page-help';
import { type ShareWay, shareTo } from './share';
import { type ShareIntoData, shareIntoLink } from './share-link';
import { ShareSheetComponent } from './share-sheet.component';

/**
 * Lets the player send a link that opens this page again. It closes by itself:
 *
 *     <button aria-label="分享" (click)="sharing = true">…</button>
 *     <share-box [data]="share" [(showBox)]="sharing" />
 */
@Component({
  selector: 'share-box',
  imports: [ShareSheetComponent],
  template: `
    @if (showBox()) {
      <share-sheet [showCancel]="showCancel()" (chosen)="selectShare($event)" (shut)="close()" />
    }
  `,
})
export class ShareBoxComponent {
  readonly data = input<ShareIntoData>({ name: '', payload: null, title: '', message: '' });
  readonly showBox = model(false);
  readonly showCancel = input(false);
  readonly cancel = output<void>();

  /**
   * Setting the model also writes to the parent's two-way binding, so the parent's flag is false
   * as well.
   */
  protected close() {
    this.showBox.set(false);
    this.cancel.emit();
  }
  async selectShare(way: ShareWay) {
    const record = this.data();
    // The overlay covers only the making of the link. `shareTo` stays outside because the other
    // app may never answer. Without a sign-in the result is undefined and nothing is shared.
    const link = await CommonLoading.inst.showLoading('shareLink', async () => {
      if (await UserData.inst.getIsLogin()) return shareIntoLink(record);
      pageHelp.alert({ subTitle: '请登录您的账号！', enableBackdropDismiss: false, buttons: ['确定'] });
      return undefined;
    });
    const { title, message: description, img: thumb } = record;
    if (link) await shareTo(way, { title, description, link, thumb });
  }
}
