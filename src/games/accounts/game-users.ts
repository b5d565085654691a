import { api } from '../../core/api';
import type { GameUserRecord } from '../../core/api/user';
import { GameData } from '../../core/data/game-data';
import { TokenData } from '../../core/data/token-data';
import type { TokenType } from '../../core/enums/token-type';
import { answerOf } from '../../core/rpc/answer-of';
import { Failure } from '../../core/rpc/failure';
import { CommonAlert } from '../../framework/common-alert';
import { Deed } from '../../framework/deed';
import { pageHelp } from '../../framework/page-help';
import { Reading } from '../../framework/reading';
import { gameUsersChanged } from './changed';

/** The player's accounts in one partner game, and how he gets one more. */
export class GameUsers {
  /** None until they are loaded. */
  records?: GameUserRecord[];
  readonly reading = new Reading();
  readonly creating = new Deed({ name: 'createGameUser', inForm: true, payment: 'gameUser', what: '创建游戏账号' });
  /** How many accounts he has made; the server makes another only for the right number. */
  private createdNum = 0;
  /** Of one more account, as the server said last. None is sold where the game names no price. */
  private price?: { tokenType: TokenType; costValue: number };
  /** Also where the game names no price: the first one is then made without a word. */
  isFree = false;

  constructor(readonly gameId: number) {}
  get isForSale() {
    return !!this.price;
  }

  async load() {
    await this.reading.run(
      () =>
        Promise.all([
          answerOf(api.user.getGameUsers({ gameId: this.gameId }), '获取拥有的3方游戏账号失败: '),
          this.readPrice(),
        ]),
      ([{ gameUsers = [], createdNum = gameUsers.length }]) => {
        this.createdNum = createdNum;
        this.records = gameUsers;
      },
    );
    if (this.reading.failure) this.records = undefined; // with an old number nothing is sold
  }

  private async readPrice() {
    const [item] = await GameData.inst.getGameInfoItemList([this.gameId]);
    const game = await item.getData(true);
    const { createUserCostType: tokenType, createUserCostValue: costValue } = game ?? {};
    this.isFree = !!game && !costValue; // an amount without its token is a price, though none that can be paid here
    this.price = tokenType == null || costValue == null ? undefined : { tokenType, costValue };
    return this.price;
  }

  /** Makes one once the player has confirmed its price. `changed` gets it, or nothing when the list came anew. */
  buy(changed: (user?: GameUserRecord) => void) {
    const { price } = this;
    if (this.creating.running || !price) return;
    pageHelp.modalPayConfirm({
      title: '创建新账号',
      ...price,
      priceNow: async () => {
        const now = await this.readPrice();
        if (now?.tokenType !== price.tokenType) throw new Failure('价格已更新，请返回后重新确认');
        return now.costValue;
      },
      buttonText: '确认支付',
      sourceFrom: 'buyGameAccount',
      callback: hint => this.create(changed, hint),
    });
  }
  /** Without a `hint`, which says what it costs, the app makes one by itself: it can only be a free one. */
  async create(changed: (user?: GameUserRecord) => void, hint?: string) {
    const { gameId, createdNum, creating } = this;
    const spent = () => {
      void TokenData.inst.setAllUserTokenModified();
      gameUsersChanged.emit(gameId);
    };
    const call = () => api.user.createGameUser({ gameId, createdNum }, { hint, byItself: !hint });
    const done = await creating.run(call, spent);
    const user = done?.result?.gameUser;
    if (user && !creating.isHere) pageHelp.toast('新账号创建成功'); // else its row says so
    if (user && this.records) {
      this.createdNum++;
      this.records = [...this.records, user];
      return changed(user);
    }
    const { fault, unsure } = creating;
    if (fault)
      CommonAlert.inst.createAlert({ title: creating.faultOf('创建游戏账号失败:'), enableBackdropDismiss: false });
    if (!done && !unsure && !fault) return;
    await this.load(); // a refusal may mean that he has made another one elsewhere
    if (done || unsure || this.createdNum !== createdNum) changed();
  }
}
