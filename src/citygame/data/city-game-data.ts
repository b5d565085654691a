import { appConfig } from '../../core/settings/app-config';
import { CityTaxCache, CompanyProductionConfigCache, ResAvePriceCache } from './city-caches';
import {
  BankConfigsItem,
  CompanyConfigsItem,
  ResRelationItem,
  SkillConfigsItem,
  cityGameResourceConfigItems,
  companyResSellLimtConfigItems,
} from './config-items';
import { CompanyResourcesCache, PlayerResourcesItem, PlayerSkillsItem } from './stock-items';
import { UserCityData } from './user-city';

/**
 * The game's data as the server gave it, kept once for all screens. What readers get is the kept value itself: copy
 * before changing anything.
 */
export class CityGameData {
  static readonly inst = new CityGameData();
  /** True while a step of the tutorial runs; pages then skip or change some of their actions. */
  static isGuide = false;
  /** False in the one native app that must not offer recharging. */
  static isRecharge = true;
  /** One-line tips on economics; loaded with the first page that shows one. */
  static financialKonwledge = async () => (await import('./financial-knowledge')).financialKonwledge;
  /** The game's download page. */
  static readonly shareLink = appConfig.citygameInvitePageUrl;

  readonly resConfigs = cityGameResourceConfigItems;
  readonly companyConfigs = new CompanyConfigsItem();
  readonly bankConfigs = new BankConfigsItem();
  readonly skillConfigs = new SkillConfigsItem();
  readonly companyTradesConfig = companyResSellLimtConfigItems;
  readonly PlayerResources = new PlayerResourcesItem();
  readonly CompanyResources = new CompanyResourcesCache();
  readonly playerSkills = new PlayerSkillsItem();
  /** The viewed city and the home city. */
  readonly userCity = new UserCityData();
  readonly resCityTaxs = new CityTaxCache();
  readonly resPriceItems = new ResAvePriceCache();
  readonly resRelationItems = new ResRelationItem();
  readonly companyPorductConfigs = new CompanyProductionConfigCache();
}
