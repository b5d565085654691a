import { api } from '../../../core/api';
import type { RecruitDetail } from '../../../core/api/city-game-company';
import { safeMul } from '../../../core/util/decimals';
import { CityGameData, RoviVora } from '../../data';
import { type SkillTag, needsOf, skillTags } from '../staff/skills';

export interface VacancyRow extends RecruitDetail {
  /** What the city keeps of the wage, in percent; absent while nobody knows. */
  rate?: number;
  /** What the post asks for. */
  skills: SkillTag[];
}

/** Vacancies with their taxes and skills. A tax that can't be told keeps nobody from his post. */
export async function vacancyRows(vacancies: RecruitDetail[]): Promise<VacancyRow[]> {
  const rates = await taxesOf(new Set(vacancies.map(({ companyConfigName }) => companyConfigName)));
  const configs = (await CityGameData.inst.skillConfigs.getData()) ?? [];
  return vacancies.map(vacancy => ({
    ...vacancy,
    rate: rates.get(vacancy.companyConfigName),
    skills: skillTags(needsOf(vacancy.skillStrs), configs),
  }));
}

/** By the name of the company type. */
async function taxesOf(names: Set<string>): Promise<Map<string, number>> {
  const configs = (await CityGameData.inst.companyConfigs.getData().catch(() => undefined)) ?? [];
  const types = new Map(configs.filter(({ name }) => names.has(name)).map(({ id, name }) => [id, name]));
  if (!types.size) return new Map();
  const { result } = await api.cityGameCity.getCityObjectTax({
    cityId: CityGameData.inst.userCity.getLocalCityId(),
    type: RoviVora.TaxType.PveWithdraw,
    objectIdArr: [...types.keys()],
  });
  if (!result) return new Map();
  const rateOf = (id: number) => result.taxArr?.find(({ objectId }) => objectId === id)?.rate ?? 0;
  return new Map([...types].map(([id, name]) => [name, safeMul(100, rateOf(id))])); // a city that has set none takes none
}
