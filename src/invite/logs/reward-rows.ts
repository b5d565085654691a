/*
 * Fetches a page of rewards from one of three calls and brings their differing records into one
 * form for display. `rewardRows` picks the call by stream, `common` fills in what all records
 * share, and the branches add description and amounts. Times, amounts and distances leave here as
 * finished text.
 */
import { api } from '../../core/api';
import type { InviterRewardQuery } from '../../core/api/invite-rewards';
import type { Person } from '../../core/api/people';
import { VIPData } from '../../core/data/vip-data';
import { TokenType } from '../../core/enums/token-type';
import { faceUrl } from '../../core/media/picture-data';
import { decimal } from '../../core/util/decimals';
import { formatDateMS } from '../../core/util/format-date';
import { textOf } from '../../core/util/numbers';
import { publicName } from '../../core/util/texts';
import { answerOf } from '../../core/rpc/answer-of';
import { type Page, pageOf } from '../../framework/paged-list';
import { levelNumeral } from '../levels';

export type RewardStream = 'game' | 'energy' | 'platform';
export interface RewardLogRow {
  createTimeMS: string;
  /** What the friend spent or made, and on what. */
  desc: string;
  payValue: string;
  rewardValue: string;
  /**
   * A numeral such as `二` for distance 2, empty where `levelNumeral` has none.
   */
  gap: string;
  userInfo: { headImg: string; nickName: string; vipImg?: string };
}

/**
 * The default covers a log without a person: face, name and badge are then made from missing
 * values and level 0.
 */
const personOf = ({ headImg, nickName, phone, vipLevel = 0 }: Partial<Person> = {}) => ({
  headImg: faceUrl(headImg),
  nickName: publicName({ nickName, phone }),
  vipImg: VIPData.inst.badgeUrlForLevel(vipLevel),
});
const common = ({ createTimeMS, gap, userInfo }: { createTimeMS: number; gap: number; userInfo: Person }) => ({
  createTimeMS: formatDateMS(createTimeMS, 'yyyy-MM-dd hh:mm:ss'),
  gap: levelNumeral(gap),
  userInfo: personOf(userInfo),
});

/** A page of what friends have brought. */
export async function rewardRows(stream: RewardStream, query: InviterRewardQuery): Promise<Page<RewardLogRow>> {
  // Energy stands apart: its record keeps the game and the amounts in fields of its own, and its
  // rewards are shown without decimals.
  if (stream === 'energy') {
    const { logs = [] } = await answerOf(api.energy.invitedEnergyLogs(query));
    return pageOf(logs, log => ({
      ...common(log),
      desc: log.gameInfo?.name ?? '',
      payValue: textOf(log.energy),
      rewardValue: decimal(log.rewardEnergy).toFixed(0),
    }));
  }
  // Both calls answer with the same fields, so one mapping serves them; a spending of 5 reads `5`
  // followed by its token's name.
  const call = stream === 'game' ? api.game.invitedCpOrderLogs(query) : api.pay.invitedPlatformCostLogs(query);
  const { logs = [] } = await answerOf(call);
  return pageOf(logs, log => ({
    ...common(log),
    desc: log.desc,
    payValue: `${textOf(log.payValue)} ${TokenType[log.tokenType] ?? ''}`,
    rewardValue: decimal(log.rewardValue).toFixed(2),
  }));
}
