/*
 * Fills in a red packet, has the player confirm it and pays it. Choosing a token sets the form to
 * that token's minimum and loads its balance. `redPacketConfirm` checks and limits the input,
 * freezes it into a request and asks; only the confirming button reaches `sendRedPacket`, which
 * pays through `paying` and hands the packet to the parent by `sent`. The payment's follow-up
 * emits `packetsChanged`, on which this form reads its balances again.
 */
import { Component, input, output } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { api } from '../../core/api';
import type { RedPacketTokenRule } from '../../core/api/system-x';
import type { HongbaoRecord } from '../../core/api/wallet';
import { TokenData } from '../../core/data/token-data';
import { TokenType } from '../../core/enums/token-type';
import { decimal } from '../../core/util/decimals';
import { numberToComputeString, textOf } from '../../core/util/numbers';
import { BLKComponent } from '../../framework/blk-component';
import { Veil } from '../../framework/box/veil.directive';
import { Deed } from '../../framework/deed';
import { draftFor } from '../../framework/draft';
import { pageHelp } from '../../framework/page-help';
import { Icon } from '../../theme/icon';
import { canShare } from '../sharing/share';
import { packetsChanged } from './changed';
import { clampPacket, packetAmount, packetFault } from './packet-rules';

const GREETING = '[红包] 恭喜发财，大吉大利！';

/** A red packet that is being filled: how much of which token, in how many parts, with a few words. */
@Component({
  selector: 'packet-form',
  imports: [FormsModule, Icon, Veil],
  templateUrl: './packet-form.component.html',
  styleUrl: './packet-form.component.css',
})
export class PacketFormComponent extends BLKComponent {
  /** The tokens that packets can hold; the first one is chosen. */
  readonly rules = input.required<readonly RedPacketTokenRule[]>();
  readonly sent = output<HongbaoRecord>();
  /**
   * Unset until `onInit` takes the first of `rules`, so that list must not be empty and nothing
   * may read `unit` earlier.
   */
  rule!: RedPacketTokenRule;
  /** The player's words, as long as they aren't sent. */
  readonly draft = draftFor('red packet', () => ({ message: GREETING }));
  form = { value: '', size: '', message: this.draft.message };
  /** What a packet says that the player leaves without words. */
  readonly greeting = GREETING;
  showTokenList = false;
  /** Of the chosen token, and the contribution points that QXT packets take; nothing while unknown. */
  userBalance?: number;
  balanceFailed = false;
  private qxtaBalance?: number;
  readonly paying = new Deed({ name: 'createHongbao', inForm: true, payment: 'redPacket', what: '发放红包' });
  /** From the tap on until the player has decided and the answer is there. */
  private isAsking = false;

  protected override onInit() {
    this.selectToke(this.rules()[0]);
    void this.getQXTA();
    this.listenTo(packetsChanged, () => this.readBalances());
  }
  get unit() {
    return TokenType[this.rule.tokenType];
  }
  get total() {
    return textOf(packetAmount(this.form.value));
  }

  selectToke(rule: RedPacketTokenRule) {
    this.rule = rule;
    this.showTokenList = false;
    this.form.value = textOf(rule.minValue);
    this.form.size = textOf(rule.minSize);
    void this.initUserBalance();
  }
  async initUserBalance() {
    const { rule } = this;
    this.userBalance = undefined;
    this.balanceFailed = false;
    const balance = await balanceOf(rule.tokenType);
    if (rule !== this.rule) return; // that of a token chosen before
    this.userBalance = balance;
    this.balanceFailed = balance === undefined;
  }
  async getQXTA() {
    this.qxtaBalance = await balanceOf(TokenType.QXTA);
  }
  money(value: number) {
    return numberToComputeString(decimal(value).decimalPlaces(6).toNumber());
  }

