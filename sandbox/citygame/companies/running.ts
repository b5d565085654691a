/*
 * Founds companies, prolongs their rent, switches their mode and raises their level. Each
 * operation checks the request and throws a Refusal first, then moves goods and money through the
 * warehouses, and changes the company's own fields last, so a payment that throws leaves those
 * fields as they were. The founder pays from his own house; afterwards the company pays from its
 * house. Prolonging and upgrading also compare a value that the player saw with the present one,
 * so a repeated request is refused instead of paid twice.
 */
import type { ResNum } from '../../../src/core/api/city-game-resource';
import { CompanyMode, EventRecordType, StoreHouseType, TransferEventCode } from '../../../src/core/enums/city-game';
import { safeAdd, safeMul } from '../../../src/core/util/decimals';
import { dayOf } from '../../clock';
import { Refusal } from '../../refusal';
import type { CityBooks } from '../city-books';
import { wageDesc } from '../days/nights';
import { resItems } from '../goods/goods';
import type { Citizen } from '../people/people';
import { type Company, daySeconds } from './companies';
import { configOf, linesOf } from './company-configs';
import { isSkilled } from './managers/posts';
import { dailyWages } from './staff/staff';

/** How the life of a company goes: founding, rent, modes and levels. */

interface Plan {
  cityId: number;
  companyId: number;
  name: string;
  notice: string;
}
export const isNameFree = ({ companies }: CityBooks, name: string) =>
  companies.all.every(company => company.name !== name.trim());

/** Runs of its first line that a new maker has the materials for, and days whose rent it has in money to start with. */
const firstRuns = 10;
const firstDays = 10;

export function found(game: CityBooks, { id, house }: Citizen, plan: Plan): Company {
  const { cities, companies, events, warehouses } = game;
  // Converted so that the strict comparison of companyId below also holds for ids that come as
  // strings.
  const [cityId, companyId] = [Number(plan.cityId), Number(plan.companyId)];
  const config = configOf(companyId, 1);
  // Trimmed before the checks, so a name of nothing but spaces counts as missing.
  const [name, notice] = [plan.name.trim(), plan.notice.trim()];
  if (!config || !cities.byId(cityId)) throw new Refusal(2100, '该城市不能创办这种公司');
  if (!name || !notice) throw new Refusal(2101, '请填写公司名称和介绍');
  if (!isNameFree(game, name)) throw new Refusal(2102, '该名称已存在');
  // A citizen may have one company of a kind in each city; the same kind in another city is fine.
  if (companies.of(id, cityId).some(company => company.companyId === companyId))
    throw new Refusal(2103, `你在这座城市已经有一家${config.name}了`);
  const code = TransferEventCode.SYSTEM_DEDUCT;
  // Paid before the company is created: if this move throws, there is no company without a
  // payment.
  warehouses.move(house, warehouses.system, config.resCosts ?? [], `创办${config.name}`, code);
  const company = companies.found({ cityId, companyId, bossId: id, name, notice });
  const [first] = linesOf(company);
  // A first line that uses 3 of a good per run brings 30 of it into the new warehouse.
  const materials = resItems(first?.productCostStr ?? '').map(({ id, num }) => ({ id, num: num * firstRuns }));
  // The starting money follows the rent of the normal mode at level 1, whatever the competitive
  // mode would cost.
  const money = (config.pveRentCost ?? []).map(({ id, num }) => ({ id, num: num * firstDays }));
  warehouses.move(warehouses.system, company.house, [...money, ...materials], '开业物资');
  events.add(StoreHouseType.Company, company.id, EventRecordType.ManageCompany, `${name}开业了！`);
  return company;
}

/**
 * An empty list means that this level has no rent for the mode; switchLegs takes that as a mode
 * which the company can't enter.
 */
const rentOf = ({ companyId, level }: Company, mode: CompanyMode): readonly ResNum[] => {
  const config = configOf(companyId, level);
  return (mode === CompanyMode.PVP ? config?.pvpRentCost : config?.pveRentCost) ?? [];
};
function extend({ clock }: CityBooks, company: Company, days: number) {
  // Rent that has run out starts again from now, and rent that still runs is added to. Paying 3
  // days gives 3 days from now if it ended two days ago, but 5 if two days are left.
  company.rentEndTimeS = Math.max(clock.nowS, company.rentEndTimeS) + days * daySeconds;
}

/** `seenEndS`: the end of the rent that the player saw when he decided; a second tap comes too late by it. */
export function payRent(game: CityBooks, company: Company, days: number, seenEndS: number) {
  if (!Number.isInteger(days) || days < 1 || days > 365) throw new Refusal(2110, '运营天数为1到365的整数');
  // Every payment moves the end by at least a day, so a second request with the same seenEndS no
  // longer matches.
  if (company.rentEndTimeS !== Number(seenEndS)) throw new Refusal(2111, '运营时间已经更新，请刷新后再试');
  const cost = rentOf(company, company.mode).map(({ id, num }) => ({ id, num: safeMul(num, days) }));
  const { system } = game.warehouses;
  game.warehouses.move(company.house, system, cost, `运营支出 ${days} 天`, TransferEventCode.SYSTEM_DEDUCT);
  extend(game, company, days);
}

