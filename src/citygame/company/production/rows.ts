import type { CompanyProduction, ProductionConfig } from '../../../core/api/city-game-company';
import { safeDiv, safeMul, safeSub } from '../../../core/util/decimals';
import { toFixed } from '../../../core/util/numbers';
import { NewProductionState, type ResourceRow, RoviVora, cityGameMethod } from '../../data';

const { close, notenough, overload, remain, underway } = NewProductionState;

/** One line that the company's type offers, with its resources. */
export interface ProductionLine {
  config: ProductionConfig;
  /** What a run makes, without waste; the amount is what waits to be collected. */
  products: ResourceRow[];
  /** What a run needs. */
  recipe: ResourceRow[];
}

export interface ProductionRow {
  title: string;
  state: NewProductionState;
  productionConfig: ProductionConfig;
  /** Whole runs that the stock allows; nothing while that isn't known. */
  inventory?: number;
  products: ResourceRow[];
  /** The server's record; a line that never ran has none. */
  instance?: CompanyProduction;
  countdown: string;
  /** In percent, 2 to 98: something is to be seen, and nothing is done before the server says so. */
  progress: number;
  /** Something waits to be collected. */
  take: boolean;
}

/** What of the company decides how its lines do. */
export interface Works {
  isOpen: boolean;
  isPvp: boolean;
  /** Of all employees. */
  productPower: number;
}

const SHORTEST_CYCLE_S = 10;
/** A run is shown to begin so long after the last settlement. */
const SETTLING_S = 5;
const [least, most] = [2, 98];

export const isOn = ({ state }: Pick<ProductionRow, 'state'>) => state > remain;

/** The rows of all lines, those that run or ask for something first. */
export const productionRows = (
  lines: ProductionLine[],
  productions: CompanyProduction[],
  stock: ResourceRow[] | undefined,
  works: Works,
  nowS: number,
): ProductionRow[] =>
  lines
    .map(line => {
      const found = productions.find(({ productionConfigId }) => productionConfigId === line.config.id);
      return rowOf(line, found && timed(found, nowS), stock, works, nowS);
    })
    .sort((a, b) => b.state - a.state);

const timed = (production: CompanyProduction, nowS: number): CompanyProduction => ({
  ...production,
  realCycleS: Math.max(production.realCycleS, SHORTEST_CYCLE_S),
  latestSettleMentTimeS:
    production.latestSettleMentTimeS > 0 ? Math.min(production.latestSettleMentTimeS + SETTLING_S, nowS) : 0,
});

function rowOf(
  { config, products, recipe }: ProductionLine,
  instance: CompanyProduction | undefined,
  stock: ResourceRow[] | undefined,
  works: Works,
  nowS: number,
): ProductionRow {
  const inventory = stock && cityGameMethod.canProducetTime(stock, recipe);
  const waiting = cityGameMethod.parseResStr(instance?.waitCollectRes);
  const state = stateOf(config, inventory, instance);
  return {
    title: config.name,
    state,
    productionConfig: config,
    inventory,
    products: products.map(row => ({ ...row, remainNum: waiting.find(({ id }) => id === row.resId)?.num ?? 0 })),
    instance,
    take: (instance?.waitCollectFrequency ?? 0) >= 1 && waiting.length > 0,
    ...clockOf(state, works, instance, nowS),
  };
}

function stateOf(config: ProductionConfig, inventory?: number, instance?: CompanyProduction): NewProductionState {
  const waiting = instance?.waitCollectFrequency ?? 0;
  if (instance?.state !== RoviVora.ProductState.Producing) return waiting > 0 ? remain : close;
  if (config.maxCollectFrequency > 0 && waiting >= config.maxCollectFrequency) return overload;
  return inventory !== 0 && instance.latestSettleMentTimeS > 0 ? underway : notenough;
}

/** The text beside the bar, and how far the bar has come. */
export function clockOf(
  state: NewProductionState,
  { isOpen, isPvp, productPower }: Works,
  instance: CompanyProduction | undefined,
  nowS: number,
): Pick<ProductionRow, 'countdown' | 'progress'> {
  if (!isOpen) return { countdown: '停业中', progress: least };
  // In the normal mode lines have no power of their own: the company's works for all of them.
  const power = isPvp ? (instance?.productPower ?? 0) : productPower;
  if (isOn({ state }) && power <= 0) return { countdown: '没有生产力', progress: least };
  if (state === overload) return { countdown: '请收取生产的资源', progress: most };
  if (state === notenough) return { countdown: '资源不足', progress: least };
  return state === underway && instance ? getNewProdceTime(instance, nowS) : { countdown: '尚未开始', progress: least };
}

/** How far a run has come by now. */
export function getNewProdceTime(
  { latestSettleMentTimeS, realCycleS }: Pick<CompanyProduction, 'latestSettleMentTimeS' | 'realCycleS'>,
  nowS: number,
): { countdown: string; progress: number } {
  const done = toFixed(safeDiv(safeSub(nowS, latestSettleMentTimeS), realCycleS), 4);
  const progress = Math.min(most, Math.max(least, toFixed(safeMul(done, 100), 2)));
  return { progress, countdown: cityGameMethod.computedCutDown(latestSettleMentTimeS + realCycleS, true, nowS) };
}

/** A run whose time is over: the server will have something to say. */
export const isOver = ({ instance, state }: ProductionRow, nowS: number) =>
  state === underway && !!instance && instance.latestSettleMentTimeS + instance.realCycleS <= nowS;
