/** One sector of a prize wheel. */
export interface WheelPrize {
  id: string;
  /** Written on it. */
  name: string;
  /** Address of its picture; may be empty. */
  image: string;
  /** Told to who won it. */
  des: string;
}
/** What the server drew for a bid: the lot itself, percent of a jackpot, or, with 0, more time. */
export interface Draw {
  isEnded: boolean;
  jackpotRatio: number;
}

const picture = (name: string) => `./assets/imgs/luckyTurntable/auction/${name}.png`;
const time = (id: string): WheelPrize => ({ id, name: '延长5min', image: picture('5min'), des: '延长5min' });
const jackpotText = (ratio: number) => `拿走奖池${ratio}%的奖金！`;
const jackpot = (ratio: number): WheelPrize => {
  return { id: String(ratio), name: '拿走奖池', image: picture(String(ratio)), des: jackpotText(ratio) };
};
const end = { id: 'end', name: '终极大奖', image: picture('end'), des: '恭喜您获得终极大奖，直接拿走拍品！' };

/** Clockwise from twelve o'clock. */
export const LuckyDrawData: readonly WheelPrize[] = [
  ...[time('5min1'), jackpot(5), time('5min3'), jackpot(10), jackpot(20)],
  ...[time('5min2'), jackpot(50), jackpot(100), time('5min4'), end],
];

/** The sector that stands for a prize. A share that has none of its own gets the nearest one. */
export function sectorOf({ isEnded, jackpotRatio }: Draw, chance = Math.random()): string {
  if (isEnded) return 'end';
  if (!jackpotRatio) return `5min${Math.max(Math.round(4 * chance), 1)}`;
  const gap = ({ id }: WheelPrize) => Math.abs(Number(id) - jackpotRatio);
  const shares = LuckyDrawData.filter(({ id }) => Number(id));
  return shares.reduce((best, prize) => (gap(prize) < gap(best) ? prize : best)).id;
}
/** What the player is told of it; nothing when he only won time. */
export function prizeText({ isEnded, jackpotRatio }: Draw): string {
  if (isEnded) return end.des;
  return jackpotRatio ? jackpotText(jackpotRatio) : '';
}
