import { Component, input, output } from '@angular/core';
import { pictureData } from '../../../core/media/picture-data';
import { NumberInput } from '../../../framework/widgets/number-input.directive';
import { NewProductionState, type ResourceRow } from '../../data';
import { CgWarehouseSolt } from '../../kit';
import type { Power } from './power';
import { type ProductionRow, isOn } from './rows';

/** Runs that the stock allows, below which more materials are the next step. */
const FEW_RUNS = 3;

/** A production line: its switch, how far a run has come, what waits, and what it needs. */
@Component({
  selector: 'company-production-line',
  imports: [CgWarehouseSolt, NumberInput],
  host: { class: 'panel stack', '[class.ready]': 'isReady' },
  templateUrl: './production-line.html',
  styleUrl: './production-line.css',
})
export class CompanyProductionLine {
  readonly row = input.required<ProductionRow>();
  /** Each line has power of its own. */
  readonly competitive = input(false);
  readonly power = input<Power>(null);
  /** Power that no line has taken. */
  readonly rest = input(0);
  /** A call for this line is under way. */
  readonly switching = input(false);
  readonly collecting = input(false);
  readonly powerChange = output<Power>();
  readonly turn = output<void>();
  readonly collect = output<void>();
  readonly supply = output<void>();
  readonly item = output<ResourceRow>();

  get isOn() {
    return isOn(this.row());
  }
  get isRunning() {
    return this.row().state === NewProductionState.underway;
  }
  get isFull() {
    return this.row().state === NewProductionState.overload;
  }
  get lacks() {
    return this.row().state === NewProductionState.notenough;
  }
  /** Something to collect, or a run under way. */
  get isReady() {
    return this.isRunning || this.row().take;
  }
  get needsSupply() {
    return this.isOn && (this.row().inventory ?? FEW_RUNS) < FEW_RUNS;
  }
  /** What rides on the belt. */
  get load() {
    const [product] = this.row().products;
    return product && pictureData.getPicture(`cityGame/resicon/${product.icon}.png`);
  }
  get shownPower() {
    return this.isOn ? (this.row().instance?.productPower ?? null) : this.power();
  }
}
