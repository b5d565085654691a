import { CompanyMode, ProductState, StoreHouseType, TransferEventCode } from '../../../src/core/enums/city-game';
import { safeAdd } from '../../../src/core/util/decimals';
import type { Clock } from '../../clock';
import { Refusal } from '../../refusal';
import type { Buffs } from '../days/buffs';
import { resItems } from '../goods/goods';
import { Warehouses, amountIn } from '../goods/warehouses';
import { Company, Production, productPower } from './companies';
import { type Line, linesOf } from './company-configs';

/** More hands make a cycle shorter, down to a third of it. */
const cycleTime = (cycleS: number, power: number) => Math.round(Math.max(cycleS / 3, cycleS / (1 + power / 200)));
/** A new company's first run: whoever learns the game waits for it. */
const firstCycleS = 60;

/** Power that running lines have set aside. In the normal mode every line has all of it. */
export const usedPower = ({ mode, productions }: Company) =>
  mode === CompanyMode.PVE
    ? 0
    : productions.reduce((sum, { state, power }) => (state === ProductState.Producing ? sum + power : sum), 0);

export class Productions {
  private count = 0;
  constructor(
    private readonly clock: Clock,
    private readonly warehouses: Warehouses,
    private readonly buffs: Buffs,
  ) {}

  start(company: Company, lineId: number, power = 0) {
    const line = linesOf(company).find(({ id }) => id === Number(lineId));
    if (!line) throw new Refusal(2081, '公司没有这条生产线');
    this.stop(company, lineId);
    if (company.mode === CompanyMode.PVP) {
      const free = productPower(company) - usedPower(company);
      if (!(Number.isInteger(power) && power > 0 && power <= free))
        throw new Refusal(2082, '生产力不足或未设置生产力！');
    }
    const production = company.productions.find(known => known.line === line) ?? this.add(company, line);
    Object.assign(production, { state: ProductState.Producing, power });
    this.begin(company, production);
  }
  private add(company: Company, line: Line): Production {
    const production = {
      id: ++this.count,
      line,
      state: ProductState.Stop,
      turn: 0,
      settledS: 0,
      cycleS: 0,
      runs: 0,
      made: [],
      power: 0,
    };
    company.productions.push(production);
    return production;
  }
  stop(company: Company, lineId: number) {
    const production = company.productions.find(({ line }) => line.id === Number(lineId));
    if (production) production.state = ProductState.Stop;
  }
  /** Somebody has left: lines for whose power nobody stands any more stop, the last ones first. */
  fitPower(company: Company) {
    for (const production of [...company.productions].reverse())
      if (usedPower(company) > productPower(company)) production.state = ProductState.Stop;
  }
  /** Brings what a line has made into the company's warehouse. */
  collect(company: Company, production: Production) {
    const desc = `收取产出：${production.line.name}`;
    this.warehouses.move(this.warehouses.system, company.house, production.made, desc, TransferEventCode.PRODUCT_GRANT);
    Object.assign(production, { runs: 0, made: [] });
  }

  /** Ends the running cycles at once. */
  hurry(company: Company) {
    for (const production of company.productions.filter(({ state }) => state === ProductState.Producing)) {
      this.finish(company, production);
      this.begin(company, production);
    }
  }

  private begin(company: Company, production: Production) {
    const power = company.mode === CompanyMode.PVP ? production.power : productPower(company);
    const cycleS = company.hasProduced ? cycleTime(production.line.cycleS, power) : firstCycleS;
    const turn = production.turn + 1;
    Object.assign(production, { turn, cycleS, settledS: this.clock.nowS });
    this.clock.after(cycleS * 1000, () => {
      // Switched off, or switched on again, in the meantime.
      if (production.state !== ProductState.Producing || production.turn !== turn) return;
      if (power > 0) this.finish(company, production);
      this.begin(company, production);
    });
  }

  /** A run uses its materials when it ends; without them, or without room for more, nothing is made. */
  private finish(company: Company, production: Production) {
    const { line, runs, made } = production;
    const uses = resItems(line.productCostStr);
    const open = company.rentEndTimeS > this.clock.nowS && runs < line.maxCollectFrequency;
    if (!open || uses.some(({ id, num }) => amountIn(company.house, id) < num)) return;
    const desc = `生产消耗：${line.name}`;
    this.warehouses.move(company.house, this.warehouses.system, uses, desc, TransferEventCode.PRODUCT_DEDUCT);
    // A general manager doubles what a company makes in the competitive mode.
    const times = company.mode === CompanyMode.PVP && company.proManagerId > 1 ? 2 : 1;
    const buffs = this.buffs.of(StoreHouseType.Company, company.id);
    const harvest = times * (1 + buffs.reduce((sum, { harvest = 0 }) => sum + harvest, 0));
    const goods = resItems(line.productResStr).map(({ id, num }) => {
      const waiting = made.find(good => good.id === id)?.num ?? 0;
      return { id, num: safeAdd(waiting, Math.round(num * harvest)) };
    });
    Object.assign(production, { runs: runs + 1, made: goods });
    company.hasProduced = true;
  }
}
