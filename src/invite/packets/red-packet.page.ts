/*
 * Loads the token limits for a signed-in player and holds what the page shows: the rules for the
 * form and the packet just paid. `initAll` runs at the start and fills `redPackTokenList` through
 * `reading`; `hongbaoData` stays set until the player confirms closing. Entering the page also has
 * the form fetch through `getQXTA`, if there is a form by then.
 */
import { Component, viewChild } from '@angular/core';
import type { RedPacketTokenRule } from '../../core/api/system-x';
import type { HongbaoRecord } from '../../core/api/wallet';
import { CommonData } from '../../core/data/common-data';
import { Failure } from '../../core/rpc/failure';
import { BLKComponent } from '../../framework/blk-component';
import { pageHelp } from '../../framework/page-help';
import { Reading } from '../../framework/reading';
import { BlkHeaderComponent } from '../../framework/widgets/blk-header.component';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';
import { StateComponent } from '../../framework/widgets/state.component';
import { PacketFormComponent } from './packet-form.component';
import { PacketMomentComponent } from './packet-moment.component';
import { SentPacketsComponent } from './sent-packets.component';
import { sharePacket } from './share-packet';

/** Puts tokens into a red packet of several parts, whose link friends open, and lists the packets sent. */
@Component({
  selector: 'page-red-packet',
  imports: [
    BlkHeaderComponent,
    PacketFormComponent,
    PacketMomentComponent,
    PageWrapComponent,
    SentPacketsComponent,
    StateComponent,
  ],
  templateUrl: './red-packet.page.html',
})
export class RedPacketPage extends BLKComponent {
  override pageName = 'RedPacketPage';
  /** The tokens with their limits; there is no form before they are known. */
  redPackTokenList?: readonly RedPacketTokenRule[];
  readonly reading = new Reading();
  /** The packet that has just been paid. */
  hongbaoData?: HongbaoRecord;
  readonly sharePacket = sharePacket;
  /**
   * Undefined as long as the template shows no form, which is why `willEnter` calls it with `?.`.
   */
  readonly form = viewChild(PacketFormComponent);

  protected override onInit() {
    void this.initAll();
  }
  willEnter() {
    void this.form()?.getQXTA();
  }
  initAll() {
    return this.reading.run(
      async () => {
        // The login comes first: without a player the configuration isn't asked for, and the
        // reading fails with this text.
        if (!(await pageHelp.userInfoOrToLoginPage())) throw Failure.forPlayers('请登录您的账号！');
        return CommonData.inst.commonConfig.getData();
      },
      config => {
        const tokens = config?.hongbao?.tokens;
        // An empty list counts like a missing one, so the field is never set to a list without
        // tokens.
        if (!tokens?.length) throw new Failure('现在还不能发红包');
        this.redPackTokenList = tokens;
      },
    );
  }
  closeSuccess() {
    // Closing drops the packet from the page, so it is asked first; cancelling leaves
    // `hongbaoData` as it is.
    pageHelp.alert({
      title: '温馨提示',
      subTitle: '是否确认关闭红包分享',
      enableBackdropDismiss: false,
      buttons: ['取消', { text: '确定', handler: () => void (this.hongbaoData = undefined) }],
    });
  }
  goToHelp() {
    void pageHelp.push('RedPacketrulePage');
  }
}
