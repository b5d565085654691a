/*
 * Collects a name, a phone and a place in a form and sends them as one address record. Whether it
 * is a new one depends on `info` in the page's parameters: with it the record's id goes along,
 * without it the new address may also become the default. The form comes from a draft that is
 * ended only after a successful save, so a failed one leaves it alone. A save checks the form,
 * sends, tells the other pages and then leaves.
 */
import { Component } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { api } from '../../core/api';
import type { GoodsAddress } from '../../core/api/goods-records';
import { regionColumns } from '../../core/data/map-files';
import { UserData } from '../../core/data/user-data';
import { GoodsType } from '../../core/enums/market';
import { BLKComponent } from '../../framework/blk-component';
import { CommonLoading } from '../../framework/common-loading';
import { Deed } from '../../framework/deed';
import { Rewrite, draftFor } from '../../framework/draft';
import { pageHelp } from '../../framework/page-help';
import { pageParams } from '../../framework/pages';
import { BlkHeaderComponent } from '../../framework/widgets/blk-header.component';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';
import { pickRegion } from '../../framework/widgets/pickers/pick';
import { Icon } from '../../theme/icon';
import { type AddressForm, addressOf, checkAddressInfo, formOf, phoneOf, regionSteps } from './address-form';
import { addressesChanged } from './changed';
import { chooseAdded } from './choose-added';

/** Adds an address, or changes one, whose kind then stays. */
@Component({
  selector: 'goods-address-edit',
  imports: [BlkHeaderComponent, FormsModule, Icon, PageWrapComponent],
  templateUrl: './goods-address-edit.page.html',
  styleUrl: '../form.css',
})
export class GoodsAddressEdit extends BLKComponent {
  override pageName = 'GoodsAddressEdit';
  readonly params = pageParams<{ info?: GoodsAddress; type?: GoodsType } | undefined>();
  /**
   * Field initialisers run from top to bottom, so `params` has to stand above this field and the
   * draft.
   */
  readonly isAdd = !this.params?.info;
  private readonly draft = draftFor(
    `address ${this.params?.info?.id ?? this.params?.type}`,
    () => new Rewrite<AddressForm>(),
  );
  readonly form = this.draft.begin(formOf(this.params?.info, this.params?.type));
  /** The codes chosen in the picker, and their names. */
  private region?: string[];
  regionNames = '';
  readonly saving = new Deed({ name: 'saveGoodsAddress', inForm: true });
  readonly kinds = [
    { value: 'real', label: '实物商品' },
    { value: 'virtual', label: '其他商品' },
  ] as const;

  protected override onInit() {
    // A failure is swallowed here because `pickCity` asks for the columns again and tells the
    // player itself.
    void regionColumns.get().catch(() => undefined); // there by the time it is asked for
  }

  async pickCity() {
    const columns = await CommonLoading.inst.showLoading('getAddressArea', () => regionColumns.get());
    if (!columns) return pageHelp.alertMsg('加载数据失败');
    const chosen = await pickRegion({ columns, chosen: this.region, title: '所在地区' });
    // Without a choice the earlier region and its text stay as they were.
    if (!chosen) return;
    this.region = chosen;
    // The code at position `i` is looked up in column `i` only; one that isn't there gives an
    // empty name.
    const nameOf = (value: string, i: number) => columns[i].options.find(option => option.value === value)?.text ?? '';
    const steps = regionSteps(chosen.map(nameOf));
    // The same steps serve twice: A, B and C are shown as `A-B-C` but go into the form as `ABC`.
    this.regionNames = steps.join('-');
    this.form.cityInf = steps.join('');
  }

  async addNewAddress() {
    if (this.saving.running) return;
    const fault = checkAddressInfo(this.form);
    if (fault) return pageHelp.alertMessage(fault);
    const what = this.isAdd ? '添加' : '保存';
    // Built once before sending, because `chooseAdded` finds the new record by comparing its
    // address with exactly this text.
    const info = { name: this.form.nameInfo.trim(), phone: phoneOf(this.form), address: addressOf(this.form) };
    const id = this.params?.info?.id;
    const save = async () => {
      const uId = (await UserData.inst.userInfo.getData())?.id ?? 0;
      const reply = await api.market.saveGoodsAddress({ ...(id != null && { id }), uId, ...info });
      // Choosing the new address is an extra: when it fails, that is only logged and the reply
      // still counts as saved.
      if (!reply.error && this.isAdd) await chooseAdded(uId, info.address, this.params?.type).catch(console.error);
      return reply;
    };
    const done = await this.saving.run(save, () => addressesChanged.emit());
    if (!done) return pageHelp.alertMsg(this.saving.faultOf(`${what}地址失败！`));
    this.draft.end();
    pageHelp.toast(`${what}地址成功！`);
    if (this.nav?.activePage === this) await pageHelp.pop(); // on a weak network the player may have left meanwhile
  }
}
