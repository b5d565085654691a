/*
 * Shows a guild's home region, or lets one be chosen and sent while the guild has no address.
 * `columns` joins the map's provinces with the known cities; it runs once at the start, to supply
 * province names, and again each time the picker is opened. The choice waits in `chosen` until it
 * is submitted, and nothing is sent before the player confirms. A save ends in `changed`; the
 * address on show comes from the `guild` input alone.
 */
import { Component, input, output } from '@angular/core';
import { api } from '../../core/api';
import type { GuildInfo } from '../../core/api/guild';
import { areaData } from '../../core/data/area-data';
import { type LinkedColumn, chinaOutline } from '../../core/data/map-files';
import { Failure } from '../../core/rpc/failure';
import { BLKComponent } from '../../framework/blk-component';
import { CommonLoading } from '../../framework/common-loading';
import { Deed } from '../../framework/deed';
import { pageHelp } from '../../framework/page-help';
import { pickRegion } from '../../framework/widgets/pickers/pick';
import { Icon } from '../../theme/icon';

/**
 * Keeps the first two digits of a city's code: '440300' gives '440000'. The result has to equal
 * the id of a feature on the map, or the city finds no province.
 */
const provinceOf = (city: string) => `${city.slice(0, 2)}0000`;

/** The provinces of the map, and the cities that it knows in each. */
async function columns(): Promise<LinkedColumn[]> {
  const features = (await chinaOutline.get())?.features;
  if (!features) throw new Failure('加载数据失败');
  const cities = areaData.cities.map(([value, text]) => ({ text, value, parentVal: provinceOf(value) }));
  // Only provinces with at least one city are offered, so the second column is not empty for any
  // of them. A feature without an id becomes '' and drops out here, because `provinceOf` always
  // ends in '0000'.
  const ruled = new Set(cities.map(({ parentVal }) => parentVal));
  const provinces = features.flatMap(({ id = '', properties: { name: text } }) =>
    ruled.has(`${id}`) ? { text, value: `${id}` } : [],
  );
  return [{ options: provinces }, { options: cities }];
}

/** Where a guild is at home. It is chosen once. */
@Component({
  selector: 'guild-region',
  imports: [Icon],
  template: `
    <section class="card">
      <div class="head">
        <h2>地区：</h2>
        @if (!guild().address) {
          <button type="button" class="btn small" [attr.aria-busy]="saving.running" (click)="dealSubmitAddressClick()">
            设置地区
          </button>
        }
      </div>
      @if (guild().address) {
        <p class="said">{{ nameOf(guild().address!) }}</p>
      } @else {
        <button type="button" class="field" (click)="pick()">
          <span>{{ chosen ? nameOf(chosen) : '请选择地区' }}</span><x-icon name="down" />
        </button>
      }
    </section>
  `,
})
export class GuildRegionComponent extends BLKComponent {
  override pageName = 'GuildRegionComponent';
  readonly guild = input.required<GuildInfo>();
  readonly changed = output();
  /** Code of the city that will be sent. */
  chosen = '';
  readonly saving = new Deed({ name: 'setGuildAddress', inForm: true });
  private provinces?: LinkedColumn['options'];

  protected override onInit() {
    // Not awaited: the card is usable at once, and `nameOf` does without the provinces until they
    // are there.
    columns().then(
      ([{ options }]) => (this.provinces = options),
      (error: unknown) => console.warn('provinces:', error), // the city's name stands alone
    );
  }
  /**
   * Gives 'province-city'. While the provinces are missing, or none matches, the filter drops that
   * half, so no stray hyphen is left.
   */
  nameOf(code: string) {
    const province = this.provinces?.find(({ value }) => value === provinceOf(code))?.text;
    return [province, areaData.nameForCode(code)].filter(Boolean).join('-');
  }
  async pick() {
    const offered = await CommonLoading.inst.showLoading('guildRegion', columns);
    if (!offered) return;
    // The picker takes one value for each column, so the province is worked out again from the
    // city's code.
    const before = this.chosen ? [provinceOf(this.chosen), this.chosen] : undefined;
    // Without an answer from the picker `city` is undefined, and the earlier choice stands.
    const [, city] = (await pickRegion({ columns: offered, chosen: before })) ?? [];
    if (city) this.chosen = city;
  }
  async dealSubmitAddressClick() {
    // With nothing chosen yet the button leads to the picker first; if that brings no city, it
    // ends there.
    if (!this.chosen) await this.pick();
    // Held fast here, so that the address sent is the one named in the question, whatever `chosen`
    // becomes later.
    const address = this.chosen;
    if (!address) return;
    pageHelp.alert({
      title: '确认设置公会地区?',
      subTitle: `${this.nameOf(address)}，一旦设置将不可修改公会地区`,
      buttons: [{ text: '确定', handler: () => void this.setAddress(address) }, '再想想'],
    });
  }
  private async setAddress(address: string) {
    const { saving } = this;
    const call = () => api.guild.updateGuildInfo({ id: this.guild().id, address });
    const saved = await saving.run(call, () => this.changed.emit());
    if (saved?.result?.updateGuildRst === 0) pageHelp.alertMsg('设置公会地区成功');
    else if (saved) pageHelp.alertMsg('设置公会地区失败');
    else pageHelp.alertMsg(saving.faultOf('设置公会地区失败, '));
  }
}
