/**
 * What the pages of the game are made of. A page holds a box or a card by reference and opens it; lists and rows hand
 * every tap back as an event with the page's own record, which the page may change in place:
 *
 *     <cg-page-wrap>
 *       <page-bar title="仓库" />
 *       <main><cg-warehouse-wrap [list]="cells" (sell)="toSell($event)" /></main>
 *       <cg-popup-s />
 *       <name-link needwrap />
 *     </cg-page-wrap>
 *
 *     private readonly notice = viewChild.required(CgPopupS);
 *     private readonly card = viewChild.required(CgNameLink);
 *
 *     this.notice().openNoticeMsg('购买成功');
 *     this.notice().openConfirm('确定升级公司吗？', () => this.upgrade()); // busy until that has ended
 *     this.card().openResDesc(resId, true);
 */

// Frame, boxes and cards
export { CgPageWrap } from './page-wrap';
export { CgPopupS, type PopupButton, type PopupOptions } from './popup/popup-s';
export { CgPopup } from './popup/popup';
export { CgNameLink } from './name-card/name-link';
export { CgGuideWrap } from './guide/guide-wrap';
export { type Find, Pointer, settled } from './guide/pointer';
export { GuideSection } from './guide/section';
export { type Appointment, CgLetter, appointmentOf } from './letter/letter';
export { CgGains } from './gains/gains';
export { CgGainTiles, type Gain, gainOf } from './gains/gain-tiles';
export { CgCount } from './gains/count';
export { CgChoices } from './choices';
export { hasNews } from './red-dots';

// Resources: one as a tile, a warehouse, goods to trade, and what something costs
export { CgWarehouseSolt, type SlotInfo } from './warehouse/warehouse-solt';
export { CgWarehouseWrap } from './warehouse/warehouse-wrap';
export { type BuyBack, sellBack } from './warehouse/buy-back';
export { CgWarehouseItem, type MarketColumns } from './rows/warehouse-item';
export type { SortRequest } from './rows/sort-request';
export { CgCostList } from './cost/cost-list';
export { CgMoneyMark } from './money-mark';
export { CgStepper } from './stepper';
export { CgRetry } from './retry';

// Rows of lists
export { CompanyTiles } from './rows/company-tiles';
export { CgPropList, isForOthers } from './name-card/prop-list';
export { CgContractItem } from './rows/contract-item';
export { CgLoanItem } from './rows/loan-item';
export { CgRankItem, type RankRow } from './rows/rank-item';
export { CgThing, type Thing, companyThing, goodThing, personThing } from './rows/thing';
export { CgFriendItem, type FriendAction, type FriendRow } from './rows/friend-item';
