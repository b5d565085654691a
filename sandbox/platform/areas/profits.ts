import { TokenType, TransferEventCode } from '../../../src/core/enums';
import { safeMul } from '../../../src/core/util/decimals';
import { isPlayer } from '../people';
import type { Wallets } from '../wallet/wallets';
import type { AreaDays } from './area-days';

/** How a city's profit is split between its lord and the mine pool, in tenths. */
export const shares = { lordProfitWeight: 7, minePoolProfitWeight: 3 };

/** What the day that has just ended brings the lords. */
export function payLords(cities: { name: string; lordId: number; days: AreaDays }[], wallets: Wallets) {
  for (const { name, lordId, days } of cities.filter(({ lordId }) => isPlayer(lordId))) {
    const value = Number(safeMul(days.all[0].dayProfitValue, shares.lordProfitWeight / 10).toFixed(2));
    wallets.change(lordId, TokenType.QXT, value, { event: TransferEventCode.SYSTEM_GRANT, desc: `${name} 城主收益` });
  }
}
