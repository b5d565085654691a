import { Component } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { api } from '../../core/api';
import type { GameUserRecord } from '../../core/api/user';
import { TokenData } from '../../core/data/token-data';
import type { TokenType } from '../../core/enums/token-type';
import { failureText } from '../../core/rpc/failure';
import { answerOf } from '../../framework/answer-of';
import { BLKComponent } from '../../framework/blk-component';
import { CommonAlert } from '../../framework/common-alert';
import { Deed } from '../../framework/deed';
import { pageHelp } from '../../framework/page-help';
import { pageParams } from '../../framework/pages';
import { BlkHeaderComponent } from '../../framework/widgets/blk-header.component';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';
import { StateComponent } from '../../framework/widgets/state.component';
import { gameUsersChanged } from '../../games';
import { Icon } from '../../theme/icon';

interface GameUserRow extends GameUserRecord {
  /** Its remark is being edited; `typed` is what stands in the field. */
  canInput: boolean;
  typed: string;
  saving: Deed;
}
const toRow = (user: GameUserRecord): GameUserRow => ({
  ...user,
  canInput: false,
  typed: user.remarke,
  saving: new Deed({ inForm: true }),
});

/** The player's accounts in a partner game: a remark for each, and one more for a price. */
@Component({
  selector: 'page-game-user-manage',
  imports: [BlkHeaderComponent, FormsModule, Icon, PageWrapComponent, StateComponent],
  templateUrl: './game-user-manage.page.html',
  styleUrl: './game-user-manage.page.css',
})
export class GameUserManagePage extends BLKComponent {
  override pageName = 'GameUserManagePage';
  readonly params = pageParams<{
    gameId: number;
    /** Price of one more account; without it none is sold. */
    createUserCostType?: TokenType;
    createUserCostValue?: number;
  }>();
  gameUserDatas?: GameUserRow[];
  failure = '';
  readonly creating = new Deed({ name: 'createGameUser', inForm: true });
  /** How many accounts he has made; the server makes another only for the right number. */
  private createdNum = 0;

  get isForSale() {
    const { createUserCostType, createUserCostValue } = this.params;
    return createUserCostType != null && createUserCostValue != null;
  }

  willEnter() {
    if (!this.gameUserDatas?.some(({ canInput }) => canInput)) void this.initGameUser();
  }
  async initGameUser() {
    this.failure = '';
    try {
      const { gameUsers = [], createdNum = gameUsers.length } = await answerOf(
        api.user.getGameUsers({ gameId: this.params.gameId }),
      );
      this.createdNum = createdNum;
      this.gameUserDatas = gameUsers.map(toRow);
    } catch (error) {
      console.error('获取拥有的3方游戏账号失败:', error);
      this.gameUserDatas = undefined; // with an old number nothing is sold
      this.failure = failureText(error);
    }
  }

  createGameUserClick() {
    if (this.creating.running) return;
    const { createUserCostType: tokenType, createUserCostValue: costValue } = this.params;
    if (costValue === undefined) return;
    pageHelp.modalPayConfirm({
      title: '创建新账号',
      costValue,
      tokenType,
      buttonText: '确认支付',
      sourceFrom: 'buyGameAccount',
      callback: () => this.createGameUser(),
    });
  }
  private async createGameUser() {
    const { gameId } = this.params;
    const changed = () => {
      void TokenData.inst.setAllUserTokenModified();
      gameUsersChanged.emit(gameId);
    };
    const done = await this.creating.run(
      () => api.user.createGameUser({ gameId, createdNum: this.createdNum }),
      changed,
    );
    const user = done?.result?.gameUser;
    if (user && this.gameUserDatas) {
      this.createdNum++;
      this.gameUserDatas.push(toRow(user));
      return;
    }
    if (this.creating.fault)
      CommonAlert.inst.createAlert({
        title: this.creating.faultOf('创建游戏账号失败:'),
        enableBackdropDismiss: false,
      });
    if (done || this.creating.unsure) await this.initGameUser();
  }

  updateGameUserRemarke(row: GameUserRow, index: number) {
    row.canInput = true;
    setTimeout(() => document.getElementById(`userInput${index}`)?.focus());
  }
  /** The field stays open with what was typed until the server has taken it. */
  async updateRemark(row: GameUserRow) {
    const { gameUserId, typed: remarke, saving } = row;
    if (await saving.run(() => api.user.updateGameUserRemarke({ gameUserId, remarke }))) {
      row.remarke = remarke;
      row.canInput = row.typed !== remarke; // typed on meanwhile
      gameUsersChanged.emit(this.params.gameId);
    } else if (saving.fault)
      CommonAlert.inst.createAlert({ title: '温馨提示', message: '备注信息修改失败', enableBackdropDismiss: false });
  }
  protected leave(event: Event) {
    if (!(event as KeyboardEvent).isComposing) (event.target as HTMLElement).blur();
  }
}
