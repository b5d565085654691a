/*
 * Shows the player's addresses and lets him make one the default, delete one, or go on to the page
 * that adds or changes one. Setting the default and deleting both go through `change`, which runs
 * them in one shared deed, loads the list anew and only then tells how it went. The list is also
 * read on entering and when `addressesChanged` fires while this page is the active one.
 */
import { Component } from '@angular/core';
import { api } from '../../core/api';
import type { GoodsAddress } from '../../core/api/goods-records';
import { UserData } from '../../core/data/user-data';
import type { GoodsType } from '../../core/enums/market';
import type { RpcResult } from '../../core/rpc/call';
import { answerOf } from '../../core/rpc/answer-of';
import { BLKComponent } from '../../framework/blk-component';
import { CommonAlert } from '../../framework/common-alert';
import { Deed } from '../../framework/deed';
import { pageHelp } from '../../framework/page-help';
import { pageParams } from '../../framework/pages';
import { Reading } from '../../framework/reading';
import { BlkHeaderComponent } from '../../framework/widgets/blk-header.component';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';
import { StateComponent } from '../../framework/widgets/state.component';
import { Icon } from '../../theme/icon';
import { addressText, isDefault } from './address-text';
import { addressesChanged } from './changed';

/** Where the player wants his goods; one of the addresses is the default. */
@Component({
  selector: 'goods-address-list',
  imports: [BlkHeaderComponent, Icon, PageWrapComponent, StateComponent],
  templateUrl: './goods-address-list.page.html',
  styleUrl: './goods-address-list.page.css',
})
export class GoodsAddressList extends BLKComponent {
  override pageName = 'GoodsAddressList';
  /** What the address is for: a new one begins with that kind. */
  readonly params = pageParams<{ type?: GoodsType } | undefined>();
  /**
   * Undefined until a reading has succeeded; an empty array means that the player has no address.
   */
  addressList?: GoodsAddress[];
  readonly reading = new Reading('获取收货地址失败！');
  /** One change at a time. */
  readonly changing = new Deed({ name: 'goodsAddress', inForm: true });
  protected readonly addressText = addressText;
  protected readonly isDefault = isDefault;

  protected override onInit() {
    // A page in the background can skip the event, since `willEnter` reads the list when the
    // player returns.
    this.listenTo(addressesChanged, () => this.nav?.activePage === this && this.getAddressList());
  }
  willEnter() {
    void this.getAddressList();
  }
  async getUserId() {
    // Without a user the id is 0, and the calls go out with that.
    return (await UserData.inst.userInfo.getData())?.id ?? 0;
  }
  getAddressList() {
    // The user id is awaited inside the reading, so an error in getting it ends up there too.
    return this.reading.run(
      async () => answerOf(api.market.getGoodsAddressByUid({ uId: await this.getUserId() })),
      ({ list = [] }) => (this.addressList = list),
    );
  }

  setDefaultAddress(address: GoodsAddress) {
    // A tap on the address that is the default already sends nothing.
    if (this.isDefault(address)) return;
    const { id } = address;
    void this.change('设置地址', address, uId => api.market.setDefaultGoodsAddres({ id, uId }));
  }
  abortAddressBtn(address: GoodsAddress) {
    CommonAlert.inst.createAlert({
      title: '温馨提示',
      message: '确认删除该条收货地址吗？',
      enableBackdropDismiss: false,
      button1: { text: '取消' },
      button2: { text: '确认', handler: () => void this.abortAddress(address) },
    });
  }
  async abortAddress(address: GoodsAddress) {
    const { id, addressType } = address;
    await this.change('删除地址', address, uId => api.market.abortGoodsAddres({ id, addressType, uId }));
  }
  /**
   * `what` begins the message either way: `设置地址` becomes `设置地址成功！` or `设置地址失败！`, the latter being
   * handed to `faultOf`.
   */
  private async change(what: string, address: GoodsAddress, send: (uId: number) => Promise<RpcResult<unknown>>) {
    const { changing } = this;
    const done = await changing.run(
      async () => send(await this.getUserId()),
      () => undefined, // loaded anew below
      address,
    );
    if (changing.silent) return;
    // Read after a failure as well, because a change whose answer got lost may have been made. It
    // comes before the message, so the player can compare the two.
    await this.getAddressList();
    if (done) pageHelp.toast(`${what}成功！`);
    else pageHelp.alertMsg(changing.faultOf(`${what}失败！`));
  }

  addNewAddress(info?: GoodsAddress) {
    void pageHelp.push('GoodsAddressEdit', { info, type: this.params?.type });
  }
}
