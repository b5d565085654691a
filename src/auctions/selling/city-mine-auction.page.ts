/*
 * Collects the terms of an auction, asks for confirmation and sends them. init reads the user and
 * the token settings, and starts loading cities and mine pits on the side. The pickers write into
 * item and activeIds, while offer holds the part kept as a draft. dealSubmitClick joins both
 * parts, checks and packs them, and auctionSubmit sends the result and empties the draft. Choosing
 * a token needs configs to be filled first, since the limits for the minutes come from there.
 */
import { Component } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { api } from '../../core/api';
import type { AuctionTokenConfig } from '../../core/api/system-x';
import type { UserInfoRecord } from '../../core/api/user';
import { CommonData } from '../../core/data/common-data';
import { DeviceData } from '../../core/data/device-data';
import { UserData } from '../../core/data/user-data';
import { AuctionItemType, TokenType } from '../../core/enums';
import { Failure, failureText } from '../../core/rpc/failure';
import { oneHourMS } from '../../core/util/time';
import { BLKComponent } from '../../framework/blk-component';
import { Deed } from '../../framework/deed';
import { draftFor, storeDrafts } from '../../framework/draft';
import { pageHelp } from '../../framework/page-help';
import { Reading } from '../../framework/reading';
import { pageParams } from '../../framework/pages';
import { BlkHeaderComponent } from '../../framework/widgets/blk-header.component';
import { NumberInput } from '../../framework/widgets/number-input.directive';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';
import { StateComponent } from '../../framework/widgets/state.component';
import { pickFrom } from '../../framework/widgets/pickers/pick';
import { Icon } from '../../theme/icon';
import { OwnPlace, myCities, myMinePits } from './own-places';
import { RulesComponent } from './rules.component';
import { Choices, allowed, choicesOf, comingMoment, daysOf, missingIn, momentAt, newOffer, packItem } from './terms';

type Kind = Choices['type'];
/**
 * Both ends are included: upTo(12) gives 1 to 12 for months, upTo(23, 0) gives the 24 hours from
 * 0.
 */
const upTo = (last: number, first = 1) => Array.from({ length: last - first + 1 }, (_, i) => first + i);
const options = (values: number[], unit: string) => values.map(value => ({ value: `${value}`, text: value + unit }));

/** Puts one of the player's cities or mine pits up for auction. What is sent can't be taken back. */
@Component({
  selector: 'page-city-mine-auction',
  imports: [BlkHeaderComponent, FormsModule, Icon, NumberInput, PageWrapComponent, RulesComponent, StateComponent],
  templateUrl: './city-mine-auction.page.html',
  styleUrl: './city-mine-auction.page.css',
})
export class CityMineAuctionPage extends BLKComponent {
  override pageName = 'CityMineAuctionPage';
  readonly params = pageParams<{ code?: string } | undefined>();
  /**
   * init also goes through these to load the places of each kind.
   */
  readonly kinds: { type: Kind; name: string }[] = [
    { type: AuctionItemType.mine, name: '城市' },
    { type: AuctionItemType.minePit, name: '矿井' },
  ];
  readonly dates: { label: string; key: 'startDate' | 'endDate' }[] = [
    { label: '开始时间', key: 'startDate' },
    { label: '结束时间', key: 'endDate' },
  ];
  readonly selling = new Deed({ name: 'sellItemAtAuction', payment: 'auctionItem' });
  me?: Readonly<UserInfoRecord> | null;
  configs: readonly AuctionTokenConfig[] = [];
  readonly reading = new Reading();
  /** The player's own, by kind; none while they aren't known. */
  places: Partial<Record<Kind, OwnPlace[]>> = {};
  placesFailure: Partial<Record<Kind, string>> = {};
  /** A city and a mine pit may have the same id. */
  readonly activeIds: Partial<Record<Kind, number>> = {};
  /** Waits for him when he leaves; times and lengths are chosen anew. */
  readonly offer = draftFor(`auction ${this.params?.code ?? ''}`, newOffer);
  /**
   * Starts with an auction from one hour to twelve hours from now by the server's clock. The two
   * lengths of 0 are passed through allowed() as soon as init has chosen a token.
   */
  readonly item: Choices = {
    type: AuctionItemType.minePit,
    tokenType: TokenType.QXS,
    startDate: momentAt(DeviceData.inst.timeOfServerMS() + oneHourMS),
    endDate: momentAt(DeviceData.inst.timeOfServerMS() + 12 * oneHourMS),
    reduceIntervalM: 0,
    bidCountTimeM: 0,
  };

