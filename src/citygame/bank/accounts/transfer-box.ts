import { Component, output, viewChild } from '@angular/core';
import { api } from '../../../core/api';
import { DeviceData } from '../../../core/data/device-data';
import { Failure } from '../../../core/rpc/failure';
import { Deed } from '../../../framework/deed';
import { pageHelp } from '../../../framework/page-help';
import { atSeenPrice } from '../../../framework/seen-price';
import { NumberInput } from '../../../framework/widgets/number-input.directive';
import { SpecialResType } from '../../data';
import { CgMoneyMark, CgPopup, CgPopupS } from '../../kit';
import { amountFault, opMsg } from '../amounts';
import { Payee, holderOf } from './payee';
import { type BankCardRow, bankCardRow, transferFee } from './rows';

/** Sends money from a card to any other one, which is found by its number. */
@Component({
  selector: 'transfer-box',
  imports: [CgMoneyMark, CgPopup, CgPopupS, NumberInput],
  templateUrl: './transfer-box.html',
  styles: ':host { --popup-height: auto; }',
})
export class TransferBox {
  /** Money has moved, or nobody knows whether it has. */
  readonly changed = output();

  popupData?: BankCardRow;
  creditId = '';
  transferNum: number | null = null;
  payee = new Payee();
  readonly sending = new Deed({ inForm: true, payment: 'bankTransfer', what: '转账', pageTells: true });
  protected readonly diamond = SpecialResType.diamond;
  private readonly box = viewChild.required(CgPopup);
  private readonly notices = viewChild.required(CgPopupS);

  get isOpen() {
    return this.box().show;
  }
  open(card: BankCardRow) {
    this.popupData = card;
    this.creditId = '';
    this.transferNum = null;
    this.payee = new Payee();
    this.box().open();
  }
  /** What is on the card by now. */
  renew(cards: readonly BankCardRow[]) {
    this.popupData = cards.find(({ id }) => id === this.popupData?.id) ?? this.popupData;
  }
  /** Who has confirmed sees what comes of it. */
  clearBox() {
    if (!this.sending.running) this.box().close();
  }
  /**
   * A limit of the field's own would cut a number that is pasted with the blanks between its groups. Like one, this drops what
   * has just come and is too much, not the end of the number.
   */
  typeCredit(field: HTMLInputElement) {
    const { value, selectionEnd } = field;
    const typedTo = selectionEnd ?? value.length;
    const fitsTo = typedTo - Math.max(value.length - 16, 0);
    this.creditId = value.slice(0, fitsTo) + value.slice(typedTo);
    if (value !== this.creditId) {
      field.value = this.creditId;
      field.setSelectionRange(fitsTo, fitsTo);
    }
    this.testCredit();
  }
  testCredit() {
    void this.payee.look(this.creditId);
  }

  get bankInfo() {
    const { holder } = this.payee;
    if (!holder) return '';
    return holder.playerCompanyId === this.popupData?.id ? '当前为同行转账' : '当前为跨行转账';
  }
  get transferFee() {
    const { holder } = this.payee;
    return holder && this.popupData ? transferFee(this.popupData, holder, this.transferNum) : '--';
  }

  async depositSend() {
    const { payee, popupData, transferNum: amount } = this;
    const { holder } = payee;
    if (!popupData) return;
    const fault =
      amountFault(amount) ||
      (payee.looking && '正在查询对方账户，请稍候') ||
      (!holder && (payee.fault || '输入的银行卡号错误')) ||
      (holder?.bankCardIdStr === popupData.cardId && '不能向自己账户进行转账');
    if (fault) return opMsg(this.notices(), fault);
    const user = await pageHelp.userInfoOrToLoginPage();
    if (!user) return;
    const order = {
      fromPlayerCompanyId: popupData.id,
      fromUserId: user.id,
      toPlayerCompanyId: holder!.playerCompanyId,
      toUserId: holder!.userId,
      amount: amount!,
    };
    const price = (card: BankCardRow) => `${transferFee(card, holder!, amount)}钻石（手续费）`;
    const now = async () => {
      const card = await cardNow(popupData);
      this.renew([card]);
      return price(card);
    };
    const done = await this.sending.run(
      () => atSeenPrice(price(popupData), now, () => api.cityGameCompany.bankTransferAccount(order)),
      () => {
        this.transferNum = null; // the button would send it once more
        this.changed.emit();
      },
    );
    if (done && this.sending.isHere) this.box().close();
    opMsg(this.notices(), done ? '转账成功' : this.sending.faultOf('转账失败：'));
  }
}

/** Its bank changes its fees whenever it likes. */
async function cardNow({ cardId }: BankCardRow) {
  const card = await holderOf(cardId);
  if (!card) throw new Failure('没有找到您的银行卡');
  return bankCardRow(card, DeviceData.inst.timeOfServerS());
}
