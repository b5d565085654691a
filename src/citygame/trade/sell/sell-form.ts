import { Component, effect, input, output, viewChild } from '@angular/core';
import { api } from '../../../core/api';
import { failureText } from '../../../core/rpc/failure';
import { safeMul, safeSub } from '../../../core/util/decimals';
import { answerOf } from '../../../core/rpc/answer-of';
import { BLKComponent } from '../../../framework/blk-component';
import { Deed } from '../../../framework/deed';
import { pageHelp } from '../../../framework/page-help';
import { atSeenPrice } from '../../../framework/seen-price';
import { NumberInput } from '../../../framework/widgets/number-input.directive';
import {
  CityGameData,
  ClientGuidePageType,
  ClientTradeType,
  type ResTaxes,
  RoviVora,
  SpecialCompanyType,
  SpecialResType,
  cityGameMethod,
} from '../../data';
import { CgGuideWrap, CgMoneyMark, CgPopupS, CgStepper, CgWarehouseSolt, GuideSection } from '../../kit';
import type { SellParams } from '../params';
import { offerFault } from './offer';

const { coin, diamond } = SpecialResType;

/** Price, money and number of what is to be put on the market, by the player or by a company that he runs. */
@Component({
  selector: 'sell-form',
  imports: [CgGuideWrap, CgMoneyMark, CgPopupS, CgStepper, CgWarehouseSolt, NumberInput],
  templateUrl: './sell-form.html',
  styleUrl: './sell-form.css',
})
export class SellForm extends BLKComponent {
  readonly info = input.required<SellParams>();
  /** What the seller has of it. */
  readonly stock = input.required<number>();
  /** Goods have gone to the market, or nobody knows whether they have. */
  readonly changed = output();

  putawayPrice: number | null = null;
  putawayNumber: number | null = 1;
  putawayCoinType = coin;
  errText = '';
  /** How the company may sell it, and its free productive power; unknown until they are loaded. */
  sellMarket?: ClientTradeType;
  resPower?: number;
  readonly selling = new Deed({ inForm: true, payment: 'listing', what: '上架商品', pageTells: true });
  protected checking = false;
  /** What a sale is taxed with, read anew right before something is put up: a mayor may have changed it. */
  taxes: ResTaxes = {};
  private readonly notice = viewChild.required(CgPopupS);
  private readonly overlay = viewChild.required(CgGuideWrap);
  private tutorial!: GuideSection;

  constructor() {
    super();
    effect(() => (this.putawayNumber = this.putawayNumber && this.upToStock(this.putawayNumber)));
  }
  protected override onInit() {
    if (!this.moneys.includes(coin)) this.putawayCoinType = diamond;
    this.taxes = this.info();
    this.tutorial = new GuideSection(this.overlay(), ClientGuidePageType.putaway);
    this.addEventListener('resize', () => this.tutorial.resized());
    // what fails here is asked again before a sale
    void this.initCompany()
      .catch(console.error)
      .then(() => this.guide());
  }
  protected override onDestroy() {
    this.tutorial.leave();
  }

  /** What it may be sold for. */
  get moneys() {
    const { canPveSell, canPvpSell } = this.info();
    return [...(canPveSell || !canPvpSell ? [coin] : []), ...(canPvpSell ? [diamond] : [])];
  }
  protected readonly nameOf = (money: SpecialResType) => (money === coin ? '金币' : '钻石');
  /** Whole pieces, and no more than there are. */
  protected readonly upToStock = (typed: number) => Math.min(Math.round(typed), Math.floor(this.stock()));
  get isRetail() {
    return !this.info().playerCompanyId || this.sellMarket === ClientTradeType.Retailsale;
  }
  /** A company needs people to sell to everybody; a bank doesn't. */
  get needsPower() {
    const { playerCompanyId, companyConfigId } = this.info();
    return !!playerCompanyId && this.isRetail && companyConfigId !== SpecialCompanyType.bank;
  }
  get costPower() {
    return safeMul(this.putawayNumber ?? 0, this.info().productPower ?? 0);
  }

  protected get lacksPower() {
    return this.costPower > (this.resPower ?? this.costPower);
  }

  /** How the company may sell, and the power that it has left. */
  async initCompany() {
    const { playerCompanyId, companyConfigId = 0, companyLv, resId } = this.info();
    if (!playerCompanyId) return;
    this.sellMarket = await cityGameMethod.getOneTradeLimit(companyConfigId, resId, companyLv, true);
    if (!this.needsPower) return;
    const { companyDetail } = await answerOf(api.cityGameCompany.getCompanyDetailInfo({ playerCompanyId }));
    this.resPower = safeSub(companyDetail?.productPower ?? 0, companyDetail?.usedProductPower ?? 0);
  }

  async checkPutaway() {
    if (this.checking || this.selling.running) return;
    this.checking = true;
    this.errText = '';
    const { playerCompanyId, resId } = this.info();
    const offer = { resId, num: this.putawayNumber, price: this.putawayPrice };
    const [money, cost] = [this.putawayCoinType, this.costPower];
    const failure = await this.initCompany().catch(failureText);
    this.checking = false;
    if (failure) return this.refuse(`上架失败，${failure}`);
    if (this.sellMarket === ClientTradeType.None) return this.refuse('该资源无法进行交易');
    this.errText = offerFault(offer, this.needsPower ? { cost, free: this.resPower! } : undefined);
    if (this.errText) return this.tutorial.end();

    const cityId = CityGameData.inst.userCity.getLocalCityId();
    const tax = () => `${(money === coin ? this.taxes.rate : this.taxes.diamondRate) ?? 0}%交易税`;
    const now = async () => {
      this.taxes = await cityGameMethod.taxesNow(resId);
      return tax();
    };
    const sold = await this.selling.run(
      () =>
        atSeenPrice(tax(), now, () =>
          api.cityGameTrade.sell({
            resItem: { id: resId, num: offer.num! },
            costItem: { id: money, num: safeMul(offer.num!, offer.price!) },
            tradeType: this.isRetail ? RoviVora.TradeType.Retailsale : RoviVora.TradeType.Wholesale,
            cityId,
            ...(playerCompanyId && { playerCompanyId }),
          }),
        ),
      () => {
        cityGameMethod.updateResState(playerCompanyId);
        this.changed.emit();
      },
    );
    if (this.selling.unsure) this.putawayNumber = null; // the button would put up as many once more
    if (!sold) this.refuse(this.selling.faultOf('上架失败，'));
    else if (this.tutorial.running) this.tutorial.say('产品已经上架成功，耐心等候他人来购买。我们现在去看看资产记录吧');
    else this.notice().openNoticeMsg('上架成功！');
  }
  private refuse(why: string) {
    this.tutorial.end();
    this.notice().openNoticeMsg(why);
  }

  /** A new player's first rice: price and number are there, and the finger shows what is left to do. */
  private async guide() {
    if (this.info().resId !== RoviVora.ResId.newRice || !(this.stock() >= 1) || !(await this.tutorial.begins())) return;
    const { productPower = 0 } = this.info();
    const manageable = this.needsPower && productPower ? Math.floor((this.resPower ?? 0) / productPower) : Infinity;
    this.putawayPrice = 10;
    this.putawayNumber = Math.min(this.upToStock(this.stock()), manageable);
    this.tutorial.pointAt(() => this.host.querySelector('[data-control="put-up"]'));
  }
  /** The records show what the sale has moved. */
  async closeGuide() {
    const { playerCompanyId: id } = this.info();
    this.tutorial.end();
    if (await pageHelp.pop()) void pageHelp.push('cityGameLogs', { id });
  }
}
