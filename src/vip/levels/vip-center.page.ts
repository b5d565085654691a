import { Component } from '@angular/core';
import type { UserInfoRecord } from '../../core/api/user';
import { CommonData } from '../../core/data/common-data';
import type { DeepReadonly } from '../../core/data/data-item';
import { TokenData } from '../../core/data/token-data';
import { TokenType } from '../../core/enums/token-type';
import { UserData } from '../../core/data/user-data';
import { VIPData } from '../../core/data/vip-data';
import { faceUrl, pictureData } from '../../core/media/picture-data';
import { Failure } from '../../core/rpc/failure';
import { safeSub } from '../../core/util/decimals';
import { hidePhone } from '../../core/util/texts';
import { BLKComponent } from '../../framework/blk-component';
import { pageHelp } from '../../framework/page-help';
import { pageParams } from '../../framework/pages';
import { Reading } from '../../framework/reading';
import { BlkHeaderComponent } from '../../framework/widgets/blk-header.component';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';
import { StateComponent } from '../../framework/widgets/state.component';
import { ModalPage, ShoppingType } from '../../wallet';
import { LevelPrice, Levels, priceOf, suggestedLevel } from './prices';

/** The nine VIP levels: what each grants, and what it costs to move up. */
@Component({
  selector: 'page-vip-center',
  imports: [BlkHeaderComponent, PageWrapComponent, StateComponent],
  templateUrl: './vip-center.page.html',
  styleUrl: './vip-center.page.css',
})
export class VipCenterPage extends BLKComponent {
  override pageName = 'VipCenterPage';
  /** `justShow` opens the player's own level instead of the one to buy next. */
  readonly params = pageParams<{ justShow?: boolean } | undefined>();
  readonly VIPData = VIPData.inst;
  readonly tabs = Array.from({ length: 9 }, (_, level) => (level ? VIPData.inst.nameForLevel(level) : '青铜会员'));

  user?: Readonly<UserInfoRecord> | null;
  userPhone = '';
  userIcon = '';
  readonly reading = new Reading();
  vip_level = 0;
  vipPrivileges: { url: string; name: string; type: number }[] = [];
  /** What each kind of privilege means. */
  VIPPermission?: DeepReadonly<Record<string, { des: string }>>;
  /** The chosen level's own; without it there is nothing to buy. */
  price?: LevelPrice;
  readonly readingPrice = new Reading();
  private levels: Levels = [];

  protected override onInit() {
    this.listenTo(UserData.inst.userInfo.onUpdatedEvent, user => this.onUser(user));
    void this.initAll();
    CommonData.inst.commonConfig.getData().then(config => (this.VIPPermission = config?.vipPermiss), console.error);
  }
  /** Back from the sign-in page, or from a page that could change what failed before. */
  willEnter() {
    if (this.reading.failure) void this.initAll();
  }

  get vip_now_level() {
    return this.user?.vipLevel ?? 0;
  }
  get showBuy() {
    return this.vip_level > this.vip_now_level;
  }

  initAll() {
    return this.reading.run(
      async () => {
        const user = await pageHelp.userInfoOrToLoginPage();
        if (!user) throw Failure.forPlayers('登录后可以查看会员等级');
        const levels = (await VIPData.inst.getVIPList()) ?? [];
        const types = [...new Set(levels.map(({ type }) => type))];
        const held = this.params?.justShow ? [] : await TokenData.inst.getUserTokenListByTokenTypes(types);
        return { user, levels, held };
      },
      ({ user, levels, held }) => {
        const balanceOf = (type: number) => Number(held.find(token => token.type === type)?.balance ?? 0);
        this.levels = levels;
        this.showUser(user);
        const own = this.vip_now_level;
        this.clickVIPBtn(this.params?.justShow ? own : suggestedLevel(levels, own, balanceOf));
      },
    );
  }
  private showUser(user: Readonly<UserInfoRecord>) {
    this.user = user;
    this.userPhone = hidePhone(user.phone);
    this.userIcon = faceUrl(user.headImg);
  }
  private onUser(user: Readonly<UserInfoRecord> | null | undefined) {
    if (!user || !this.user) return;
    const before = this.vip_now_level;
    this.showUser(user);
    if (this.vip_now_level !== before) this.clickVIPBtn(this.vip_now_level);
  }

  clickVIPBtn(level: number) {
    this.vip_level = level;
    this.setTimeout(() => this.showTab(), 0);
    void this.loadPrice();
    const permissions = this.levels.find(record => record.level === level)?.vipPermission ?? [];
    this.vipPrivileges = permissions.map(({ type, bz, iconImg }) => ({
      url: pictureData.getPicture(iconImg),
      name: bz,
      type,
    }));
  }
  loadPrice() {
    this.price = undefined;
    return this.readingPrice.run(
      async () => (this.showBuy ? priceOf(this.levels, this.vip_now_level, this.vip_level) : undefined),
      price => (this.price = price),
    );
  }
  saved({ full, price }: LevelPrice) {
    return safeSub(full, price);
  }
  private showTab() {
    this.host.querySelector('[aria-selected=true]')?.scrollIntoView({ inline: 'nearest', block: 'nearest' });
  }

  /** The sheet asks for the price that stands here. */
  clickBuyVIP() {
    const { price: shown, vip_level } = this;
    if (!shown) return;
    const { price, full, type } = shown;
    const saved = this.saved(shown);
    void ModalPage.inst.openModal({
      shopping_title: `${VIPData.inst.nameForLevel(vip_level)}购买`,
      shopping_type: ShoppingType.VipLevel,
      vip_level,
      money: saved > 0 ? full : price,
      discount: saved > 0 ? [{ term: '升级会员,节省', count: saved }] : [],
      priceNow: () => this.priceNow(vip_level, type),
      payTokenType: TokenType[type] as keyof typeof TokenType,
      sourceFrom: 'upgradeVIP',
    });
  }
  /** Of that level, for what the player has by now. */
  private async priceNow(level: number, type: TokenType) {
    const [levels, user] = await Promise.all([
      VIPData.inst.VIPInfo.getData(true),
      UserData.inst.userInfo.getData(true),
    ]);
    this.levels = levels ?? [];
    void this.loadPrice();
    const now = await priceOf(this.levels, user?.vipLevel ?? 0, level);
    if (now.type !== type) throw new Failure('价格已更新，请返回后重新确认');
    return now.price;
  }

  toDescription() {
    void pageHelp.push('VipDescriptionPage');
  }
  goUserInfoCenter() {
    void pageHelp.push('UserInfoPage');
  }
}
