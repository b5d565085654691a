import type { EnergyLogRecord } from '../../core/api/energy';
import { EnergyCode } from '../../core/enums/game';
import { formatDateMS } from '../../core/util/format-date';
import { textOf } from '../../core/util/numbers';

/** One collection, ready to be shown. */
export interface EnergyLogRow {
  name: string;
  timeDay: string;
  timeSec: string;
  /** What kind of collection it was. */
  event: string;
  income: number;
  /** What would have come without a discount; 0: there was none. */
  pre_discount: number;
  /** What the income is made of. */
  baseEnergy: string;
  proVipEnergy: number;
  guildPro: number;
}

const kinds: Partial<Record<EnergyCode, string>> = {
  [EnergyCode.ENERGY_AUTO]: '自动收取',
  [EnergyCode.ENERGY_INITIATIVE]: '主动收取',
};

export function energyLogRow(record: EnergyLogRecord): EnergyLogRow {
  const { content, content2, collectTimeMS, energy, event } = record;
  const { discountEnergy = 0, proVipEnergy = 0, proGuildEnergy = 0 } = record;
  return {
    name: content,
    timeDay: formatDateMS(collectTimeMS, 'yyyy-MM-dd'),
    timeSec: formatDateMS(collectTimeMS, 'hh:mm:ss'),
    event: content2?.trim() ? content2 : (kinds[event] ?? ''),
    income: energy,
    pre_discount: discountEnergy > 0 ? energy + discountEnergy : 0,
    baseEnergy: textOf(energy - proVipEnergy - proGuildEnergy),
    proVipEnergy,
    guildPro: proGuildEnergy,
  };
}
