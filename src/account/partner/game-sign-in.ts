import { api } from '../../core/api';
import type { GameRecord } from '../../core/api/game';
import type { LoginRequestBy3rd } from '../../core/partner/partner-bridge';
import { storage } from '../../core/storage/storage';
import { StorageKeys } from '../../core/storage/storage-keys';
import { CommonAlert } from '../../framework/common-alert';
import { Deed } from '../../framework/deed';
import { GameUsers } from '../../games';

/** The account last signed in, by game. */
interface LastUser {
  gId: number;
  guId: string;
}
const lastUsers = async () => (await storage.get<LastUser[]>(StorageKeys.lastGameUserId)) ?? [];

/** The player's accounts in a partner game, and the sign-in with the chosen one. */
export class GameSignIn {
  readonly users: GameUsers;
  selectGameUserId = '';
  readonly signingIn = new Deed({ inForm: true });
  private readonly created = (user = this.gameUsersArry[0]) => (this.selectGameUserId = user?.gameUserId ?? '');

  constructor(private readonly game: GameRecord) {
    this.users = new GameUsers(game.id);
  }
  get gameUsersArry() {
    return this.users.records ?? [];
  }

  /** Who has no account there gets one: at once where it is free, and for a price once he has confirmed it. */
  async load() {
    await this.users.load();
    if (!this.users.records) return;
    if (this.gameUsersArry.length) await this.selectDefaultId();
    else if (this.users.isFree) await this.users.create(this.created);
    else this.createGameUserClick();
  }
  private async selectDefaultId() {
    const isListed = (id: string) => this.gameUsersArry.some(({ gameUserId }) => gameUserId === id);
    const last = (await lastUsers()).find(({ gId, guId }) => gId === this.game.id && isListed(guId));
    this.selectGameUserId = last?.guId ?? this.gameUsersArry[0].gameUserId;
  }
  chooseGameUserId(id: string) {
    this.selectGameUserId = id;
  }
  createGameUserClick() {
    this.users.buy(this.created);
  }

  /** What the game is told; nothing while no account is chosen, or another sign-in runs. */
  async signIn(request: LoginRequestBy3rd): Promise<object | undefined> {
    const gameUserId = this.selectGameUserId;
    if (this.signingIn.running) return undefined;
    if (!this.gameUsersArry.some(user => user.gameUserId === gameUserId)) {
      CommonAlert.inst.createAlert({ title: '请选择要登录的游戏账号', enableBackdropDismiss: false });
      return undefined;
    }
    const call = { request: structuredClone(request), gameUserId };
    const done = await this.signingIn.run(() => api.user.loginFor3rdApp(call));
    if (!done?.result?.result) return { code: 1, errMsg: '未知错误' };
    const others = (await lastUsers()).filter(({ gId }) => gId !== this.game.id);
    await storage.set(StorageKeys.lastGameUserId, [...others, { gId: this.game.id, guId: gameUserId }]);
    return done.result.result;
  }
}
