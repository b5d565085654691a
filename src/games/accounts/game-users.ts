import { api } from '../../core/api';
import type { GameRecord } from '../../core/api/game';
import type { GameUserRecord } from '../../core/api/user';
import { TokenData } from '../../core/data/token-data';
import { answerOf } from '../../core/rpc/answer-of';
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

  constructor(
    readonly gameId: number,
    /** One more account is sold only where the game names its price. */
    private readonly price: Pick<GameRecord, 'createUserCostType' | 'createUserCostValue'>,
  ) {}
  get isForSale() {
    return this.price.createUserCostType != null && this.price.createUserCostValue != null;
  }
  get isFree() {
    return this.isForSale && this.price.createUserCostValue === 0;
  }

  async load() {
    await this.reading.run(
      () => answerOf(api.user.getGameUsers({ gameId: this.gameId }), '获取拥有的3方游戏账号失败: '),
      ({ gameUsers = [], createdNum = gameUsers.length }) => {
        this.createdNum = createdNum;
        this.records = gameUsers;
      },
    );
    if (this.reading.failure) this.records = undefined; // with an old number nothing is sold
  }

  /** Makes one once the player has confirmed its price. `changed` gets it, or nothing when the list came anew. */
  buy(changed: (user?: GameUserRecord) => void) {
    const { createUserCostType: tokenType, createUserCostValue: costValue } = this.price;
    if (this.creating.running || costValue === undefined) return;
    pageHelp.modalPayConfirm({
      title: '创建新账号',
      costValue,
      tokenType,
      buttonText: '确认支付',
      sourceFrom: 'buyGameAccount',
      callback: () => this.create(changed),
    });
  }
  async create(changed: (user?: GameUserRecord) => void) {
    const { gameId, createdNum, creating } = this;
    const spent = () => {
      void TokenData.inst.setAllUserTokenModified();
      gameUsersChanged.emit(gameId);
    };
    const done = await creating.run(() => api.user.createGameUser({ gameId, createdNum }), spent);
    const user = done?.result?.gameUser;
    if (user && this.records) {
      this.createdNum++;
      this.records = [...this.records, user];
      return changed(user);
    }
    const { fault, unsure, isTold } = creating;
    if (fault && !isTold)
      CommonAlert.inst.createAlert({ title: creating.faultOf('创建游戏账号失败:'), enableBackdropDismiss: false });
    if (!done && !unsure && (!fault || isTold)) return;
    await this.load(); // a refusal may mean that he has made another one elsewhere
    if (done || unsure || this.createdNum !== createdNum) changed();
  }
}
