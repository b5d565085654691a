import { safeSub } from '../../core/util/decimals';
import type { CostRow } from '../data';

/** What the market has to know to sell a good of a cost; when some is missing, it leads back once that is bought. */
export function wanted({ id, name, resName, cost = 0, my = 0 }: Partial<CostRow>) {
  const needNum = safeSub(cost, my);
  return { search: name || resName, directResId: id, ...(needNum > 0 && { back: true, needNum }) };
}
