import { Component } from '@angular/core';
import type { GameRecord } from '../../core/api/game';
import { CommonData } from '../../core/data/common-data';
import { GameData } from '../../core/data/game-data';
import { TokenData } from '../../core/data/token-data';
import { UserData } from '../../core/data/user-data';
import { AuthTypeCode } from '../../core/enums/app';
import { pictureData } from '../../core/media/picture-data';
import type { PayRequestBy3rd } from '../../core/partner/partner-bridge';
import { Failure, failureText } from '../../core/rpc/failure';
import { textOf } from '../../core/util/numbers';
import { BLKComponent } from '../../framework/blk-component';
import { ignoreSecondTap } from '../../framework/box/second-tap';
import { WayBack } from '../../framework/box/way-back.directive';
import { CommonAlert } from '../../framework/common-alert';
import { Deed } from '../../framework/deed';
import { pageHelp } from '../../framework/page-help';
import { pageParams } from '../../framework/pages';
import { HtmlWordsPipe } from '../../framework/pipes/html.pipe';
import { isSeenPrice } from '../../framework/seen-price';
import { PageBarComponent } from '../../framework/widgets/page-bar.component';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';
import { Progress } from '../../framework/widgets/progress.directive';
import { StateComponent } from '../../framework/widgets/state.component';
import { Icon } from '../../theme/icon';
import { ModalPage, ShoppingType } from '../../wallet';
import { AuthRechargeComponent } from './auth-recharge.component';
import { AuthExplainComponent, AuthShowData } from './auth-explain.component';
import { GameSignIn } from './game-sign-in';
import { type Order, orderOf } from './order';
import { OrderFigures } from './order-figures';
import { PartnerRequest } from './partner-request';
import { type Outcome, answerOfPaid, isUnsettled } from './pay-order';

const changed = () => TokenData.inst.setAllUserTokenModified();
/** The one before a sign-in, the one after it … */
let pages = 0;
const titles = { none: '', toLogin: '授权登录', toPayToken: '授权支付', toRechargeMoney: '选择支付方式' };

/** Serves what a partner game asks for: its player's sign-in, or the payment of an order. */
@Component({
  selector: 'page-auth-core',
  imports: [
    ...[AuthExplainComponent, AuthRechargeComponent, HtmlWordsPipe, Icon, Progress, WayBack],
    ...[PageBarComponent, PageWrapComponent, StateComponent],
  ],
  templateUrl: './auth-core.page.html',
  styleUrl: './auth-core.page.css',
})
export class AuthCorePage extends BLKComponent {
  override pageName = 'AuthCorePage';
  readonly params: { authTypeVal: AuthTypeCode } | undefined = pageParams();
  readonly titles = titles;
  readonly textOf = textOf;
  readonly maybePaid = '没有收到上次支付的结果，订单可能已经支付。点“去支付”确认结果，不会重复扣款';
  readonly goBack = () => this.leave();

  authShowData: AuthShowData = { cpName: '***', cpIcon: 'assets/imgs/authorized_logo.png', cpAuthType: 'login' };
  /** None for a game that the platform doesn't know: nothing is done for that one. */
  game?: GameRecord;
  signIn?: GameSignIn;
  figures?: OrderFigures;
  failure = '';
  /** The payment that follows a top-up; until it has ended there is no way out. */
  readonly paying = new Deed();
  readonly checking = new Deed();
  protected request?: PartnerRequest;
  private askedToSignIn = false;
  private left = false;

  get order(): PayRequestBy3rd | undefined {
    return this.request?.isOrder() ? this.request.data : undefined;
  }
  get isLogin() {
    return (this.request?.authType ?? this.params?.authTypeVal) === AuthTypeCode.Login;
  }
  get authShowType(): keyof typeof titles {
    if (this.signIn) return 'toLogin';
    if (!this.game || this.figures?.userTokeBalanceVal === undefined) return 'none';
    return this.figures.isShort ? 'toRechargeMoney' : 'toPayToken';
  }

  protected override onInit() {
    pages++;
  }
  willEnter() {
    void this.initAll();
  }
  async initAll() {
    this.failure = '';
    const { rpcLoginBy3rd, rpcPayBy3rd } = CommonData.inst;
    // a newer request doesn't take the place of the one that is shown
    this.request ??=
      PartnerRequest.waiting[0] ??
      (this.isLogin
        ? PartnerRequest.of(AuthTypeCode.Login, rpcLoginBy3rd)
        : PartnerRequest.of(AuthTypeCode.RechargeToken, rpcPayBy3rd));
    const { request } = this;
    if (!request || request.answered) return this.leave();
    try {
      if (!(await UserData.inst.isLogin.getData())) return await this.toSignIn();
      const paid = request.isOrder() && answerOfPaid(request.data);
      if (paid) return await this.end(paid);
      await this.initCommonBy3rd(request.gameId);
      if (request.isOrder()) await this.initCpPayData(request.data);
    } catch (error) {
      console.error(error);
      this.failure = failureText(error);
    }
  }
  /** Who comes back from there without having signed in goes back to the game. */
  private async toSignIn() {
    if (this.askedToSignIn) return this.leave();
    this.askedToSignIn = true;
    await pageHelp.push('LoginPage', { authTypeVal: this.params?.authTypeVal });
  }
  private async initCommonBy3rd(gameId?: number) {
    const [game] = gameId === undefined ? [] : await GameData.inst.getGameListByIds([gameId]);
    if (!game) throw new Failure('没有找到发来请求的游戏');
    this.game = game;
    const cpIcon = pictureData.getPicture(game.icon) || this.authShowData.cpIcon;
    this.authShowData = { cpName: game.name, cpIcon, cpAuthType: this.isLogin ? 'login' : 'pay' };
    if (this.isLogin && !this.signIn) this.chooseAccount(game);
  }
  protected chooseAccount(game: GameRecord) {
    this.signIn = new GameSignIn(game);
    void this.signIn.load();
  }
  private async initCpPayData(request: PayRequestBy3rd) {
    const order = orderOf(request);
    if (!order) throw new Failure('游戏发来的订单有误，无法支付');
    const isRetry = !!this.figures;
    this.figures ??= this.figuresOf(order, request);
    this.figures.isUnsettled = isUnsettled(request);
    await this.figures.load();
    if (isRetry) ignoreSecondTap(); // it would begin to pay
    this.failure = this.figures.failure;
  }

