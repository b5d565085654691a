import { shareContent } from './share-content';

/** One of the texts, drawn in proportion to their weights. */
export function prizeRand(texts = shareContent, random = Math.random()): string {
  const list = Object.values(texts);
  const total = list.reduce((sum, { weight }) => sum + weight, 0);
  let left = Math.floor(random * total + 1);
  return list.find(({ weight }) => (left -= weight) <= 0)?.content ?? '';
}
