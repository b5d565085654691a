/*
 * Lists the player's packets page by page and keeps the unfinished ones up to date. Each page
 * takes two calls, one for ids and codes and one for the records. A timer then asks again for
 * loaded rows that are still open and writes the changes into them, while `packetsChanged` starts
 * the list over. A tap on a row sets `redPacketSendLogItem`, at once or after a question.
 */
import { Component, output } from '@angular/core';
import { api } from '../../core/api';
import type { HongbaoRecord } from '../../core/api/wallet';
import { formatDateMS } from '../../core/util/format-date';
import { textOf } from '../../core/util/numbers';
import { answerOf } from '../../core/rpc/answer-of';
import { BLKComponent } from '../../framework/blk-component';
import { BoxComponent } from '../../framework/box/box.component';
import { pageHelp } from '../../framework/page-help';
import { PagedList } from '../../framework/paged-list';
import { PagedEndComponent } from '../../framework/widgets/paged-end.component';
import { Icon } from '../../theme/icon';
import { packetsChanged } from './changed';
import { sharePacket } from './share-packet';

/** The packets that the player has sent, with how much friends have taken of each. Any of them can be sent again. */
@Component({
  selector: 'sent-packets',
  imports: [BoxComponent, Icon, PagedEndComponent],
  templateUrl: './sent-packets.component.html',
  styleUrl: './sent-packets.component.css',
})
export class SentPacketsComponent extends BLKComponent {
  /** What nobody took of a packet has come back to the player. */
  readonly returned = output();
  /** The packet that is about to be sent again. */
  redPacketSendLogItem?: HongbaoRecord;
  readonly sharePacket = sharePacket;
  protected readonly textOf = textOf;
  readonly redPacketSendLogs = new PagedList<HongbaoRecord>(10, async ({ pageNum: pageNo, pageSize }) => {
    const { hongbaoIds = [] } = await answerOf(api.wallet.getMyHongbaoIds({ pageNo, pageSize }));
    if (!hongbaoIds.length) return [];
    const ids = hongbaoIds.map(({ id }) => id);
    const { hongbaos = [] } = await answerOf(api.wallet.getHongbaoListByIds({ hongbaoIds: ids }));
    // Rows follow the order of the ids, and `code` is taken from the id list. An id without a
    // record is left out.
    const rows = hongbaoIds.flatMap(({ id, code }) => {
      const packet = hongbaos.find(record => record?.id === id);
      return packet ? [{ ...packet, code }] : [];
    });
    // `came` counts ids, not rows: 10 ids with 9 records found give 9 rows and a `came` of 10.
    return { rows, came: hongbaoIds.length };
  });

  protected override onInit() {
    this.setInterval(() => this.updateOpened(), 5000);
    this.listenTo(packetsChanged, () => this.redPacketSendLogs.restart());
  }

  /** Friends open them while the player looks on; what nobody took comes back with the end of a packet. */
  private async updateOpened() {
    // Packets that are empty or over drop out here, so later rounds no longer ask for them, and
    // none are asked for when nothing is open.
    const open = this.redPacketSendLogs.rows.filter(({ valid, remainSize }) => valid && remainSize);
    if (!open.length) return;
    const { result } = await api.wallet.getHongbaoListByIds({ hongbaoIds: open.map(({ id }) => id) });
    for (const { id, valid, remainSize } of result?.hongbaos ?? []) {
      const packet = open.find(packet => packet.id === id);
      // Changes the row in place and copies just these two fields, so its `code` stays.
      if (packet) Object.assign(packet, { valid, remainSize });
      // The answer may arrive after the component is gone, and Angular throws when a destroyed
      // output emits.
      if (packet && !valid && this.host.isConnected) this.returned.emit();
    }
  }
  readonly timeOf = ({ createTimeMS }: HongbaoRecord) => formatDateMS(createTimeMS, 'yyyy-MM-dd hh:mm:ss');
  stateOf({ valid, remainSize, totalSize }: HongbaoRecord) {
    // Emptiness is tested before validity, so a packet that is both empty and over is 'empty'. Of
    // 5 parts, 5 left is 'sealed' and 3 left is 'open', as long as it is valid.
    if (!remainSize) return 'empty';
    if (!valid) return 'late';
    return remainSize < totalSize ? 'open' : 'sealed';
  }
  listShareClick(packet: HongbaoRecord) {
    const open = () => void (this.redPacketSendLogItem = packet);
    // A packet with parts left goes straight on; an empty or expired one can still be sent, but
    // after a question.
    if (packet.remainSize && packet.valid) return open();
    pageHelp.alert({
      title: '温馨提示',
      subTitle: '该红包已领完或过期, 点击确认分享',
      enableBackdropDismiss: false,
      buttons: ['取消', { text: '确定', handler: open }],
    });
  }
}