  get kindName() {
    return this.isCity ? '城市' : '矿井';
  }
  get isCity() {
    return this.item.type === AuctionItemType.mine;
  }
  /**
   * Undefined until init has brought the settings. Afterwards it is found as long as tokenType
   * comes from configs, which both callers of chooseToken see to.
   */
  get config(): AuctionTokenConfig | undefined {
    return this.configs.find(({ tokenType }) => tokenType === this.item.tokenType);
  }
  /**
   * Looked up on each read, so switching the kind brings back what was chosen for that kind, and
   * nothing has to be reset.
   */
  get place(): OwnPlace | undefined {
    return this.places[this.item.type]?.find(({ id }) => id === this.activeIds[this.item.type]);
  }
  /**
   * The order of the checks counts: a chosen place wins over a failure, and a failure over
   * loading. A missing list means that it is still loading, an empty one that the player has none.
   */
  get placeText() {
    const { type } = this.item;
    if (this.place) return this.place.name;
    if (this.placesFailure[type]) return '没有加载到，点这里重试';
    const places = this.places[type];
    if (!places) return '加载中…';
    return places.length ? '请选择' : `您还没有${this.kindName}`;
  }

  protected override onInit() {
    void this.init();
  }
  /** Back from the sign-in page. */
  willEnter() {
    // Reads again only after a failure. The false keeps a player who came back without signing in
    // from being sent there once more.
    if (this.reading.failure) void this.init(false);
  }
  /**
   * The first function reads and may throw; the second takes the settings over. Called again after
   * a failure, it starts from the user anew.
   */
  init(mayAskToSignIn = true) {
    return this.reading.run(
      async () => {
        this.me = await (mayAskToSignIn ? pageHelp.userInfoOrToLoginPage() : UserData.inst.userInfo.getData());
        if (!this.me) throw Failure.forPlayers('登录后可以拍卖自己的城市和矿井');
        // Not waited for: loadPlaces catches its own errors, so a list that fails leaves the rest
        // of the form usable.
        for (const { type } of this.kinds) void this.loadPlaces(type);
        const { auction } = (await CommonData.inst.commonConfig.getData()) ?? {};
        // Also makes sure that configs[0] exists in the function below.
        if (!auction?.items?.length) throw new Failure('现在不能发布拍卖，请稍后再试');
        return auction.items;
      },
      configs => {
        // Has to come before chooseToken, which finds the token's limits through configs.
        this.configs = configs;
        this.chooseToken(configs[0].tokenType);
      },
    );
  }
  private async loadPlaces(type: Kind) {
    // Cleared first, so that during a retry placeText says loading instead of offering another
    // retry.
    this.placesFailure[type] = '';
    try {
      const isCity = type === AuctionItemType.mine;
      const places = await (isCity ? myCities() : myMinePits());
      this.places[type] = places;
      // Preselects the city whose code the page was opened with. ??= leaves a choice made before
      // alone, and a code that isn't among his cities selects nothing.
      if (isCity) this.activeIds[type] ??= places.find(({ code }) => code === this.params?.code)?.id;
    } catch (error) {
      console.error(error);
      this.placesFailure[type] = failureText(error);
    }
  }

