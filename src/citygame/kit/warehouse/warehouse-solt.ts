import { Component, input, output } from '@angular/core';
import { pictureData } from '../../../core/media/picture-data';
import { Icon } from '../../../theme/icon';
import { gradeName } from './grade-name';
import { plateText } from './plate-text';

/** What the slot reads of the records that it is given; everything else passes through. */
export interface SlotInfo {
  /** SrcQualityType: the frame. */
  grade?: number;
  icon?: string;
  remainNum?: number | string;
  resId?: number;
  canPvpSell?: boolean;
  canEquip?: boolean;
  isWear?: boolean;
}

/** One resource as a square tile, or an empty cell. */
@Component({
  selector: 'cg-warehouse-solt',
  imports: [Icon],
  templateUrl: './warehouse-solt.html',
  styleUrl: './warehouse-solt.css',
})
export class CgWarehouseSolt<T extends SlotInfo> {
  readonly pageName = 'CgWarehouseSolt';
  readonly info = input({ resId: 0, remainNum: 0, icon: '', grade: 0 } as SlotInfo as T);
  readonly noNumber = input(false);
  /** The large tile. */
  readonly normal = input(false);
  /** Mark equipment that is worn. */
  readonly wear = input(false);
  /** Let a tap go on to what lies around the slot. */
  readonly bubble = input(false);
  /** The very record that was given. */
  readonly clickEmt = output<T>();

  clickhandle(tap: Event) {
    if (!this.bubble()) tap.stopPropagation();
    this.clickEmt.emit(this.info());
  }
  get frame() {
    const { grade = 0 } = this.info();
    return grade === -1 ? 'blank' : grade >= 0 && grade <= 4 ? `g-${grade}` : 'bare';
  }
  /** Said of the picture, as its name mostly stands beside the slot. */
  get grade() {
    return gradeName(this.info());
  }
  get picture() {
    const { grade, icon } = this.info();
    return grade !== -1 && icon ? pictureData.getPicture(`cityGame/resicon/${icon}.png`) : '';
  }
  get amount() {
    return plateText(this.info().remainNum);
  }
  /** A good that can't be sold for 钻石; money and the other low ids don't count as goods. */
  get onlyCoin() {
    const { grade, canPvpSell, resId = 0 } = this.info();
    return !canPvpSell && grade !== -1 && resId > 1000;
  }
}
