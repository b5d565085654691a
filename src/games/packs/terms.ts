import type { GamePackPool } from '../../core/api/game';
import { TokenType } from '../../core/enums/token-type';
import { oneHourMS } from '../../core/util/time';

/** Whether a pack can no longer be had; 0 is no end. */
export const isEnd = (timeS: number | undefined, nowS: number) => !!timeS && timeS > 0 && timeS <= nowS;

/** A start is worth a line while it lies ahead, an end also afterwards, and neither when it is a year away. */
export function isShowTime(timeS: number | undefined, nowS: number, isEndTime = false): boolean {
  if (!timeS || timeS <= 0 || (!isEndTime && timeS <= nowS)) return false;
  const nextYear = new Date(nowS * 1000);
  nextYear.setFullYear(nextYear.getFullYear() + 1);
  return timeS < Math.floor(nextYear.getTime() / 1000);
}

/** What a pack costs, in words. */
export const priceOf = ({ consume, token_type, costCityGameResStr }: GamePackPool): string => {
  if (costCityGameResStr) return '游戏中的物品';
  return consume ? `${consume} ${TokenType[token_type!]}` : '免费';
};

/** What a player must have done for a free pack. */
export function conditionsOf({ rechargeNum = 0, recharge_type, gameTimeMS = 0 }: GamePackPool): string {
  const token = TokenType[recharge_type!] ?? '';
  const recharge = rechargeNum > 0 ? `游戏中充值金额达到${rechargeNum}${token};` : '';
  const time = gameTimeMS > 0 ? `玩游戏时长达到${(gameTimeMS / oneHourMS).toFixed(2)}小时` : '';
  return recharge + time || '无';
}

/** What a free pack offers now; packs that cost goods of a game are taken there. */
export function claimOf(pack: GamePackPool, nowS: number): 'copy' | 'claim' | 'gone' | undefined {
  if (pack.key) return 'copy';
  if (pack.costCityGameResStr) return undefined;
  if ((pack.packsNum ?? 0) <= 0) return 'gone';
  return isEnd(pack.endTimeS, nowS) ? undefined : 'claim';
}

/** Why a pack wasn't handed out; an outcome that nobody knows is no failure. */
export const faultText = (what: string, { fault, unsure }: { fault: string; unsure: boolean }) =>
  unsure ? fault : `${what}礼包失败(${fault})`;
