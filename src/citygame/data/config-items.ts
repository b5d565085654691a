/*
 * Loads the game's configurations from the server and keeps them in data items. Resources and
 * trade rules are kept by id, in collections that fetch the keys of a lookup with one call;
 * companies, banks, skills and resource relations are each kept as one whole list with a cache
 * time of ten minutes. A failed call throws with a text that tells which loading failed, while an
 * answer without content becomes an empty list or, for a resource, `null`.
 */
import { api } from '../../core/api';
import type { BankConfig, CompanyConfig, CompanyTradeConfigRow } from '../../core/api/city-game-company';
import type { SkillConfig } from '../../core/api/city-game-player';
import type { ResRelationConfig, ResourceConfig } from '../../core/api/city-game-resource';
import { DataItemBase, DataItemsBase } from '../../core/data/data-item';
import { UserData } from '../../core/data/user-data';
import { Failure } from '../../core/rpc/failure';
import { answerOf } from '../../core/rpc/answer-of';

/** After this long, a list of configuration is refreshed behind the reader's back. */
const tenMinutesMS = 600_000;

export class ResourceConfigItem extends DataItemBase<ResourceConfig> {
  constructor(readonly resId: number) {
    super();
  }
  protected async loadData() {
    const call = api.cityGameResource.getResourceConfigs({ resIds: [this.resId] });
    return (await answerOf(call, 'getResourceConfigs err: ')).resInfos?.[0] ?? null;
  }
  /** That the server doesn't know an id is remembered like a configuration, and not asked at every reading. */
  override async getData(force = false) {
    // Unless the reading is forced or the item is modified or timed out, `data` goes out as it
    // stands, `null` included, without passing through the base class.
    return force || this.isModified || this.isTimeout() ? super.getData(force) : this.data;
  }
}

/** Resource configurations by id; those of one lookup load in one call. */
export const cityGameResourceConfigItems = new DataItemsBase<ResourceConfig, ResourceConfigItem>({
  // Keys are strings, while the server is asked by number.
  createDataItem: key => new ResourceConfigItem(parseInt(key, 10)),
  async getDatasByKeys(keys) {
    const { error, result } = await api.cityGameResource.getResourceConfigs({ resIds: keys.map(Number) });
    // Throwing keeps a failed call apart from an id that the server doesn't know, which comes back
    // as `null`.
    if (error) throw Failure.of(error, '资源配置加载失败,err:', JSON.stringify(error));
    // Matching by id keeps the result in the order of `keys`: for keys 2 and 9 and an answer with
    // 9 alone it is `null`, then the configuration of 9. The ids become strings because a `Map`
    // doesn't find the number 9 under '9'.
    const byId = new Map(result?.resInfos?.map(config => [String(config?.id), config]));
    return keys.map(key => byId.get(key) ?? null);
  },
});

/** What a company type may trade. */
export class CompanyTradeConfigItem extends DataItemBase<CompanyTradeConfigRow[]> {
  constructor(readonly companyConfigId: number) {
    super();
  }
  protected async loadData() {
    const call = api.cityGameCompany.getCompanyTradeOrWorkConfigs({ companyConfigIds: [this.companyConfigId] });
    // The answer holds one list of rows for a type; only one type is asked for, so the first list
    // is taken.
    return (await answerOf(call, 'getCompanyTradeOrWorkConfigs err: ')).configs?.[0] ?? [];
  }
}

export const companyResSellLimtConfigItems = new DataItemsBase<CompanyTradeConfigRow[], CompanyTradeConfigItem>({
  createDataItem: key => new CompanyTradeConfigItem(parseInt(key, 10)),
  async getDatasByKeys(keys) {
    const companyConfigIds = keys.map(Number);
    const { error, result } = await api.cityGameCompany.getCompanyTradeOrWorkConfigs({ companyConfigIds });
    if (error) throw Failure.of(error, '售卖权限配置加载失败,err:', JSON.stringify(error));
    return result?.configs ?? [];
  },
});

/**
 * One entry for each level of a type, not one for each type: the cost of an upgrade is found under
 * the same id at `level + 1`.
 */
export class CompanyConfigsItem extends DataItemBase<CompanyConfig[]> {
  override cacheTimeMS = tenMinutesMS;
  protected async loadData() {
    return (await answerOf(api.cityGameCompany.getCompanyConfigs({}), 'getCompanyConfigs err: ')).configs ?? [];
  }
}

export class BankConfigsItem extends DataItemBase<BankConfig[]> {
  override cacheTimeMS = tenMinutesMS;
  protected async loadData() {
    return (await answerOf(api.cityGameCompany.getBankConfigs({}), 'getBankConfigs err: ')).bankConfigs ?? [];
  }
}

/** Nothing while nobody is signed in. */
export class SkillConfigsItem extends DataItemBase<SkillConfig[]> {
  override cacheTimeMS = tenMinutesMS;
  protected async loadData() {
    // `undefined` rather than an empty list keeps "not signed in" apart from an answer without
    // skills.
    if (!(await UserData.inst.userInfo.getData())) return undefined;
    return (await answerOf(api.cityGamePlayer.getSkillConfigs({}), 'getSkillConfigs err: ')).configs ?? [];
  }
}

export class ResRelationItem extends DataItemBase<ResRelationConfig[]> {
  override cacheTimeMS = tenMinutesMS;
  protected async loadData() {
    const call = api.cityGameResource.getResRelationConfig({});
    return (await answerOf(call, 'getResRelationConfig err: ')).resRelationConfigs ?? [];
  }
}
