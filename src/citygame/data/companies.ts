import { api } from '../../core/api';
import type { CompanyConfig, PlayerCompany } from '../../core/api/city-game-company';
import type { ResNum } from '../../core/api/city-game-resource';
import { DeviceData } from '../../core/data/device-data';
import { UserData } from '../../core/data/user-data';
import { errorText } from '../../core/rpc/error-text';
import { Failure, failureText } from '../../core/rpc/failure';
import type { RpcError } from '../../core/rpc/call';
import { answerOf } from '../../core/rpc/answer-of';
import { CityGameData } from './city-game-data';
import { ClientCompanyModeType, CompanyOpeningType, RoviVora } from './enums';
import { ResourceRow, matchResUsual } from './resources';

/** A company type as the player stands to it, at the level of the own company or, not founded, at level 1. */
export interface CompanyItem extends CompanyConfig {
  type: RoviVora.CompanyType;
  /** The own company, once founded. */
  player?: PlayerCompany;
  state: CompanyOpeningType;
  /** The mode in which a type that isn't founded yet would start. */
  unawareMode?: RoviVora.CompanyMode;
  /** Set by `matchLevelResByLevel`: rent, and the cost of founding or of the next level. */
  rentCostRes?: ResourceRow[];
  resCostRes?: ResourceRow[];
}

/** A player's company with the name of its type. */
export interface CompanyAndConfig {
  companyConfigName: string;
  companyName: string;
  companyConfigId: number;
  playerCompanyId: number;
  level: number;
  mode: RoviVora.CompanyMode;
}

/** The company types of the viewed city with the companies of the user (by default the signed-in one). */
export async function getPlayerCompanies(userId?: number): Promise<{ factories: CompanyItem[]; shops: CompanyItem[] }> {
  const owner = userId ?? (await UserData.inst.userInfo.getData())?.id;
  const [configs, companies] = await Promise.all([companyConfigs(), companiesOf(owner)]);
  const costs = configs.flatMap(config => [
    ...(config.pvpRentCost ?? []),
    ...(config.resCosts ?? []),
    ...(config.pveRentCost ?? []),
  ]);
  // One batch behind the reader's back: the cost lists of single companies then come from the cache.
  matchResUsual(costs).catch(() => undefined);
  return { factories: companyItems(configs, companies), shops: [] };
}

async function companyConfigs(): Promise<readonly CompanyConfig[]> {
  return (await CityGameData.inst.companyConfigs.getData()) ?? [];
}

async function companiesOf(userId?: number): Promise<PlayerCompany[]> {
  if (!userId) throw new Error('getPlayerCompanys err: nobody is signed in');
  const cityId = CityGameData.inst.userCity.getLocalCityId();
  const call = api.cityGameCompany.getPlayerCompanys({ userId, cityId });
  return (await answerOf(call, 'getPlayerCompanys err: ')).companys ?? [];
}

/** One item for each company, and one for each type of which there is none. */
export function companyItems(configs: readonly CompanyConfig[], companies: PlayerCompany[]): CompanyItem[] {
  return configs.flatMap((config): CompanyItem[] => {
    const item = { ...config, type: RoviVora.CompanyType.factory };
    const ofType = companies.filter(({ companyId }) => companyId === config.id);
    const owned = ofType.filter(({ level }) => level === config.level);
    if (owned.length)
      return owned.map(company => ({
        ...item,
        player: { ...company, playerCompanyId: company.playerCompanyId ?? company.id },
        state: getClientCompanyState(company),
      }));
    if (config.level !== 1 || ofType.some(({ level }) => level > 1)) return [];
    const onlyPvp = companyModeType(config) === ClientCompanyModeType.PVP;
    const unawareMode = onlyPvp ? RoviVora.CompanyMode.PVP : RoviVora.CompanyMode.PVE;
    return [{ ...item, state: CompanyOpeningType.unaware, unawareMode }];
  });
}

