import { Component, input } from '@angular/core';
import type { DeepReadonly } from '../../core/data/data-item';
import { TokenData, type UserTokenInfoItem } from '../../core/data/token-data';
import { VIPData } from '../../core/data/vip-data';
import type { UserTokenInfo } from '../../core/api/wallet';
import { TokenType } from '../../core/enums/token-type';
import { BLKComponent } from '../../framework/blk-component';
import { pageHelp } from '../../framework/page-help';
import { calculateQxt } from '../../framework/pipes/calculate-qxt.pipe';

const shown = [TokenType.QXT, TokenType.QXS, TokenType.CNY];

/** The player's VIP level and what he holds, over the corner of the box. */
@Component({
  selector: 'user-balances',
  templateUrl: './balances.component.html',
  styleUrl: './balances.component.css',
})
export class BalancesComponent extends BLKComponent {
  readonly isLogin = input<boolean>();
  readonly vip_level = input<number>();
  private readonly balances = new Map<TokenType, string>();
  private readonly heard = new Set<UserTokenInfoItem>();

  /** Every character stands below the other: two for the level, two for "会员". */
  get vip_name() {
    const level = this.vip_level();
    return (level !== undefined && VIPData.inst.nameForLevel(level)) || '--会员';
  }
  balance(type: TokenType): string {
    return this.isLogin() === false ? '0' : calculateQxt(this.balances.get(type)) || '--';
  }

  /** The host calls it at each entry: items are replaced once they are old, and then only the new ones tell. */
  async InitUserTokens() {
    try {
      const tell = (record: DeepReadonly<UserTokenInfo>) => this.balances.set(record.type, `${record.balance}`);
      await TokenData.inst.getUserTokenInfoItemList(shown);
      for (const item of shown.map(type => TokenData.inst.getUserTokenInfoItem(type))) {
        await item.getData(); // of what the player has never had, the list says nothing
        if (!this.heard.has(item)) this.listenTo(item.onUpdatedEvent, tell);
        this.heard.add(item);
        if (item.data) tell(item.data);
      }
    } catch (error) {
      console.error('balances:', error);
    }
  }

  goAsset(kind: 'QXT' | 'QXS' | 'energy' | 'bonus') {
    if (kind === 'energy') void pageHelp.push('AssetRecordsPage', {});
    else if (kind === 'bonus') void pageHelp.push('ShareBonusPage');
    else void pageHelp.push('WalletDetailPage', { tokenType: TokenType[kind] });
  }
  goToVipCenter() {
    void pageHelp.push('VipCenterPage', { justShow: true });
  }
}
