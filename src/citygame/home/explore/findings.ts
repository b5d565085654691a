import { textOf } from '../../../core/util/numbers';
import { ResourceRow, cityGameMethod } from '../../data';
import { optional } from '../loading/progress';

/** What a draw brought, in words and as goods. */
export interface Findings {
  desc: string;
  text: string;
  rows: ResourceRow[];
}

/** The goods are the player's by now, whether or not their names can be loaded. */
export async function findingsOf({ desc, awards }: { desc: string; awards?: string }): Promise<Findings> {
  const won = cityGameMethod.parseResStr(awards);
  if (!won.length) return { desc, text: '没有任何奖励', rows: [] };
  cityGameMethod.updateResState();
  const rows = (await optional(cityGameMethod.matchResUsual(won))) ?? [];
  const names = rows.map(({ resName, remainNum }) => `${resName}*${textOf(remainNum)}`);
  return { desc, text: names.length ? `获得奖励：${names.join('，')}` : '奖励已放入个人仓库', rows };
}
