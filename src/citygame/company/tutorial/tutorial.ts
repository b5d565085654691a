import { Component, inject, viewChild } from '@angular/core';
import { api } from '../../../core/api';
import { waitForMS } from '../../../core/util/promises';
import { BLKComponent } from '../../../framework/blk-component';
import { CompanyOpeningType, type ResourceRow, RoviVora, SpecialCompanyType } from '../../data';
import { CgGuideWrap } from '../../kit';
import { CompanyFrame, type CompanyHooks, type TutorialRoom } from '../company-frame';
import { CompanyStock } from '../company-stock';
import { Department, buttonOf } from '../departments';
import { type CompanySection, guideIds, sections, sectionsToCome } from './sections';
import { Story } from './story';

const LOOK_MS = 200;
/** How long a section waits for its first button, on a slow network, too; while a box is open, nothing counts. */
const PATIENCE_MS = 15_000;

/**
 * Leads a new player through his farm, from the founding to the first sale. The server keeps which sections are done,
 * so after whatever ends one (a refusal, another page) the player is free, and the next load goes on with the next one.
 */
@Component({
  selector: 'company-tutorial',
  imports: [CgGuideWrap],
  template: '<cg-game-guide (textclick)="guide?.answered()" (pitchclick)="guide?.answered()" />',
})
export class CompanyTutorial extends BLKComponent implements CompanyHooks, TutorialRoom {
  /** The section that runs, or ran last. */
  guide?: Story;
  private readonly frame = inject(CompanyFrame);
  private readonly stock = inject(CompanyStock);
  private readonly overlay = viewChild.required(CgGuideWrap);
  /** Only the newest choice of a section counts, and none after the player has left. */
  private choice = 0;
  /** What the player hasn't seen yet, as of the last load. */
  private toCome?: Promise<CompanySection[]>;
  /** The first sale is next, and there is nothing to sell yet. */
  private awaitsHarvest = false;

  constructor() {
    super();
    this.frame.tutorial = this;
    this.frame.join(this);
  }
  protected override onInit() {
    this.addEventListener('resize', () => this.guide?.resized());
  }
  protected override onDestroy() {
    this.left();
  }
  loaded() {
    void this.initGuide();
  }
  stocked() {
    if (this.awaitsHarvest && this.harvest) void this.initGuide();
  }
  left() {
    this.choice++;
    this.awaitsHarvest = false;
    this.guide?.leave();
  }

  /** Goes on with what the player hasn't seen yet. */
  async initGuide() {
    if (this.guide?.running || !this.isPupil) return;
    const choice = ++this.choice;
    this.awaitsHarvest = false;
    this.toCome = this.askSections();
    for (const name of await this.toCome) {
      if (choice !== this.choice || !(await this.mayBegin(name, choice))) return;
      const story = (this.guide = new Story(this.overlay(), sections[name].id, this.host.parentElement!));
      story.start();
      await this[name](story);
      if (!story.running) return;
      story.end();
    }
  }
  private async askSections() {
    const { result } = await api.cityGameSystem.getGuide({ guideIds });
    const { isFounded, source } = this.frame;
    return sectionsToCome(result?.noFinishGuideIds ?? [], isFounded ? source.level : 0);
  }
  async congratulates() {
    return this.isPupil && !!(await this.toCome)?.includes('deposit');
  }
  /** Who is about to found a farm, or has founded it and may do everything there. */
  private get isPupil() {
    const { isFounded, roles, source } = this.frame;
    const isAtWork = roles.isBoss && source.state === CompanyOpeningType.open;
    return source.id === SpecialCompanyType.farm && (!isFounded || isAtWork);
  }
  /** What the farm can sell: its rice, if there is some. */
  private get harvest(): ResourceRow | undefined {
    const goods = (this.stock.held ?? []).filter(({ canSell, remainNum }) => canSell && remainNum >= 1);
    return goods.find(({ resId }) => resId === RoviVora.ResId.newRice) ?? goods[0];
  }
  /** Once its first button is there, and no box of the player's lies over it. */
  private async mayBegin(name: CompanySection, choice: number) {
    this.awaitsHarvest = name === 'sell' && !this.harvest;
    if (this.awaitsHarvest) return false;
    const page = this.host.parentElement!;
    let waited = 0;
    while (waited < PATIENCE_MS && choice === this.choice) {
      const isCovered = !!page.querySelector('x-box');
      if (!isCovered && page.querySelector(`[data-control="${sections[name].first}"]`)) return true;
      await waitForMS(LOOK_MS);
      if (!isCovered) waited += LOOK_MS;
    }
    return false;
  }

  private async create(story: Story) {
    void story.finish();
    await story.tap('found');
    story.end(); // he may fill in the form, leave it or fail: the first load of the new farm goes on
    void this.frame.founding?.createBtnHandle();
  }
  private async deposit(story: Story) {
    await story.read(
      '恭喜你完成了商业帝国第一块版图，游戏的玩法分为普通模式和拓市模式，90%的生产型企业都需要从普通模式开始，升到6级才可以开启拓市模式，纯零售的企业1级就直接进入拓市模式，拓市模式下，你将面对残酷的自由市场竞争，你所生产的产品有可能由于成本，竞争等因素卖不出去，也有可能采购不到原材料而无法开工，总之，有难度！',
    );
    await story.read('我们先来了解一下公司资金是怎么流通的吧。');
    void story.finish();
    await story.tap(buttonOf(Department.finance));
    this.frame.changeSlides(Department.finance);
    await story.tap('deposit-2');
    await story.read(
      '企业的资金和个人资金应该有效隔离，点击【财务部】，选择【注资】，前期可以少量注入一些资金，不够了随时可以再【注资】',
    );
    await story.tap(buttonOf(Department.staff));
  }
  private async employ(story: Story) {
    void story.finish();
    this.frame.changeSlides(Department.staff);
    await story.read('企业有了资金，即可在【人事部】招聘员工。');
    await story.tap('recruit');
    if (!this.frame.may('recruit')) return story.end();
    this.frame.staff?.openRecruitBox();
    await story.tap('hire');
    if (!(await this.frame.staff?.inviteEmployee())) return story.end(); // the box says why
    await story.tap('confirm');
    story.find('confirm')?.click();
    await story.read('万事俱备，只欠东风了。我们去查看生产列表吧。点击【生产部】，选择计划生产的产品。');
    await story.tap(buttonOf(Department.production));
  }
  private async produce(story: Story) {
    void story.finish();
    this.frame.changeSlides(Department.production);
    await story.tap('line-switch');
    if (!(await this.frame.production?.startFirst())) return story.end(); // a notice says why
    await story.read('生产已经开始，生产完成后点击【收取】收取产出的资源。');
    await story.tap('line-collect');
    await story.read('原材料不足时，点击【补充】按钮，选择需要补充的原材料，购买后即可。');
    await story.tap('line-supply');
    story.end();
    this.frame.production?.supplyFirst();
  }
  private async sell(story: Story) {
    void story.finish();
    await story.read('产品生产出来后，可以在【财务部】的背包中，点击物品进行售卖、上架，也可以在【市场部】进行上架。');
    await story.tap(buttonOf(Department.market));
    this.frame.changeSlides(Department.market);
    const { harvest } = this;
    await story.tap(`putaway-${harvest?.resId}`);
    story.end();
    if (harvest) await this.frame.market?.openPutaway(harvest);
  }
}
