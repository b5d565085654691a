import { Component } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { api } from '../../core/api';
import type { RedPacketTokenRule } from '../../core/api/system-x';
import type { HongbaoRecord } from '../../core/api/wallet';
import { CommonData } from '../../core/data/common-data';
import { TokenData } from '../../core/data/token-data';
import { TokenType } from '../../core/enums/token-type';
import { Failure, failureText } from '../../core/rpc/failure';
import { decimal } from '../../core/util/decimals';
import { formatDateMS } from '../../core/util/format-date';
import { numberToComputeString } from '../../core/util/numbers';
import { answerOf } from '../../framework/answer-of';
import { BLKComponent } from '../../framework/blk-component';
import { BoxComponent } from '../../framework/box/box.component';
import { Deed } from '../../framework/deed';
import { pageHelp } from '../../framework/page-help';
import { PagedList } from '../../framework/paged-list';
import { BlkHeaderComponent } from '../../framework/widgets/blk-header.component';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';
import { PagedEndComponent } from '../../framework/widgets/paged-end.component';
import { StateComponent } from '../../framework/widgets/state.component';
import { PacketMomentComponent } from '../../invite/packets/packet-moment.component';
import { clampPacket, packetFault } from '../../invite/packets/packet-rules';
import { sharePacket } from '../../invite/packets/share-packet';
import { type ShareWay, canShare } from '../../invite/sharing/share';
import { Icon } from '../../theme/icon';

/** Puts tokens into a red packet of several parts, whose link friends open, and lists the packets sent. */
@Component({
  selector: 'page-red-packet',
  imports: [
    BlkHeaderComponent,
    BoxComponent,
    FormsModule,
    Icon,
    PacketMomentComponent,
    PagedEndComponent,
    PageWrapComponent,
    StateComponent,
  ],
  templateUrl: './red-packet.page.html',
  styleUrl: './red-packet.page.css',
})
export class RedPacketPage extends BLKComponent {
  override pageName = 'RedPacketPage';
  redPackTokenList: readonly RedPacketTokenRule[] = [];
  /** The chosen token's limits; there is no form before they are known. */
  rule?: RedPacketTokenRule;
  failure = '';
  form = { value: '', size: '', message: '[红包] 恭喜发财，大吉大利！' };
  showTokenList = false;
  /** Of the chosen token, and the contribution points that QXT packets take; nothing while unknown. */
  userBalance?: number;
  qxtaBalance?: number;
  hongbaoData?: HongbaoRecord;
  redPacketSendLogItem?: HongbaoRecord;
  readonly paying = new Deed({ name: 'createHongbao', inForm: true });
  /** From the tap on until the player has decided and the answer is there. */
  isAsking = false;
  readonly redPacketSendLogs = new PagedList<HongbaoRecord>(10, async ({ pageNum: pageNo, pageSize }) => {
    const { hongbaoIds = [] } = await answerOf(api.wallet.getMyHongbaoIds({ pageNo, pageSize }));
    if (!hongbaoIds.length) return [];
    const ids = hongbaoIds.map(({ id }) => id);
    const { hongbaos = [] } = await answerOf(api.wallet.getHongbaoListByIds({ hongbaoIds: ids }));
    const rows = hongbaoIds.flatMap(({ id, code }) => {
      const packet = hongbaos.find(record => record?.id === id);
      return packet ? [{ ...packet, code }] : [];
    });
    return { rows, came: hongbaoIds.length };
  });

  protected override onInit() {
    void this.initAll();
    this.setInterval(() => void this.updateOpened(), 5000);
  }
  willEnter() {
    void this.getQXTA();
  }
  async initAll() {
    this.failure = '';
    try {
      const config = await CommonData.inst.commonConfig.getData();
      this.redPackTokenList = config?.hongbao?.tokens ?? [];
      if (!this.redPackTokenList.length) throw new Failure('现在还不能发红包');
      this.selectToke(this.redPackTokenList[0]);
    } catch (error) {
      console.error(error);
      this.failure = failureText(error);
    }
  }
  get unit() {
    return this.rule ? TokenType[this.rule.tokenType] : '';
  }
  get total() {
    return Number(this.form.value) || 0;
  }

