import type { CityConfig } from '../../../src/core/api/city-game-player';
import { Good } from '../goods/goods';
import { cityPrice, wantedGoods } from '../goods/prices';

const kinds = {
  /** What inhabitants want, and what businesses do. */
  life: { tags: ['食品', '日用品'], funds: 2400 },
  product: { tags: ['原料', '工业品'], funds: 5200 },
};

/** What a city wants most today, and the 钻石 that it has for it. */
export function demand({ cityId, level }: CityConfig, type: keyof typeof kinds, nowS: number) {
  const { tags, funds } = kinds[type];
  const price = (good: Good) => cityPrice(good, cityId, nowS).pvpStandardPrice;
  const wanted = wantedGoods(cityId, nowS).filter(good => good.tags?.some(tag => tags.includes(tag)));
  return {
    pool: level * funds,
    resAndPrices: wanted
      .filter(good => price(good) >= 0.1)
      .slice(0, 8)
      .map(good => ({ resId: good.id, price: price(good) })),
  };
}
