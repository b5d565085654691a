import { Component, viewChild } from '@angular/core';
import type { ResNum } from '../../../core/api/city-game-resource';
import { safeSub } from '../../../core/util/decimals';
import { Icon } from '../../../theme/icon';
import { CityGameData, SpecialResType, cityGameMethod } from '../../data';
import { CgPopup } from '../popup/popup';
import { CgCount } from './count';
import { CgGainTiles, Gain, gainOf } from './gain-tiles';

interface Balance {
  icon: 'diamond' | 'coin';
  name: string;
  value: number;
}
const money = [
  { resId: SpecialResType.diamond, icon: 'diamond', name: '钻石' },
  { resId: SpecialResType.coin, icon: 'coin', name: '金币' },
] as const;

/**
 * Shows the player what he was given: pictures pop in, and his money counts up. A page has one and opens it:
 *
 *     this.gains().open('领取成功', cityGameMethod.parseResStr(mission.awards));
 *
 * What changed the warehouse has been marked before (`updateResState`).
 */
@Component({
  selector: 'cg-gains',
  imports: [CgCount, CgGainTiles, CgPopup, Icon],
  template: `
    <cg-popup (closeModal)="close()">
      <p class="msg" role="status">{{ msg }}</p>
      @if (gains.length) {
        <cg-gain-tiles [gains]="gains" />
      }
      @if (balances.length) {
        <p class="funds">
          @for (balance of balances; track balance.icon) {
            <span class="pill"
              ><x-icon [name]="balance.icon" role="img" [attr.aria-label]="balance.name" /><cg-count
                [value]="balance.value"
            /></span>
          }
        </p>
      }
      <button type="button" class="btn yes" (click)="close()">确定</button>
    </cg-popup>
  `,
  styles: `
    .msg {
      white-space: pre-line;
    }
    .funds {
      display: flex;
      justify-content: center;
      gap: var(--s2);
      margin: 0 0 var(--s3);
    }
  `,
})
export class CgGains {
  msg = '';
  gains: Gain[] = [];
  balances: Balance[] = [];
  private readonly box = viewChild.required(CgPopup);
  private openings = 0;

  /** Goods by id and amount, or anything else with a name and a picture. */
  async open(msg: string, given: readonly (ResNum | Gain)[], title = '温馨提示') {
    const opening = ++this.openings;
    this.msg = msg;
    this.gains = given.filter(gain => 'picture' in gain);
    this.balances = [];
    this.box().title = title;
    this.box().open();
    const goods = given.filter(gain => 'id' in gain);
    if (!goods.length) return;
    try {
      const rows = await cityGameMethod.matchResUsual(goods);
      if (opening !== this.openings) return;
      this.gains = [...this.gains, ...rows.map(gainOf)];
      await this.countUp(goods, () => opening === this.openings);
    } catch (error) {
      console.error(error); // the message says it without pictures
    }
  }
  close() {
    this.box().close();
  }

  /** From what there was to what there is, for the money among the gains. */
  private async countUp(goods: ResNum[], stillOpen: () => boolean) {
    const won = money.flatMap(coin => {
      const num = goods.find(({ id }) => id === coin.resId)?.num;
      return num ? [{ ...coin, num }] : [];
    });
    if (!won.length) return;
    const held = (await CityGameData.inst.PlayerResources.getData())?.resources ?? [];
    if (!stillOpen()) return;
    const after = won.map(coin => ({ ...coin, value: held.find(({ resId }) => resId === coin.resId)?.num ?? 0 }));
    this.balances = after.map(coin => ({ ...coin, value: Math.max(0, safeSub(coin.value, coin.num)) }));
    setTimeout(() => stillOpen() && (this.balances = after), 500);
  }
}
