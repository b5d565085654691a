import { api } from '../../../core/api';
import type { CompanyConfig, CompanyDetail } from '../../../core/api/city-game-company';
import { Failure } from '../../../core/rpc/failure';
import { answerOf } from '../../../core/rpc/answer-of';
import { CityGameData, type CostRow, cityGameMethod } from '../../data';
import { type SkillTag, needsOf, skillTags } from '../staff/skills';
import { worded } from '../worded';

/** A company at its level, and what the next one asks for and brings. */
export interface Levels {
  detail: CompanyDetail;
  cur: CompanyConfig;
  /** Absent at the highest level that is open: one without a cost isn't yet. */
  next?: NextLevel;
}
export interface NextLevel {
  config: CompanyConfig;
  upLevelSkills: SkillTag[];
  upCostList: CostRow[];
  /** Names of the production lines that it adds; absent when they couldn't be loaded. */
  exProduct?: string[];
}

export async function levelsOf(playerCompanyId: number): Promise<Levels> {
  const asked = worded('getCompanyDetailInfo', api.cityGameCompany.getCompanyDetailInfo({ playerCompanyId }));
  const [{ companyDetail: detail }, configs] = await Promise.all([
    answerOf(asked),
    CityGameData.inst.companyConfigs.getData(true), // they have the price
  ]);
  const atLevel = (level: number) => configs?.find(({ id, level: at }) => id === detail?.companyId && at === level);
  const cur = detail && atLevel(detail.level);
  if (!cur) throw new Failure('没有找到该公司');
  const next = atLevel(detail.level + 1);
  return { detail, cur, next: next?.resCosts?.length ? await nextLevel(detail, playerCompanyId, next) : undefined };
}

async function nextLevel(
  { companyId, mode }: CompanyDetail,
  playerCompanyId: number,
  config: CompanyConfig,
): Promise<NextLevel> {
  const costs = await cityGameMethod.matchResUsual(config.resCosts ?? []);
  const [skills, upCostList, added] = await Promise.all([
    CityGameData.inst.skillConfigs.getData(),
    cityGameMethod.assemblyCostRes(costs, playerCompanyId),
    api.cityGameCompany.getCompanyAddProductionNames({ companyId, level: config.level, mode }),
  ]);
  return {
    config,
    upLevelSkills: skillTags(needsOf(config.skillStrs), skills ?? []),
    upCostList,
    exProduct: added.error ? undefined : (added.result?.addProductionNames ?? []),
  };
}
