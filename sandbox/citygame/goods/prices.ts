import type { ResAvePrice } from '../../../src/core/api/city-game-trade';
import { Good, goods } from './goods';

const dayS = 86_400;

/** How dear a good is in a city on a day, around 1: each city has its own taste, and prices swing over the weeks. */
function swing(goodId: number, cityId: number, day: number) {
  const taste = Math.sin(goodId * 7.3 + cityId * 2.1) * 0.12;
  return 1 + taste + Math.sin(day / 3 + goodId * 1.7) * 0.08 + Math.sin(day * 1.9 + goodId * cityId) * 0.04;
}

const average = (values: number[]) => values.reduce((sum, value) => sum + value, 0) / values.length;

/** What a unit goes for in a city today, and what it went for on average over the last week. */
export function cityPrice({ id, pvePrice, pvpPrice }: Good, cityId: number, nowS: number): ResAvePrice {
  const today = Math.floor(nowS / dayS);
  const week = average(Array.from({ length: 7 }, (_, ago) => swing(id, cityId, today - ago)));
  const price = (usual: number, factor: number) => Number((usual * factor).toFixed(2));
  return {
    cityId,
    resId: id,
    pveStandardPrice: price(pvePrice, 1),
    pvpStandardPrice: price(pvpPrice, 1),
    pveSevenDaysAvePrice: price(pvePrice, week),
    pvpSevenDaysAvePrice: price(pvpPrice, week),
  };
}

/** Goods by how much their price has risen since yesterday, the greatest rise first: the most wanted ones. */
export function wantedGoods(cityId: number, nowS: number): Good[] {
  const today = Math.floor(nowS / dayS);
  const rise = ({ id }: Good) => swing(id, cityId, today) - swing(id, cityId, today - 1);
  return goods.filter(({ id }) => id > 9100 && id < 9500).sort((a, b) => rise(b) - rise(a));
}
