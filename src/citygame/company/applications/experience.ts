import type { ExpDetailInfo } from '../../../core/api/city-game-company';
import { textOf } from '../../../core/util/numbers';

const DAY_S = 86_400;

/** Somebody's posts as general manager, a line each; a post that he still holds counts up to now. */
export function experience(posts: ExpDetailInfo[], nowS: number): string[] {
  if (!posts.length) return ['暂无工作记录'];
  const lines = posts.map(({ companyName, joinedCompanyTimeS, leaveCompanyTimeS }, index) => {
    const days = Math.max(1, Math.floor(((leaveCompanyTimeS || nowS) - joinedCompanyTimeS) / DAY_S));
    return `在公司【${companyName ?? '--'}】任职${textOf(days)}天${index < posts.length - 1 ? '；' : '。'}`;
  });
  return ['工作记录', ...lines];
}