  selectToke(rule: RedPacketTokenRule) {
    this.rule = rule;
    this.showTokenList = false;
    this.form.value = String(rule.minValue);
    this.form.size = String(rule.minSize);
    void this.initUserBalance();
  }
  async initUserBalance() {
    const { rule } = this;
    if (!rule) return;
    this.userBalance = undefined;
    const balance = await this.balanceOf(rule.tokenType);
    if (rule === this.rule) this.userBalance = balance; // not that of a token chosen before
  }
  private async getQXTA() {
    this.qxtaBalance = await this.balanceOf(TokenType.QXTA);
  }
  private async balanceOf(type: TokenType) {
    try {
      return (await TokenData.inst.getUserTokenInfoData(type))?.balance;
    } catch (error) {
      console.error(error);
      return undefined;
    }
  }
  money(value: number) {
    return numberToComputeString(decimal(value).decimalPlaces(6).toNumber());
  }

  judegRedPacketNum() {
    if (!this.rule) return;
    const { value, size } = clampPacket(this.form, this.rule);
    Object.assign(this.form, { value: String(value), size: String(size) });
  }
  /** What the player confirms is what is sent. Nothing is paid where nothing can be passed on. */
  async redPacketConfirm() {
    const { rule } = this;
    if (!rule || this.isAsking) return;
    const fault = packetFault(this.form);
    if (fault)
      return pageHelp.alert({ title: '发放失败', subTitle: fault, enableBackdropDismiss: false, buttons: ['确定'] });
    this.isAsking = true;
    if (!(await canShare('wechat'))) return void (this.isAsking = false);
    this.judegRedPacketNum();
    const { tokenType } = rule;
    const request = Object.freeze({ ...clampPacket(this.form, rule), tokenType, message: this.form.message });
    pageHelp.alert({
      title: '确认发放红包',
      subTitle: `红包总金额:${request.value} ${TokenType[tokenType]}`,
      message: tokenType === TokenType.QXT ? this.pointsFor(request.value) : '',
      enableBackdropDismiss: false,
      buttons: [
        { text: '取消', handler: () => void (this.isAsking = false) },
        { text: '确认', handler: () => void this.sendRedPacket(request) },
      ],
    });
  }
  private pointsFor(value: number) {
    if (this.qxtaBalance === undefined) return '';
    return `${value > this.qxtaBalance ? '贡献分不足，' : ''}贡献分：${decimal(this.qxtaBalance).toFixed(2)}`;
  }
  private async sendRedPacket(request: Parameters<typeof api.wallet.createHongbao>[0]) {
    const changed = async () => {
      void this.redPacketSendLogs.restart();
      await TokenData.inst.setAllUserTokenModified();
      void this.initUserBalance();
      void this.getQXTA();
    };
    const done = await this.paying.run(() => api.wallet.createHongbao(request), changed);
    this.isAsking = false;
    if (done) this.hongbaoData = done.result?.hongbao;
    else
      pageHelp.alert({
        title: '发放红包失败',
        subTitle: this.paying.fault,
        enableBackdropDismiss: false,
        buttons: ['确定'],
      });
  }
  closeSuccess() {
    pageHelp.alert({
      title: '温馨提示',
      subTitle: '是否确认关闭红包分享',
      enableBackdropDismiss: false,
      buttons: ['取消', { text: '确定', handler: () => void (this.hongbaoData = undefined) }],
    });
  }
  share(way: ShareWay, packet: HongbaoRecord) {
    void sharePacket(way, packet);
  }

  /** Friends open them while the player looks on; what nobody took comes back with the end of a packet. */
  private async updateOpened() {
    const open = this.redPacketSendLogs.rows.filter(({ valid, remainSize }) => valid && remainSize);
    if (!open.length) return;
    const { result } = await api.wallet.getHongbaoListByIds({ hongbaoIds: open.map(({ id }) => id) });
    for (const { id, valid, remainSize } of result?.hongbaos ?? []) {
      const packet = open.find(packet => packet.id === id);
      if (packet) Object.assign(packet, { valid, remainSize });
      if (packet && !valid) void TokenData.inst.setAllUserTokenModified().then(() => this.initUserBalance());
    }
  }
  readonly timeOf = ({ createTimeMS }: HongbaoRecord) => formatDateMS(createTimeMS, 'yyyy-MM-dd hh:mm:ss');
  stateOf({ valid, remainSize, totalSize }: HongbaoRecord) {
    if (!remainSize) return 'empty';
    if (!valid) return 'late';
    return remainSize < totalSize ? 'open' : 'sealed';
  }
  listShareClick(packet: HongbaoRecord) {
    const open = () => void (this.redPacketSendLogItem = packet);
    if (packet.remainSize && packet.valid) return open();
    pageHelp.alert({
      title: '温馨提示',
      subTitle: '该红包已领完或过期, 点击确认分享',
      enableBackdropDismiss: false,
      buttons: ['取消', { text: '确定', handler: open }],
    });
  }
  goToHelp() {
    void pageHelp.push('RedPacketrulePage');
  }
}
