/*
 * Shows two shelves, offers and requests, as slides with a search text in common but a sort order
 * each. Searching and sorting restart the shelf on show only; the other one catches up in
 * changeSlideTo when its text differs from the confirmed one. The page also leads to the player's
 * own goods, orders and the form for new ones, after making sure that there is a user.
 */
import { Component, viewChildren } from '@angular/core';
import { api } from '../../core/api';
import { UserData } from '../../core/data/user-data';
import { answerOf } from '../../core/rpc/answer-of';
import { BLKComponent } from '../../framework/blk-component';
import { Veil } from '../../framework/box/veil.directive';
import { CommonLoading } from '../../framework/common-loading';
import { pageHelp } from '../../framework/page-help';
import { Reading } from '../../framework/reading';
import { BlkHeaderComponent } from '../../framework/widgets/blk-header.component';
import { Dot } from '../../framework/widgets/dot.directive';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';
import { PagedScrollComponent } from '../../framework/widgets/paged-scroll.component';
import { SlidesComponent } from '../../framework/widgets/slides.component';
import { TabRowComponent } from '../../framework/widgets/tab-row.component';
import { Icon } from '../../theme/icon';
import { GoodsComponent } from '../goods-item.component';
import { GoodsSearchComponent } from '../goods-search.component';
import { Shelf, type SortKey } from './shelf';

/**
 * The lowest `vipLevel` that may publish a request.
 */
const GOLD_VIP = 2;
const sortKeys = (sale: string): { key: SortKey; label: string }[] => [
  { key: 'price', label: '价格' },
  { key: 'numberOfRemain', label: '库存' },
  { key: 'numberOfSale', label: sale },
];

/** The market between players: what they sell on one slide, what they look for on the other. */
@Component({
  selector: 'goods-list',
  imports: [
    ...[BlkHeaderComponent, Dot, GoodsComponent, GoodsSearchComponent, Icon, PageWrapComponent, PagedScrollComponent],
    ...[SlidesComponent, TabRowComponent, Veil],
  ],
  templateUrl: './goods-list.page.html',
  styleUrls: ['../shelf.css', './goods-list.page.css'],
})
export class GoodsListPage extends BLKComponent {
  override pageName = 'GoodsListPage';
  readonly slides = [
    { shelf: new Shelf(false), sortKeys: sortKeys('销量'), end: '更多商品即将上线' },
    { shelf: new Shelf(true), sortKeys: sortKeys('交易量'), end: '更多寻购信息即将上线' },
  ];
  readonly tabs = ['C2C售出', 'C2C求购'];
  /** 1: what is sold, 2: what is wanted. */
  curSlideIndex = 1;
  /** As typed. */
  searchKey = '';
  /** As last confirmed: each slide follows when it is on show. */
  private searched = '';
  showEntrance = false;
  /** Orders wait for the player. */
  canDeal = false;
  private readonly readingOrders = new Reading();
  private readonly boxes = viewChildren(PagedScrollComponent);

  protected override onInit() {
    // The slide on show comes first; the second shelf asks only once the first has finished.
    void this.slides[0].shelf.goods.more().then(() => this.slides[1].shelf.goods.more());
  }
  willEnter() {
    this.showEntrance = false;
    void this.getCanDealOrer();
  }
  willLeave() {
    this.showEntrance = false;
  }
  async getCanDealOrer() {
    // A failed login check counts as not logged in, and the mark for waiting orders stays as it
    // was.
    if (!(await UserData.inst.getIsLogin().catch(() => false))) return;
    await this.readingOrders.run(
      () => answerOf(api.market.getCanDealOrer()),
      ({ len = 0 }) => (this.canDeal = len > 0),
    );
  }

  get slide() {
    // Slides count from 1, the array from 0.
    return this.slides[this.curSlideIndex - 1];
  }
  changeSlideTo(index: number) {
    this.curSlideIndex = index;
    // After a search on slide 1, slide 2 still has the old text and is loaded anew here; going
    // back to slide 1 then keeps its list and position.
    if (this.slide.shelf.searchKey !== this.searched) this.reload();
  }
  search() {
    // Typing alone changes nothing: this copy is what the shelves are compared with and given.
    this.searched = this.searchKey.trim();
    this.reload();
  }
  sort(key: SortKey) {
    this.slide.shelf.sort(key);
    this.reload();
  }
  reload() {
    const { shelf } = this.slide;
    // Has to be set before the restart, because the shelf reads its text and order when it asks
    // for a page.
    shelf.searchKey = this.searched;
    this.boxes()[this.curSlideIndex - 1]?.toTop();
    void shelf.goods.restart();
  }

  changeEntrance() {
    this.showEntrance = !this.showEntrance;
  }
  async toEntrance(entry: 'mine' | 'order' | 'logs') {
    this.showEntrance = false;
    // Without a user the player stays on this page.
    if (!(await this.user())) return;
    if (entry === 'mine') void pageHelp.push('GoodsListMinePage');
    else if (entry === 'order') void pageHelp.push('GoodsOrderDealPage');
    else void pageHelp.push('GoodsOrderListPage', { info: 'buyLogs' });
  }
  async toEdite(type?: 'c2d') {
    const user = await this.user();
    if (!user) return;
    // Only requests need the level; a user without one counts as 0.
    if (type && (user.vipLevel ?? 0) < GOLD_VIP)
      return pageHelp.alert({ subTitle: '温馨提示', message: '会员等级为黄金或以上的用户才能进行QXT交易' });
    // Without a type the parameters are undefined, which the form takes as a new offer.
    void pageHelp.push('GoodsDetailEditPage', type && { type });
  }
  private user() {
    return CommonLoading.inst.showLoading('goodsListUser', () => pageHelp.userInfoOrToLoginPage());
  }
}
