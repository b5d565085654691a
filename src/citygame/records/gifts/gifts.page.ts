import { Component, viewChild } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { api } from '../../../core/api';
import { packNow } from '../../../core/data/game-packs';
import { TokenData } from '../../../core/data/token-data';
import { copysome } from '../../../core/util/document';
import { webAddress } from '../../../core/util/web-address';
import { answerOf } from '../../../core/rpc/answer-of';
import { BLKComponent } from '../../../framework/blk-component';
import { ignoreSecondTap } from '../../../framework/box/second-tap';
import { Deed } from '../../../framework/deed';
import { pageHelp } from '../../../framework/page-help';
import { PagedList, pageOf } from '../../../framework/paged-list';
import { atSeenPrice } from '../../../framework/seen-price';
import { PageBarComponent } from '../../../framework/widgets/page-bar.component';
import { PagedScrollComponent } from '../../../framework/widgets/paged-scroll.component';
import { SlidesComponent } from '../../../framework/widgets/slides.component';
import { TabRowComponent } from '../../../framework/widgets/tab-row.component';
import { type CostRow, RoviVora, cityGameMethod, costText } from '../../data';
import { CgCostList, CgGains, CgPageWrap, CgPopup, CgPopupS } from '../../kit';
import { goodsOfCode } from './code-goods';
import { GiftPackRow, toGiftPackRow } from './gift-packs';

const CITY_GAME_ID = 193;
const priceOf = (costs?: CostRow[]) => costText(costs) || '免费';

/** Gift packs to claim for the game's resources, and codes to redeem. */
@Component({
  selector: 'city-game-cdk-logs',
  imports: [
    ...[FormsModule, CgPageWrap, CgPopup, CgPopupS, CgCostList, CgGains],
    ...[PageBarComponent, PagedScrollComponent, SlidesComponent, TabRowComponent],
  ],
  templateUrl: './gifts.page.html',
  styleUrl: './gifts.page.css',
})
export class CityGameCDKLogsPage extends BLKComponent {
  override pageName = 'CityGameCDKLogsPage';
  readonly tabs = ['我的兑换券', '兑换礼包'];
  slideIndex = 0;
  readonly list = new PagedList(30, async ({ pageNum: pageNo, pageSize }) => {
    const { list = [] } = await answerOf(api.game.gamePacksPoolList({ pageNo, pageSize, gameId: CITY_GAME_ID }));
    return pageOf(list, toGiftPackRow);
  });
  /** A key may be a web address to open; whatever else it holds is a code to copy. */
  readonly linkOf = webAddress;

  /** The pack whose claim box is open, and its price. */
  curPacks?: GiftPackRow;
  upCostList?: CostRow[];
  noCosts = '';
  readonly claiming = new Deed({ inForm: true, payment: 'cityPack', what: '领取礼包', pageTells: true });
  CDKvalue = '';
  readonly redeeming = new Deed({ inForm: true });
  private readonly claimBox = viewChild.required(CgPopup);
  private readonly notice = viewChild.required(CgPopupS);
  private readonly gains = viewChild.required(CgGains);

  protected override onInit() {
    void this.list.more();
  }
  /** Coming back from the market: the price stands against what there is now. */
  willEnter() {
    if (this.curPacks) void this.loadCosts(this.curPacks);
  }

  openDesc({ content }: GiftPackRow) {
    this.notice().openNoticeMsg(content, '使用说明');
  }
  copyKeyCode(pack: GiftPackRow) {
    if (!pack.key) return this.openReceivBox(pack);
    pack.copy = copysome(pack.key) ? '复制成功' : '复制失败';
    this.setTimeout(() => (pack.copy = undefined), 2000);
  }

  private openReceivBox(pack: GiftPackRow) {
    this.curPacks = pack;
    this.upCostList = undefined;
    this.claiming.fault = '';
    this.claimBox().open();
    void this.loadCosts(pack);
  }
  async loadCosts(pack: GiftPackRow) {
    const isRetry = !!this.noCosts;
    this.noCosts = '';
    try {
      await this.readCosts(pack);
      if (isRetry) ignoreSecondTap(); // it would claim the pack
    } catch (error) {
      console.error(error);
      if (pack === this.curPacks) this.noCosts = '获取数据失败';
    }
  }
  private async readCosts(pack: GiftPackRow) {
    const costs = await cityGameMethod.matchResUsual(cityGameMethod.parseResStr(pack.costCityGameResStr));
    const rows = costs.length ? await cityGameMethod.assemblyCostRes(costs) : [];
    if (pack === this.curPacks) this.upCostList = rows;
    return priceOf(rows);
  }
  buyItem({ name, id }: CostRow) {
    const type = RoviVora.TradeType.Retailsale;
    void pageHelp.push('CityGameTradePage', { type, search: name, directResId: id, back: true });
  }
  async receivedConfirm() {
    const pack = this.curPacks;
    if (!pack || !this.upCostList) return;
    const changed = () => {
      cityGameMethod.updateResState();
      void this.loadCosts(pack);
    };
    const now = async () => this.readCosts(Object.assign(pack, await packNow(CITY_GAME_ID, pack.id)));
    const send = () => api.game.drawPacks({ poolId: pack.id });
    const done = await this.claiming.run(() => atSeenPrice(priceOf(this.upCostList), now, send), changed);
    if (!done) return;
    pack.key = done.result?.key;
    if (pack === this.curPacks) this.claimBox().close();
    const next = this.linkOf(pack.key) ? '点击【前往】即可使用' : '复制兑换码，到【兑换礼包】兑换后才会到账';
    void this.gains().open(`领取成功！${next}`, [{ name: pack.name, picture: pack.img }]);
  }

  async useCDK() {
    const cdk = this.CDKvalue.trim();
    if (!cdk) return;
    const changed = () => {
      cityGameMethod.updateResState();
      void TokenData.inst.setAllUserTokenModified(); // some codes hold tokens
    };
    const done = await this.redeeming.run(() => api.activity.useCDK({ cdk }), changed);
    if (!done) return;
    if (this.CDKvalue.trim() === cdk) this.CDKvalue = ''; // or he types the next one by now
    const won = done.result?.desc ?? '';
    const { goods, rest } = await goodsOfCode(won).catch(() => ({ goods: [], rest: won })); // the words are enough
    void this.gains().open(`获得奖励：${rest}`, goods, 'CDK兑换');
  }
}