/** What a general manager gets who has to go: three days' wage. */
export const compensation = ({ posts }: CityBooks, company: Company): ResNum[] => {
  // Without a manager or a wage the list is empty, not an entry of 0. A daily wage of 50 gives
  // 150.
  const num = safeMul(3, posts.postAt(company)?.dailyWage ?? 0);
  return num ? [{ id: 1, num }] : [];
};

/** The day's wages, the manager's compensation when his post ends with the mode, and a first day's rent. */
function switchLegs(game: CityBooks, company: Company, mode: CompanyMode) {
  const { clock, people, warehouses } = game;
  const { house, paidDay, proManagerId } = company;
  const rent = rentOf(company, mode);
  if (company.mode === mode || !rent.length) throw new Refusal(2112, '公司没有其他模式可切换，或公司等级不够');
  // Wages are owed only if today's haven't been paid; switchMode sets paidDay to today, so
  // switching back on the same day doesn't charge them again.
  const owed = paidDay < dayOf(clock.nowMS) ? dailyWages(company) : 0;
  // The employees are still paid in the money of the mode that ends: 1 in the competitive mode, 2
  // in the normal one.
  const wages = owed ? [{ id: company.mode === CompanyMode.PVP ? 1 : 2, num: owed }] : [];
  // Left empty when there is nobody to compensate, and then the leg below goes to the system
  // without looking up a citizen for proManagerId.
  const toManager = mode === CompanyMode.PVE ? compensation(game, company) : [];
  const code = TransferEventCode.SYSTEM_DEDUCT;
  return [
    { from: house, to: warehouses.system, items: wages, desc: wageDesc, code },
    {
      from: house,
      to: toManager.length ? people.citizen(proManagerId).house : warehouses.system,
      items: toManager,
      desc: '总经理离职补偿',
      code: TransferEventCode.SYSTEM_GRANT,
    },
    { from: house, to: warehouses.system, items: rent, desc: '切换模式的运营支出', code },
  ];
}
/**
 * Adds up the same legs that switchMode settles, so the price shown and the price paid follow one
 * rule, refusals included. Wages of 40 and rent of 100 in the same money become one entry of 140.
 */
export function switchCost(game: CityBooks, company: Company, mode: CompanyMode): ResNum[] {
  const total = new Map<number, number>();
  for (const { id, num } of switchLegs(game, company, mode).flatMap(({ items }) => items))
    total.set(id, safeAdd(total.get(id) ?? 0, num));
  return [...total].map(([id, num]) => ({ id, num }));
}
export function switchMode(game: CityBooks, company: Company, mode: CompanyMode) {
  // Must come first: the legs read the old mode, the old wages and the manager's post, all of
  // which change below.
  game.warehouses.settle(switchLegs(game, company, mode));
  for (const { line } of company.productions) game.productions.stop(company, line.id);
  if (mode === CompanyMode.PVE) {
    game.posts.end(company);
    game.posts.withdraw(company);
  }
  // Needs the old mode as well as the new one, so it runs before company.mode is overwritten.
  game.staff.changeMoney(company, company.mode, mode);
  company.mode = mode;
  company.paidDay = dayOf(game.clock.nowMS);
  // The day's rent paid in the legs; it is added to what is left of the old rent.
  extend(game, company, 1);
}

/** What a company's warehouse holds at a level. */
export const roomAt = (level: number) => 500 + 500 * level;

/** `seenLevel`: the level that the player saw when he decided. */
export function upgrade(game: CityBooks, company: Company, seenLevel: number) {
  const { companyId, level, bossId, proManagerId } = company;
  if (level !== Number(seenLevel)) throw new Refusal(2113, '公司等级已经更新，请刷新后再试');
  // The costs and the required skill are those of the level to be reached, not of the present one.
  const next = configOf(companyId, level + 1);
  if (!next) throw new Refusal(2114, '公司的更高等级尚未开放');
  // A proManagerId of 0 or 1 stands for no hired manager, and then the boss's own skill counts.
  const leader = proManagerId > 1 ? proManagerId : bossId;
  if (!isSkilled(game.people, leader, companyId, level + 1)) throw new Refusal(2115, '总经理的技能不足');
  const { system } = game.warehouses;
  const desc = `升级到 Lv.${level + 1}`;
  game.warehouses.move(company.house, system, next.resCosts ?? [], desc, TransferEventCode.SYSTEM_DEDUCT);
  company.level = level + 1;
  // Set anew from the level, not increased: level 3 gives 500 + 1500 = 2000.
  company.house.totalSize = roomAt(company.level);
  game.events.add(StoreHouseType.Company, company.id, EventRecordType.ManageCompany, `公司${desc}。`);
}
