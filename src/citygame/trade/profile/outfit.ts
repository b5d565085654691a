import { EquipPlace, type EquipRow } from '../../data';

const { Clothes, Pants } = EquipPlace;

/** What there is for a place of the body, with what is worn there first. */
export const forPlace = (rows: readonly EquipRow[], place: EquipPlace) =>
  rows.filter(({ part }) => part === place).sort((a, b) => Number(b.isWear) - Number(a.isWear));

/** Everything that is to be worn once `row` has been put on or taken off: only whole sets are sent. */
export function wornWith(rows: readonly EquipRow[], row: EquipRow): string {
  const others = rows.filter(({ isWear, part, resId }) => isWear && part !== row.part && resId !== row.resId);
  return [...others, ...(row.isWear ? [] : [row])].map(({ resId }) => resId).join();
}

/** From the skin outwards. Car and pet stand in their places only. */
const layers = [9, 12, 7, 6, 3, 13, 8, 5, 4, 14, 2, 1];
/** The pictures that lie on the figure; of clothes and trousers there is one for each grade. */
export function figure(rows: readonly EquipRow[], sex?: number): string[] {
  const who = sex === 2 ? 'woman' : 'man';
  const worn = layers.flatMap(place => rows.find(({ part, isWear }) => isWear && part === place) ?? []);
  const name = ({ part, grade }: EquipRow) => (part === Clothes || part === Pants ? `-${part}-${grade}` : `-${part}`);
  return ['', ...worn.map(name)].map(layer => `assets/imgs/cityGame/player/${who}${layer}.webp`);
}
