import type {
  BankConfig,
  CompanyConfig,
  CompanyTradeConfigRow,
  ProductionConfig,
} from '../../../src/core/api/city-game-company';
import { coinsPerDiamond, goodOf, resText, valueOf } from '../goods/goods';
import { type CompanyType, companyType, companyTypes } from './company-types';

export const highestLevel = 8;
/** From this level on a maker may switch to the competitive mode. */
const competitiveLevel = 6;
const coins = (num: number) => [{ id: 2, num }];
const diamonds = (num: number) => [{ id: 1, num }];

/** Goods that a company has needed so far: what it is worth, and what it pledges for a loan. */
function usedUp({ materials, price, recipes, retail }: CompanyType, level: number) {
  const value = price * level * 2; // in 金币
  const needed = [...materials, ...recipes.flatMap(({ uses }) => uses)].map(({ id }) => id);
  const pledged = [...new Set([...needed, ...retail])].slice(0, 4);
  return pledged.map(id => ({ id, num: Math.ceil(value / pledged.length / goodOf(id)!.pvePrice) }));
}

/** In 钻石, as the bank, the owner's overview and the lender see it. */
export function companyValue({ companyId, level }: { companyId: number; level: number }) {
  const type = companyType(companyId);
  return type ? valueOf(usedUp(type, level)) : 0;
}

function atLevel(type: CompanyType, level: number): CompanyConfig {
  const { id, name, desc, picture, kind, price, rent, materials, skill, staff } = type;
  const dailyCoins = rent * level;
  const dailyDiamonds = diamonds(dailyCoins / coinsPerDiamond);
  return {
    id,
    level,
    name,
    desc,
    icon: picture,
    detailBg: picture,
    robotNum: staff && staff + 2 * (level - 1),
    resCosts: [...coins(price * 2 ** (level - 1)), ...materials.map(({ id, num }) => ({ id, num: num * level }))],
    pveRentCost: kind === 'maker' ? coins(dailyCoins) : [],
    pvpRentCost: kind !== 'maker' || level >= competitiveLevel ? dailyDiamonds : [],
    skillStrs: level < 3 ? '' : `${skill},${Math.min(level - 2, 5)}`,
    companyValueStr: level < 2 || kind === 'bank' ? '' : resText(usedUp(type, level)),
  };
}

const levels = Array.from({ length: highestLevel }, (_, index) => index + 1);
export const companyConfigs: CompanyConfig[] = companyTypes.flatMap(type => levels.map(level => atLevel(type, level)));
export const configOf = (companyId: number, level: number) =>
  companyConfigs.find(config => config.id === Number(companyId) && config.level === Number(level));
export const bankConfigs: BankConfig[] = levels.map(level => ({ companyId: 101, level, maxLoanNum: level * 3 }));

/** What a type may sell, with its own goods first, and then what it may buy from other companies. */
export function tradeRows({ id, kind, recipes, retail, wholesale }: CompanyType): CompanyTradeConfigRow[] {
  const row = (resId: number, level: number, flags: Partial<CompanyTradeConfigRow>): CompanyTradeConfigRow => ({
    companyConfigId: id,
    level,
    resId,
    wholesale: false,
    sale: false,
    buy: false,
    ...flags,
  });
  const made = (resId: number) => recipes.find(({ makes }) => makes.some(good => good.id === resId))?.level ?? 1;
  const used = new Map(recipes.flatMap(({ level, uses }) => uses.map(({ id }) => [id, level] as const)).reverse());
  const sold = [...retail, ...wholesale];
  return [
    ...retail.map(resId => row(resId, made(resId), { sale: true, buy: kind === 'shop' })),
    ...wholesale.map(resId => row(resId, made(resId), { wholesale: true })),
    ...[...used].filter(([resId]) => !sold.includes(resId)).map(([resId, level]) => row(resId, level, { buy: true })),
  ];
}

/** A production line as the server keeps it; `cycleS` at ordinary productive power. */
export interface Line extends ProductionConfig {
  companyId: number;
  level: number;
  cycleS: number;
}

const lines: Line[] = companyTypes.flatMap(({ id, recipes }) =>
  recipes.map(({ level, name, makes, uses, cycleS }, index) => ({
    id: id * 10 + index + 1,
    companyId: id,
    level,
    name,
    productResStr: resText(makes),
    productCostStr: resText(uses),
    maxCollectFrequency: 20,
    cycleS,
  })),
);
/** The lines that a company has at its level. */
export const linesOf = ({ companyId, level }: { companyId: number; level: number }) =>
  lines.filter(line => line.companyId === companyId && line.level <= level);