  /** The tokens that it lacks may come when nobody waits for them any more. */
  private figuresOf(order: Order, request: PayRequestBy3rd) {
    const figures = new OrderFigures(order);
    const { onUpdatedEvent } = TokenData.inst.getUserTokenInfoItem(order.type);
    this.listenTo(onUpdatedEvent, ({ balance }) => {
      if (figures.userTokeBalanceVal === undefined || figures.userTokeBalanceVal === balance) return;
      figures.isUnsettled = isUnsettled(request); // what is missing now may have paid it
      void figures.load();
    });
    return figures;
  }

  async authToLogin() {
    const answer = await this.signIn?.signIn(this.request!.data);
    if (answer) await this.end(answer);
  }
  /** The sheet stays until the order is settled or the player closes it; then he may try again. */
  async authToPay() {
    const { figures, request } = this;
    if (!figures || !request?.isOrder()) return;
    let outcome: Outcome | undefined;
    const isEnded = await ModalPage.inst.openModal({
      shopping_type: ShoppingType.GameOrder,
      shopping_title: `${this.authShowData.cpName} 消费`,
      money: figures.cpNeedTokenVal,
      payTokenType: figures.cpNeedTokenTypeName,
      isUnsettled: figures.isUnsettled,
      pay: async hint => {
        const reply = await request.pay(hint);
        outcome = reply.result;
        return reply;
      },
    });
    if (outcome) this.settle(outcome);
    else if (!isEnded) await this.initCpPayData(request.data);
  }
  /** Sells the missing tokens, for the money that stands there, unless they have come meanwhile. */
  protected async recharge(topUp: AuthRechargeComponent) {
    const { figures } = this;
    if (!figures) return;
    const price = () => `${textOf(figures.rechargeMoneyVal)}元`;
    const now = async () => {
      await figures.load();
      if (figures.failure) throw new Failure(figures.failure);
      return price();
    };
    const isSeen = await this.checking.run(() => isSeenPrice(price(), now));
    if (isSeen && figures.isShort) await topUp.rechargeClick();
  }
  /** Once the missing tokens have come the order is paid. They may also come later than anybody waited for them. */
  async recharegeForGame(isBought: boolean) {
    const { request, figures } = this;
    if (this.left || !request?.isOrder()) return;
    const hint = `${this.authShowData.cpName} ${figures?.cpNeedTokenVal} ${figures?.cpNeedTokenTypeName}`;
    const done = isBought && (await this.paying.run(() => request.pay(hint), changed));
    if (done && done.result) this.settle(done.result);
    else await this.initCpPayData(request.data);
  }
  private settle({ answer, failed }: Outcome) {
    const end = () => void this.end(answer);
    if (!failed) return end();
    CommonAlert.inst.createAlert({
      ...failed,
      enableBackdropDismiss: false,
      button1: { text: '确定', handler: end },
    });
  }

  /** Tells the game, and makes room for the next request. */
  protected async end(answer: object) {
    void this.request?.answer(answer);
    await this.leave();
  }
  private async leave() {
    if (this.left || this.signIn?.signingIn.running || this.paying.running) return;
    this.left = true;
    void this.request?.abandon();
    const [next] = PartnerRequest.waiting;
    if (next && UserData.inst.isLogin.data)
      return void (await pageHelp.openOnRoot('AuthCorePage', { authTypeVal: next.authType }));
    // the sign-in page that the app began with is no place to go back to
    const first = this.nav?.el.firstElementChild;
    const isHomeless = !this.nav || this.nav.length < 2 || first?.localName === 'page-login';
    if (isHomeless && (await UserData.inst.isLogin.getData().catch(() => false))) await pageHelp.setRoot('TabsPage');
    else if (first === this.host) await pageHelp.setRoot('LoginPage');
    else await this.nav?.popToRoot();
  }
  /** However the player went, and whoever was served meanwhile: once nothing serves them any more, all games are told. */
  protected override onDestroy() {
    if (!--pages) for (const request of PartnerRequest.waiting) void request.abandon();
  }
}
