/*
 * Runs the production slide: it loads the company's lines and the server's records of them, joins
 * both with the stock into `productList`, and carries out switching and collecting. `initProduct`
 * fills `lines` and `productions`; `show` builds the rows from them, and does so again when
 * `stocked` is called. Between loads a tick each second moves the clocks, and loads anew once a
 * run is over. Typed power is kept apart from the rows, in `powers`, because each rebuild replaces
 * them.
 */
import { Component, inject, viewChild } from '@angular/core';
import { api } from '../../../core/api';
import type { CompanyProduction as Instance } from '../../../core/api/city-game-company';
import { DeviceData } from '../../../core/data/device-data';
import { safeAdd, safeSub } from '../../../core/util/decimals';
import { answerOf } from '../../../core/rpc/answer-of';
import { BLKComponent } from '../../../framework/blk-component';
import { Deed } from '../../../framework/deed';
import { pageHelp } from '../../../framework/page-help';
import { Reading } from '../../../framework/reading';
import { StateComponent } from '../../../framework/widgets/state.component';
import { CityGameData, CompanyOpeningType, type ResourceRow, cityGameMethod } from '../../data';
import { CompanyFrame, type CompanyHooks, type ProductionRoom } from '../company-frame';
import { CompanyLoader } from '../company-loader';
import { CompanyStock } from '../company-stock';
import { worded } from '../worded';
import { CompanyCollected } from './collected';
import { CompanyProductionLine } from './production-line';
import { CompanyRestock } from './restock';
import { type ProductionLine, type ProductionRow, type Works, clockOf, isOn, isOver, productionRows } from './rows';
import { type Power, freePower, whyNotStart } from './power';

const TICK_MS = 1000;
/** After a finished run the server is asked again at most so often, until it has settled the run. */
const LEAST_RELOAD_S = 5;

/** The second slide: the lines that turn materials into goods. A company without lines buys in what it sells. */
@Component({
  selector: 'company-production',
  host: { '[class.bleed]': 'noProducts' },
  imports: [CompanyCollected, CompanyProductionLine, CompanyRestock, StateComponent],
  templateUrl: './production.html',
})
export class CompanyProduction extends BLKComponent implements ProductionRoom, CompanyHooks {
  readonly frame = inject(CompanyFrame);
  /** Nothing until it was loaded once. */
  productList?: ProductionRow[];
  readonly reading = new Reading();
  /** What the manager has typed for lines that are off, by line. */
  readonly powers = new Map<number, Power>();
  /**
   * One deed serves all lines, so while one is being switched `productBtn` turns down taps on the
   * others too.
   */
  readonly switching = new Deed({ inForm: true });
  readonly collecting = new Deed({ inForm: true });
  private readonly loader = inject(CompanyLoader);
  private readonly stock = inject(CompanyStock);
  private readonly collected = viewChild.required(CompanyCollected);
  private lines: ProductionLine[] = [];
  private productions: Instance[] = [];
  /**
   * Server time at which the last load began, whether or not it has ended; `tick` counts its pause
   * from here.
   */
  private loadedS = 0;

  constructor() {
    super();
    this.frame.production = this;
    this.frame.join(this);
    this.setInterval(() => this.tick(), TICK_MS);
  }
  loaded() {
    void this.initProduct();
  }
  /**
   * Only the stock is new, so the rows are worked out again from the lines and records already
   * here.
   */
  stocked() {
    this.show();
  }

  get isOpen() {
    return this.frame.source.state === CompanyOpeningType.open;
  }
  /**
   * False until the first load is through, so that a company isn't taken for one without lines too
   * early.
   */
  get noProducts() {
    return !!this.productList && !this.lines.length;
  }
  /**
   * The power of lines that are on is already in `usedProductPower`, so only what was typed for
   * the others comes off: 100 in all, 60 used and 15 typed leave 25. It goes below 0 when too much
   * was typed.
   */
  get restProduct() {
    const { productPower = 0, usedProductPower = 0 } = this.frame.detail ?? {};
    const off = this.productList?.filter(row => !isOn(row)) ?? [];
    return freePower(
      safeSub(productPower, usedProductPower),
      off.map(row => this.powerOf(row)),
    );
  }
  powerOf({ productionConfig }: ProductionRow): Power {
    return this.powers.get(productionConfig.id) ?? null;
  }