  async pickPlace() {
    const { type } = this.item;
    // The same tap that opens the wheel retries after a failure, as placeText tells him to.
    if (this.placesFailure[type]) return this.loadPlaces(type);
    const places = this.places[type] ?? [];
    if (!places.length) return;
    const wheel = places.map(({ id, name }) => ({ value: `${id}`, text: name }));
    const id = await this.pick(`拍卖${this.kindName}`, wheel, this.activeIds[type]);
    // Undefined means closed without an answer. Comparing with it, not testing for truth, lets an
    // id of 0 count.
    if (id !== undefined) this.activeIds[type] = id;
  }
  async pickToken() {
    const wheel = this.configs.map(({ tokenType }) => ({ value: `${tokenType}`, text: TokenType[tokenType] }));
    const tokenType = await this.pick('通证', wheel, this.item.tokenType);
    if (tokenType !== undefined) this.chooseToken(tokenType);
  }
  /**
   * The token is set first, because initIntervalNumbers reads config, which depends on it.
   */
  private chooseToken(tokenType: TokenType) {
    this.item.tokenType = tokenType;
    this.initIntervalNumbers();
  }
  /** Each token has limits of its own. */
  private initIntervalNumbers() {
    const { reduceNumbers, bidCountNumbers } = choicesOf(this.config!);
    this.item.reduceIntervalM = allowed(reduceNumbers, this.item.reduceIntervalM);
    this.item.bidCountTimeM = allowed(bidCountNumbers, this.item.bidCountTimeM);
  }
  async pickMinutes(key: 'reduceIntervalM' | 'bidCountTimeM') {
    const { reduceNumbers, bidCountNumbers } = choicesOf(this.config!);
    const [title, choices] = key === 'bidCountTimeM' ? ['加价时间', bidCountNumbers] : ['降价间隔', reduceNumbers];
    // Closing the wheel without an answer keeps the minutes as they were.
    this.item[key] = (await this.pick(title, options(choices, '分钟'), this.item[key])) ?? this.item[key];
  }
  /**
   * Shows a single wheel. Its values are strings, so the choice goes in as text and comes back as
   * a number; a missing answer is passed on as it is for the callers to check.
   */
  private async pick(title: string, wheel: { value: string; text: string }[], chosen?: number) {
    const answer = await pickFrom({ title, chosen: [`${chosen ?? ''}`], columns: () => [wheel] });
    return answer && Number(answer[0]);
  }
  async pickMoment(title: string, key: 'startDate' | 'endDate') {
    const { month, day, hour, minute } = this.item[key];
    // Read once, so the days offered and the moment made from the answer are reckoned from the
    // same time.
    const nowMS = DeviceData.inst.timeOfServerMS();
    const daysIn = (month: string) => options(upTo(daysOf(Number(month), nowMS)), '日');
    const [months, hours, minutes] = [options(upTo(12), '月'), options(upTo(23, 0), '时'), options(upTo(59, 0), '分')];
    const answer = await pickFrom({
      title,
      chosen: [month, day, hour, minute].map(String),
      // The days depend on the month on the wheel. The answer keeps this order of month, day, hour
      // and minute, which comingMoment gets as numbers.
      columns: ([month]) => [months, daysIn(month), hours, minutes],
    });
    if (answer) this.item[key] = comingMoment(answer.map(Number), nowMS);
  }
  enableDutch() {
    this.offer.dutch = true;
  }
  disableDutch() {
    this.offer.dutch = false;
  }

  dealSubmitClick() {
    const { place, me } = this;
    if (this.selling.running) return;
    // A copy of both parts; where they share a field, the one in offer wins.
    const terms = { ...this.item, ...this.offer };
    const missing = missingIn(terms, place);
    if (missing || !place || !me) return pageHelp.alertMsg(missing);
    // Packed before the question, so the name he confirms and the item that is sent belong to the
    // same object.
    const item = packItem(terms, place, me.id);
    pageHelp.alert({
      title: `确定拍卖: ${item.name}`,
      buttons: ['再想想', { text: '确认', handler: () => void this.auctionSubmit(item) }],
    });
  }
  private async auctionSubmit(item: ReturnType<typeof packItem>) {
    // the lists of auctions are read anew by themselves
    const done = await this.selling.run(
      () => api.market.sellItemAtAuction({ item }),
      () => undefined,
    );
    // After a failure the offer stays as typed, and he can try again.
    if (!done) return;
    // Empties the same object, since the field is readonly, and does so before storeDrafts, which
    // would otherwise store the terms just sent.
    Object.assign(this.offer, newOffer());
    storeDrafts();
    const goBack = () => void (this.nav?.activePage === this && pageHelp.pop()); // he may have left meanwhile
    // A tap beside the message doesn't close it, so he goes on through the button, whose handler
    // leaves the page.
    pageHelp.alert({
      title: '上架拍卖品成功',
      enableBackdropDismiss: false,
      buttons: [{ text: '确定', handler: goBack }],
    });
  }
}
