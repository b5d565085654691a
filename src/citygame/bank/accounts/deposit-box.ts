import { Component, input, output, viewChild } from '@angular/core';
import { api } from '../../../core/api';
import { Deed } from '../../../framework/deed';
import { NumberInput } from '../../../framework/widgets/number-input.directive';
import { SpecialResType, cityGameMethod } from '../../data';
import { CgMoneyMark, CgPopup, CgPopupS } from '../../kit';
import { amountFault, opMsg } from '../amounts';
import type { BankCardRow, BankRow } from './rows';

/** Brings the player's own 钻石 to a bank, and back. */
@Component({
  selector: 'deposit-box',
  imports: [CgMoneyMark, CgPopup, CgPopupS, NumberInput],
  templateUrl: './deposit-box.html',
  styles: ':host { --popup-height: auto; }',
})
export class DepositBox {
  /** The player's own 钻石, as far as they are known. */
  readonly mine = input<number>();
  /** Money has moved, or nobody knows whether it has. */
  readonly changed = output();

  popupData?: BankRow | BankCardRow;
  drawing = false;
  depositNum: number | null = null;
  readonly sending = new Deed({ inForm: true, payment: 'bankDeposit', what: '存取款', pageTells: true });
  protected readonly diamond = SpecialResType.diamond;
  private readonly box = viewChild.required(CgPopup);
  private readonly notices = viewChild.required(CgPopupS);

  get depositTitle() {
    return this.drawing ? '取款' : '存款';
  }
  /** What is on the card already; a bank of the list has none. */
  get restNum() {
    return this.popupData && 'restNum' in this.popupData ? this.popupData.restNum : 0;
  }
  get isOpen() {
    return this.box().show;
  }

  open(row: BankRow | BankCardRow, drawing = false) {
    this.popupData = row;
    this.drawing = drawing;
    this.depositNum = null;
    this.box().open();
  }
  /** What is on the card by now. */
  renew(cards: readonly BankCardRow[]) {
    const { popupData } = this;
    if (popupData && 'restNum' in popupData) this.popupData = cards.find(({ id }) => id === popupData.id) ?? popupData;
  }
  /** Who has confirmed sees what comes of it. */
  clearBox() {
    if (!this.sending.running) this.box().close();
  }

  async depositSend() {
    const { depositNum: amount, drawing, popupData, restNum } = this;
    const most = drawing ? restNum : this.mine();
    if (!popupData) return;
    if (most === undefined) {
      this.changed.emit(); // asks for it again
      return opMsg(this.notices(), '还没有收到个人资金，请稍后再试');
    }
    const short = drawing ? '存款不足' : '个人资金不足';
    if (amount! > most) {
      cityGameMethod.updateResState(); // more may have come since
      this.changed.emit();
    }
    const fault = amountFault(amount) || (amount! > most ? short : '');
    if (fault) return opMsg(this.notices(), fault);
    const order = { playerCompanyId: popupData.id, amount: amount! };
    const { saveMoneyToBank, takeOutMoneyFromBank } = api.cityGameCompany;
    const done = await this.sending.run(
      () => (drawing ? takeOutMoneyFromBank(order) : saveMoneyToBank(order)),
      () => {
        this.depositNum = null; // the button would do it once more
        cityGameMethod.updateResState();
      },
    );
    if (this.sending.running) return; // another tap's
    // A refusal may have come of figures that were no longer so.
    if (!done) cityGameMethod.updateResState();
    else if (this.sending.isHere) this.box().close();
    this.changed.emit();
    opMsg(this.notices(), done ? '操作成功！' : this.sending.fault);
  }
}