  /**
   * Lines and records are taken over together, once both have come, so that no rows are built from
   * new lines and old records.
   */
  initProduct(): Promise<void> {
    this.loadedS = DeviceData.inst.timeOfServerS();
    const { playerCompanyId } = this.frame;
    return this.reading.run(
      () => Promise.all([this.loadLines(), answerOf(api.cityGameCompany.getCompanyProductions({ playerCompanyId }))]),
      ([lines, { productions = [] }]) => {
        Object.assign(this, { lines, productions });
        // `show` rebuilds only a list that exists; the empty one marks the first load as done.
        this.productList ??= [];
        this.show();
      },
    );
  }
  private async loadLines(): Promise<ProductionLine[]> {
    const { playerCompanyId, source, companyMode } = this.frame;
    const { companyPorductConfigs } = CityGameData.inst;
    const configs = await companyPorductConfigs.getDataByKey(playerCompanyId, source.level, companyMode);
    const named = configs.flatMap(({ productResStr, productCostStr }) => [productResStr, productCostStr]);
    await cityGameMethod.matchResUsual(named.flatMap(cityGameMethod.parseResStr)); // one call for the goods of all lines
    return Promise.all(
      configs.map(async config => {
        // `Promise.all` keeps the order of the texts, so the products come first and the recipe
        // second, whichever lookup ends earlier.
        const [products, recipe] = await Promise.all(
          [config.productResStr, config.productCostStr].map(text =>
            cityGameMethod.matchResUsual(cityGameMethod.parseResStr(text)),
          ),
        );
        return { config, recipe, products: products.filter(row => !cityGameMethod.isWaste(row)) };
      }),
    );
  }
  private show() {
    const now = DeviceData.inst.timeOfServerS();
    if (this.productList)
      this.productList = productionRows(this.lines, this.productions, this.stock.held, this.works, now);
  }
  private get works(): Works {
    return { isOpen: this.isOpen, isPvp: this.frame.isPvp, productPower: this.frame.detail?.productPower ?? 0 };
  }
  private tick() {
    if (!this.isOpen || !this.productList) return;
    const now = DeviceData.inst.timeOfServerS();
    // Writes countdown and progress into the rows as they are; their state and order stay until
    // the next `show`.
    for (const row of this.productList) Object.assign(row, clockOf(row.state, this.works, row.instance, now));
    // A row whose stock allows no run, or isn't known, sets off no reload even when its time is
    // over.
    const settled = this.productList.some(row => row.inventory && isOver(row, now));
    if (settled && now - this.loadedS >= LEAST_RELOAD_S) this.updateProductByCounter();
  }
  /** A run has ended: it has used materials and made goods. */
  private updateProductByCounter() {
    void this.initProduct();
    void this.stock.initResource();
  }

  /** Switches a line on or off; false: it stays as it was. */
  async productBtn(row: ProductionRow): Promise<boolean> {
    if (this.switching.running || !this.frame.may('produce')) return false;
    const start = !isOn(row);
    // In the normal mode the power sent is 0, whatever was typed. Otherwise a start takes the
    // typed power and a stop the power the line runs with, so that as much is given back as was
    // taken.
    const power = this.frame.isPvp ? Number((start ? this.powerOf(row) : row.instance?.productPower) ?? 0) : 0;
    // `restProduct` has this line's typed power taken off already, so a rest of 0 is enough: 40
    // free and 40 typed may start. A stop isn't checked.
    const refusal = start && whyNotStart(this.works, power, this.restProduct);
    if (refusal) this.frame.openNoticeMsg(refusal);
    return !refusal && this.stopProduct(row, !start, power);
  }
  /**
   * Starts a line as well, when `stop` is false. The order carries the opposite flag:
   * `startOrStop` is true for a start.
   */
  private async stopProduct({ productionConfig }: ProductionRow, stop: boolean, productPower: number) {
    const { playerCompanyId } = this.frame;
    const order = { playerCompanyId, productionConfigId: productionConfig.id, startOrStop: !stop, productPower };
    const done = await this.switching.run(
      async () => {
        const { BeginOrEndCompanyProductions } = api.cityGameCompany;
        const answer = await worded('BeginOrEndCompanyProductions', BeginOrEndCompanyProductions(order));
        if (!answer.error) await this.initProduct(); // until the switch has moved, another tap would move it once more
        return answer;
      },
      () => this.switching.unsure && void this.loader.updateAll(),
      productionConfig,
    );
    if (!done) {
      this.frame.tellFault(this.switching, '', '操作失败！');
      return false;
    }
    // The typed power has been used. Left here, it would count against `restProduct` again as soon
    // as the line is off.
    this.powers.delete(productionConfig.id);
    const { usedProductPower = 0 } = this.frame.detail ?? {};
    // The sum is worked out here: with 60 used, starting a line with 15 makes 75, and stopping it
    // makes 60 again.
    this.loader.change({ usedProductPower: safeAdd(usedProductPower, stop ? -productPower : productPower) });
    if (!CityGameData.isGuide) this.frame.openNoticeMsg(stop ? '该生产已停止' : '该生产已开始');
    return true;
  }

  async getProductHandle({ instance, productionConfig, take }: ProductionRow) {
    if (!instance || !take) return;
    // The popup shows this text, known before the call, and not anything from the server's answer.
    const { id: productionId, playerCompanyId, waitCollectRes } = instance;
    const done = await this.collecting.run(
      () => api.cityGameCompany.collectAwaitCollectRes({ productionId, playerCompanyId }),
      () => this.updateProductByCounter(),
      productionConfig,
    );
    if (done) void this.collected().open(waitCollectRes);
    else this.frame.tellFault(this.collecting, '收取失败：');
  }

  /** Sees to it that the first line is on; says whether it is. */
  async startFirst(): Promise<boolean> {
    // Rows are sorted by state, highest first, so this one is on if any line is.
    const [first] = this.productList ?? [];
    // A line that is on must not go through `productBtn`, which would switch it off.
    return !!first && (isOn(first) || this.productBtn(first));
  }
  supplyFirst() {
    const [first] = this.productList ?? [];
    if (first) this.toSupplement(first);
  }
  toSupplement({ productionConfig: conf }: ProductionRow) {
    if (!this.frame.may('restock')) return;
    const { playerCompanyId, roles, source } = this.frame;
    const { id: companyConfigId, level } = source;
    const { hasManage } = roles;
    void pageHelp.push('CityGameCityProductCostPage', { playerCompanyId, conf, hasManage, level, companyConfigId });
  }
  showItem({ resId }: ResourceRow) {
    this.frame.nameLink?.openResDesc(resId);
  }
}
