/*
 * Lets a bank's owner type a new value for one of three rates and sends it to the server. The
 * caller opens the box with a rate's name and its current percentage; the name picks the texts
 * shown, the field sent and the server call used. Confirming checks the typed percentage, turns it
 * into a fraction and runs the request as a deed, during which the box can't be closed through
 * clearBox. The outcome appears in a second popup beside the first, so it can still be read after
 * the box has closed.
 */
import { Component, input, output, viewChild } from '@angular/core';
import { api } from '../../../core/api';
import { safeDiv } from '../../../core/util/decimals';
import { Deed } from '../../../framework/deed';
import { NumberInput } from '../../../framework/widgets/number-input.directive';
import { CgPopup, CgPopupS } from '../../kit';
import { opMsg, rateFault } from '../amounts';

/**
 * The words in which the box asks for one rate; the unit stands behind the input field.
 */
interface RateKind {
  title: string;
  question: string;
  hint: string;
  unit: string;
}
/**
 * What both transfer fees have in common; each adds its own title.
 */
const fee = { question: '修改利率：', hint: '请输入新的利率', unit: '%' };
/** What a bank's owner sets, by its name in the bank's record: the interest of the next days, and both fees. */
const kinds = {
  rate: { title: '利率设置', question: '下期利率：', hint: '请设置利率', unit: '%（日利率）' },
  transferFeeRate: { ...fee, title: '同行利率' },
  crossBankTransferFeeRate: { ...fee, title: '跨行利率' },
} satisfies Record<string, RateKind>;
/**
 * These names do double duty: the desk page reads the bank's figures by them, and depositSend uses
 * them as field names in the request. Renaming one here alone would break both.
 */
export type BankRate = keyof typeof kinds;

@Component({
  selector: 'rate-box',
  imports: [CgPopup, CgPopupS, NumberInput],
  template: `
    <cg-popup [title]="kind.title" (closeModal)="clearBox()">
      <div class="stack">
        <div class="ask">
          <h3>{{ kind.question }}</h3>
          <span class="note num">当前利率：{{ current }}%</span>
          <label class="field">
            <input
              [(number)]="value"
              [attr.aria-label]="kind.question"
              [placeholder]="kind.hint"
              [disabled]="sending.running"
            />{{ kind.unit }}
          </label>
        </div>
        <div class="actions">
          <button type="button" class="btn yes" [attr.aria-busy]="sending.running" (click)="depositSend()">确定</button>
          <button type="button" class="btn" [disabled]="sending.running" (click)="clearBox()">取消</button>
        </div>
      </div>
    </cg-popup>
    <cg-popup-s />
  `,
  styles: ':host { --popup-height: auto; }',
})
export class RateBox {
  readonly bankId = input.required<number>();
  /** A rate has changed, or nobody knows whether it has. */
  readonly changed = output();

  rate: BankRate = 'rate';
  /** In percent: the one that holds now, and the one typed. */
  current = '';
  value: number | null = null;
  /**
   * While this runs, the input and the cancel button are disabled.
   */
  readonly sending = new Deed({ inForm: true, what: '设置利率' });
  private readonly box = viewChild.required(CgPopup);
  private readonly notices = viewChild.required(CgPopupS);

  /**
   * Derived from rate, so setting that in open changes all the texts at once.
   */
  get kind(): RateKind {
    return kinds[this.rate];
  }
  open(rate: BankRate, current: string) {
    this.rate = rate;
    this.current = current;
    // An earlier entry must not carry over to another rate. Confirming the empty field is refused,
    // since rateFault rejects null.
    this.value = null;
    this.box().open();
  }
  /** Who has confirmed sees what comes of it. */
  clearBox() {
    if (!this.sending.running) this.box().close();
  }

  async depositSend() {
    // Zero is a valid rate, and so is 1.25; nothing, a negative number or 0.125 is refused here,
    // before any request.
    const fault = rateFault(this.value);
    if (fault) return opMsg(this.notices(), fault);
    // The field holds percent while the server is sent a fraction: 5 becomes 0.05.
    const value = safeDiv(this.value, 100);
    const change = { playerCompanyId: this.bankId(), [this.rate]: value };
    const { updateBankRate, updateBankTransferFee } = api.cityGameCompany;
    // Interest and fees go to different calls. TypeScript knows the computed key in change merely
    // as some string, so rate is spelled out again for updateBankRate, with the same value.
    const done = await this.sending.run(
      () => (this.rate === 'rate' ? updateBankRate({ ...change, rate: value }) : updateBankTransferFee(change)),
      () => this.changed.emit(),
    );
    // After a failure the box stays open with the typed value, ready for another try.
    if (done && this.sending.isHere) this.box().close();
    // opMsg opens nothing for an empty text.
    opMsg(this.notices(), done ? '设置成功' : this.sending.fault);
  }
}
