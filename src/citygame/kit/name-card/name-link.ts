import { Component, Input, booleanAttribute, output } from '@angular/core';
import { Failure } from '../../../core/rpc/failure';
import { CommonLoading } from '../../../framework/common-loading';
import { pageHelp } from '../../../framework/page-help';
import { type ResourceRow, RoviVora, cityGameMethod } from '../../data';
import { CgPlayerCard } from './player-card';
import { CgResourceCard } from './resource-card';

const RESOURCE = -1;
const SYSTEM_ID = 1;

/**
 * The way from a name to what it names: a player's card, a company's page or a resource's card. The content between its
 * tags is the name to tap; pages also hold it without content, set its inputs and open it themselves.
 */
@Component({
  selector: 'name-link',
  imports: [CgPlayerCard, CgResourceCard],
  template: `
    @if (!needwrap) {
      <span (click)="nameClick()"><ng-content /></span>
    }
    @if (showWrap) {
      <cg-player-card [userId]="typeId" (closed)="closeWrap()" />
    }
    @if (curInfo) {
      <cg-resource-card
        [info]="curInfo"
        [withPrice]="withPrice"
        [buyBtn]="buyBtn"
        (closed)="closeRes()"
        (buy)="buyHandle()"
      />
    }
  `,
})
export class CgNameLink {
  readonly pageName = 'CgNameLink';
  /** Whose id `typeId` is: -1 a resource's, or a StoreHouseType. */
  @Input() type: number = RoviVora.StoreHouseType.Person;
  @Input() typeId = 0;
  /** The viewer's own company, for the company's page. */
  @Input() fromId?: number;
  @Input({ transform: booleanAttribute }) buyBtn = false;
  @Input({ transform: booleanAttribute }) withPrice = false;
  /** Nothing shows but the resource card that `openResDesc` opens. */
  @Input({ transform: booleanAttribute }) needwrap = false;
  /** The card is gone, or never came. */
  readonly closeres = output<void>();
  readonly buy = output<void>();

  /** The player card is open. */
  showWrap = false;
  /** What the open resource card shows. */
  curInfo?: ResourceRow;
  private skip = false;

  nameClick() {
    if (this.skip) return;
    if (this.typeId === SYSTEM_ID) this.closeWrap();
    else if (this.type === RESOURCE) this.opResDes();
    else if (this.type === RoviVora.StoreHouseType.Company) {
      const { typeId: playerCompanyId, fromId } = this;
      void pageHelp.push('CityGameFactoryVisitorPage', { playerCompanyId, fromId });
    } else this.showWrap = true;
  }
  closeWrap() {
    this.showWrap = false;
    this.closeres.emit();
  }

  /** Opens the card of the resource `typeId`. */
  opResDes() {
    void this.openResource();
  }
  /** From then on the component only shows resources. */
  openResDesc(resId: number, canBuy?: unknown) {
    this.skip = true;
    this.buyBtn = !!canBuy;
    this.type = RESOURCE;
    this.typeId = resId;
    void this.openResource();
  }
  closeRes() {
    this.curInfo = undefined;
    this.closeres.emit();
  }
  buyHandle() {
    this.curInfo = undefined;
    this.buy.emit();
  }

  private async openResource() {
    const id = this.typeId;
    const load = this.withPrice ? cityGameMethod.resourceWithPrice : cityGameMethod.matchResUsual;
    const info = await CommonLoading.inst.showLoading('CgNameLinkLoading', async () => {
      const [row] = await load([{ id, num: 0 }]);
      if (!row) throw new Failure('没有找到这个资源的资料');
      return row;
    });
    if (id !== this.typeId) return; // another one was asked for meanwhile
    this.curInfo = info;
    if (!info) this.closeres.emit();
  }
}
