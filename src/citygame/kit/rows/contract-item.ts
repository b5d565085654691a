import { Component, input, output } from '@angular/core';
import { Progress } from '../../../framework/widgets/progress.directive';
import { type ContractRow, RoviVora } from '../../data';
import { CgWarehouseSolt } from '../warehouse/warehouse-solt';

const { ConstractState } = RoviVora;

const over = [ConstractState.NomralEnd, ConstractState.BreachConstract, ConstractState.cancel];

/** One supply contract: in the market one to sign, otherwise one of the company's own. */
@Component({
  selector: 'cg-contract-item',
  imports: [CgWarehouseSolt, Progress],
  host: { class: 'panel stack' },
  templateUrl: './contract-item.html',
  styleUrl: './contract-item.css',
})
export class CgContractItem {
  readonly pageName = 'CgContractItem';
  readonly contents = input.required<ContractRow>();
  readonly isMarket = input(false);
  readonly confirm = output<void>();
  protected readonly State = ConstractState;

  /** Sign it: the host asks first. */
  confirmBtnBuyer() {
    this.confirm.emit();
  }
  /** Cancel or break it: the host asks first. */
  confirmBtn() {
    if (!this.isOver) this.confirm.emit();
  }
  get isOver() {
    return over.includes(this.contents().state);
  }
  /** No delivery counts before a contract is signed, nor on one that never was. */
  get hasDeliveries() {
    return ![ConstractState.NoSign, ConstractState.cancel].includes(this.contents().state);
  }
}