  judegRedPacketNum() {
    const { value, size } = clampPacket(this.form, this.rule);
    Object.assign(this.form, { value: textOf(value), size: textOf(size) });
  }
  /** What the player confirms is what is sent. Nothing is paid where nothing can be passed on. */
  async redPacketConfirm() {
    const { rule } = this;
    if (this.isAsking || this.paying.running) return;
    // Checked before the limits are applied, because `clampPacket` turns an empty amount into the
    // minimum and would hide the missing entry.
    const fault = packetFault(this.form);
    if (fault)
      return pageHelp.alert({ title: '发放失败', subTitle: fault, enableBackdropDismiss: false, buttons: ['确定'] });
    // Set before the first `await`, or a second tap could get past the check above while sharing
    // is tested.
    this.isAsking = true;
    // Writes the limited values back into the fields, so the player sees what will be sent; with
    // two decimals allowed 1.236 shows as 1.24.
    this.judegRedPacketNum();
    const { tokenType } = rule;
    const message = this.form.message.trim() || GREETING;
    // A frozen copy: later edits to the form change nothing in what the alert shows and sends.
    const request = Object.freeze({ ...clampPacket(this.form, rule), tokenType, message });
    if (!(await canShare('wechat'))) return void (this.isAsking = false);
    pageHelp.alert({
      title: '确认发放红包',
      subTitle: `红包总金额:${textOf(request.value)} ${TokenType[tokenType]}`,
      message: tokenType === TokenType.QXT ? this.pointsFor(request.value) : '',
      enableBackdropDismiss: false,
      buttons: [
        { text: '取消', handler: () => void (this.isAsking = false) },
        { text: '确认', handler: () => void this.sendRedPacket(request) },
      ],
    });
  }
  private pointsFor(value: number) {
    // With 50 to send and 20 points the text reads `贡献分不足，贡献分：20.00`; unknown points give no text
    // rather than a wrong warning.
    if (this.qxtaBalance === undefined) return '';
    return `${value > this.qxtaBalance ? '贡献分不足，' : ''}贡献分：${decimal(this.qxtaBalance).toFixed(2)}`;
  }
  private async sendRedPacket(request: Parameters<typeof api.wallet.createHongbao>[0]) {
    const changed = async () => {
      // Awaited first, so that whoever hears the event doesn't read balances still held as
      // current.
      await TokenData.inst.setAllUserTokenModified();
      packetsChanged.emit();
    };
    const hint = `发放红包：${textOf(request.value)} ${TokenType[request.tokenType]}`;
    const done = await this.paying.run(() => api.wallet.createHongbao(request, { hint }), changed);
    this.isAsking = false;
    if (done) this.draft.message = GREETING;
    const packet = done?.result?.hongbao;
    // An empty amount makes `packetFault` stop the next tap until the player fills it in anew.
    if (this.paying.unsure || (done && !packet)) this.form.value = ''; // the button would pay another one
    // Paid, but there is no packet to hand on or the form has left the document, so `sent` is not
    // emitted and the player is told where to find it instead.
    if (done && !(packet && this.host.isConnected)) return pageHelp.toast('红包已发放，可在“发放记录”中分享');
    if (packet) this.sent.emit(packet);
    if (!this.paying.fault) return;
    pageHelp.alert({ ...this.paying.faultUnder('发放红包失败'), enableBackdropDismiss: false, buttons: ['确定'] });
  }
  async reloadBalances() {
    // The held figures are marked as outdated first, otherwise the new reading could return them
    // again.
    await TokenData.inst.setAllUserTokenModified();
    this.readBalances();
  }
  private readBalances() {
    void this.initUserBalance();
    void this.getQXTA();
  }
}

/**
 * Undefined stands for a failed or absent answer, so a balance of 0 stays distinct from an unknown
 * one.
 */
async function balanceOf(type: TokenType): Promise<number | undefined> {
  try {
    return (await TokenData.inst.getUserTokenInfoData(type))?.balance;
  } catch (error) {
    console.error(error);
    return undefined;
  }
}
