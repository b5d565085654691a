import { Injectable } from '@angular/core';
import type { CompanyConfig, CompanyDetail } from '../../core/api/city-game-company';
import type { Deed } from '../../framework/deed';
import { Frame } from '../../framework/frame';
import { pageHelp } from '../../framework/page-help';
import {
  type CompanyItem,
  CompanyOpeningType,
  type CostRow,
  type ResourceRow,
  RoviVora,
  SpecialCompanyType,
} from '../data';
import type { CgNameLink, CgPopupS } from '../kit';
import { Department } from './departments';
import { type CompanyAction, type Standing, noRoles, refusalOf } from './standing';
import { wanted } from './wanted';

/**
 * How the company screen is put together
 *
 * The page (company.page.ts) is the house: header, the plan of the departments, and one slide for each of them. A
 * department is a component of its own in a folder of its own; it stands as an element in company.page.html, imports no
 * other one, loads what it shows by itself and says by itself when that fails. Nothing else waits for it.
 *
 *     export class CompanyStaff extends BLKComponent implements CompanyHooks {
 *       readonly frame = inject(CompanyFrame);
 *       constructor() { super(); this.frame.join(this); }
 *       loaded() { void this.getMyEmployee(); }
 *
 * What they share has one owner each:
 * - CompanyFrame (here): the company itself, what the player is to it, notices, and the way from slide to slide.
 *   `if (!frame.may('recruit')) return;` tells the player why not; standing.ts has the rules.
 * - CompanyLoader (company-loader.ts): `updateAll()` after whatever changes the company, its money and its people.
 * - CompanyStock (company-stock.ts): its warehouse and its money; `refresh()` after whatever moves goods or money.
 * - A department, for what only it knows; others reach it through the frame (`frame.production?.restProduct`).
 *
 * A call that sends something goes through a Deed; `worded` (worded.ts) says which role a refused one asks for.
 */
export interface CompanyHooks {
  /** The company stands, loaded anew: at every entry, and after `updateAll()`. Who joins later hears of it, too. */
  loaded?(): void;
  /** Its goods and money were loaded anew. */
  stocked?(): void;
  /** Another page covers the screen: timers stop, and boxes that are still to come stay away. */
  left?(): void;
}

/** Before the founding. */
export interface FoundingRoom {
  createBtnHandle(): Promise<void>;
}
export type BankTexts = Record<
  'flowAmount' | 'sumLoanAmount' | 'canLoanAmount' | 'customerSaveAmount' | 'noMoveAmount',
  string
>;
export interface BankRoom {
  /** The bank's figures for its owner, once they are known. */
  readonly bankData?: BankTexts;
}
export interface ProductionRoom {
  /** Productive power that no line has taken. */
  readonly restProduct: number;
  startFirst(): Promise<boolean>;
  /** To the materials of the first line. */
  supplyFirst(): void;
}

export interface MarketRoom {
  /** Puts a good of the warehouse on sale. */
  openPutaway(row: ResourceRow): Promise<void>;
}

export interface StaffRoom {
  openRecruitBox(): void;
  /** Hires with what stands in the box; says whether somebody has come. */
  inviteEmployee(): Promise<boolean>;
}

export interface TutorialRoom {
  /** Whether the tutorial is about to congratulate the player on the company. */
  congratulates(): Promise<boolean>;
}

/** What the company screen's rooms share. */
@Injectable()
export class CompanyFrame extends Frame<CompanyHooks> {
  founding?: FoundingRoom;
  production?: ProductionRoom;
  bank?: BankRoom;
  market?: MarketRoom;
  staff?: StaffRoom;
  tutorial?: TutorialRoom;
  /** The notice box and the resource card, set by the page. */
  popupsNotices?: CgPopupS;
  nameLink?: CgNameLink;

  /** The company type at the company's level; before the founding at level 1. `source.player` is the company. */
  source!: CompanyItem;
  /** The next level; nothing: there is none yet. */
  next?: CompanyConfig;
  /** The company as the server last described it; nothing until then, and before the founding. */
  detail?: CompanyDetail;
  roles = noRoles;
  redDots = { manage: false };
  /** The slide on show. */
  mettingNum = Department.overview;
  /** The player has been away from the screen. */
  leaved = false;

  get isFounded() {
    return this.source.state !== CompanyOpeningType.unaware;
  }
  get isBankCompany() {
    return this.source.id === SpecialCompanyType.bank;
  }
  get playerCompanyId() {
    const { player } = this.source;
    return player?.playerCompanyId ?? player?.id ?? 0;
  }
  get companyMode() {
    return this.source.player?.mode ?? this.source.unawareMode ?? RoviVora.CompanyMode.PVE;
  }
  /** The competitive mode, with a general manager and power for each line. */
  get isPvp() {
    return this.companyMode === RoviVora.CompanyMode.PVP;
  }
  get managerName() {
    return this.detail ? this.detail.proManagerName || '暂无总经理' : '--';
  }
  get maxMembers() {
    return this.source.robotNum ?? 0;
  }

  override join(room: CompanyHooks) {
    super.join(room);
    if (this.detail) queueMicrotask(() => room.loaded?.());
  }

  /** Whether the player may do something now; tells him why not. */
  may(action: CompanyAction): boolean {
    const isKnown = !!this.detail || !this.isFounded;
    const refusal = isKnown ? refusalOf(action, this.standing) : '公司信息还在加载，请稍后再试';
    if (refusal) this.openNoticeMsg(refusal);
    return !refusal;
  }
  private get standing(): Standing {
    const { state, level } = this.source;
    const isFull = (this.detail?.robotNum ?? 0) >= this.maxMembers;
    const hasNext = !!this.next?.resCosts?.length; // one without a cost isn't open yet
    return { ...this.roles, state, level, hasNext, isFull };
  }

  /** A notice with "确定". Questions go to `popupsNotices` itself. */
  openNoticeMsg(msg: string, title?: string) {
    this.popupsNotices?.openNoticeMsg(msg, title);
  }
  tellFault(deed: Deed, what: string, title?: string) {
    this.popupsNotices?.tellFault(deed, what, title);
  }

  /** To the market for a good; for a row of a cost with what is still missing of it. */
  buyItem(row: Partial<CostRow>) {
    if (!this.may('buy')) return;
    void pageHelp.push(
      'CityGameTradePage',
      this.isFounded
        ? { ...wanted(row), ...this.trader }
        : { ...wanted(row), type: RoviVora.TradeType.Retailsale, formPerson: true },
    );
  }
  /** The company as the market's pages take it. */
  get trader() {
    const { id, level } = this.source;
    return { companyId: this.playerCompanyId, companyConfigId: id, companyLv: level };
  }

  changeSlides(department: Department) {
    if (!this.isFounded) return;
    if (this.isBankCompany && department === Department.staff) return this.openNoticeMsg('银行该部门未开放');
    this.mettingNum = department;
  }
}