export function getClientCompanyState(company?: Pick<PlayerCompany, 'id' | 'rentEndTimeS'> | null): CompanyOpeningType {
  if (!company?.id) return CompanyOpeningType.unaware;
  return company.rentEndTimeS < DeviceData.inst.timeOfServerS() ? CompanyOpeningType.stop : CompanyOpeningType.open;
}

/** The modes that a company type offers at a level. */
export async function getCompanyModeType(companyConfigId: number, level: number): Promise<ClientCompanyModeType> {
  return companyModeType(
    (await companyConfigs()).find(config => config.id === companyConfigId && config.level === level),
  );
}

/** A type is open to the modes that it has a rent for; without any rent to both. */
export function companyModeType(config?: Pick<CompanyConfig, 'pveRentCost' | 'pvpRentCost'>): ClientCompanyModeType {
  if (!config) return ClientCompanyModeType.PVE;
  const pve = !!config.pveRentCost?.length;
  const pvp = !!config.pvpRentCost?.length;
  if (pve === pvp) return ClientCompanyModeType.All;
  return pvp ? ClientCompanyModeType.PVP : ClientCompanyModeType.PVE;
}

/** Writes into the item what its rent costs and what founding it, or its next level, costs. */
export async function matchLevelResByLevel(
  item: CompanyItem,
  configsOfType: readonly CompanyConfig[],
  mode: RoviVora.CompanyMode,
): Promise<void> {
  const rent: readonly ResNum[] | undefined = mode === RoviVora.CompanyMode.PVE ? item.pveRentCost : item.pvpRentCost;
  item.rentCostRes = await matchResUsual(rent ?? []);
  if (item.state !== CompanyOpeningType.unaware) {
    const next = configsOfType.find(({ id, level }) => id === item.id && level === item.level + 1);
    item.resCosts = next?.resCosts ?? [];
  }
  item.resCostRes = await matchResUsual(item.resCosts ?? []);
}

/** A user's companies in the viewed city. */
export async function getCompanyAndConfigList(userId: number): Promise<CompanyAndConfig[]> {
  const [configs, companies] = await Promise.all([companyConfigs(), companiesOf(userId)]);
  return companies.flatMap(company => {
    const config = configs.find(({ id }) => id === company.companyId);
    if (!config) return [];
    return {
      companyConfigName: config.name,
      companyName: company.name,
      companyConfigId: config.id,
      playerCompanyId: company.playerCompanyId ?? company.id,
      level: company.level,
      mode: company.mode,
    };
  });
}

/** Whether a company has a general manager, and whether that is the signed-in user. */
export async function companyManagerState(managerId: number): Promise<{ isManage: boolean; hasManage: boolean }> {
  const hasManage = managerId > 1; // 0 and 1 stand for none
  const user = hasManage ? await UserData.inst.userInfo.getData() : null;
  return { isManage: hasManage && user?.id === managerId, hasManage };
}

const DENIED: Record<string, string[]> = {
  需要公司董事长或总经理才能操作: [
    'getCompanyDetailInfo',
    'updateCompanyNotice',
    'payRent',
    'getCompanyProductionConfigs',
    'getCompanyProductions',
    'dealStory',
    'fireProManager',
  ],
  需要公司董事长才能操作: [
    'upgrade',
    'deposit',
    'withdraw',
    'publishProManagerRecruitInfo',
    'deleteProManagerRecruitInfo',
    'agreeProManagerApply',
    'directlyBecomeProManager',
    'updateProManagerDailyWage',
  ],
  需要公司总经理才能操作: ['BeginOrEndCompanyProductions', 'recruitOneRobot', 'fireRobot', 'updateRobot', 'digRobot'],
};
/** What to tell the player when a company operation fails: by a call's `error`, or by what was caught. */
export function cityDenied(failed: RpcError | Error, method: string): string | undefined {
  const error = failed instanceof Failure ? failed.error : failed;
  if (error instanceof Error) return failureText(error);
  if (error.code !== -1 || error.message !== 'Permission denied') return errorText(error);
  return Object.keys(DENIED).find(text => DENIED[text].includes(method));
}
