import { ChangeDetectorRef, Component, inject } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { api } from '../../core/api';
import type { GameUserRecord } from '../../core/api/user';
import { isKeyCodeEnter } from '../../core/util/document';
import { BLKComponent } from '../../framework/blk-component';
import { CommonAlert } from '../../framework/common-alert';
import { Deed } from '../../framework/deed';
import { pageParams } from '../../framework/pages';
import { BlkHeaderComponent } from '../../framework/widgets/blk-header.component';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';
import { StateComponent } from '../../framework/widgets/state.component';
import { Icon } from '../../theme/icon';
import { gameUsersChanged } from './changed';
import { GameUsers } from './game-users';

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
  /** A link from the server opens the page without parameters. */
  readonly params = pageParams<{ gameId: number } | undefined>() ?? { gameId: 0 };
  gameUserDatas?: GameUserRow[];
  private readonly check = inject(ChangeDetectorRef);
  readonly users = new GameUsers(this.params.gameId);

  protected override onInit() {
    // one that was paid for before this page opened may come only now
    this.listenTo(gameUsersChanged, gameId => gameId === this.params.gameId && this.willEnter());
  }
  willEnter() {
    if (!this.gameUserDatas?.some(({ canInput }) => canInput)) void this.initGameUser();
  }
  async initGameUser() {
    await this.users.load();
    this.showUsers();
  }
  private showUsers() {
    const edited = this.gameUserDatas?.filter(({ canInput }) => canInput);
    this.gameUserDatas = this.users.records?.map(
      user => edited?.find(({ gameUserId }) => gameUserId === user.gameUserId) ?? toRow(user),
    );
  }
  createGameUserClick() {
    this.users.buy(user => (user ? this.gameUserDatas?.push(toRow(user)) : this.showUsers()));
  }

  updateGameUserRemarke(row: GameUserRow, index: number) {
    row.canInput = true;
    this.check.detectChanges(); // phones open the keyboard only within the tap
    document.getElementById(`userInput${index}`)?.focus();
  }
  /** The field stays open with what was typed until the server has taken it. */
  async updateRemark(row: GameUserRow) {
    const { gameUserId, typed: remarke, saving } = row;
    if (await saving.run(() => api.user.updateGameUserRemarke({ gameUserId, remarke }))) {
      row.remarke = remarke;
      row.canInput = row.typed !== remarke; // typed on meanwhile
      gameUsersChanged.emit(this.params.gameId);
    } else if (saving.fault)
      CommonAlert.inst.createAlert({
        title: '温馨提示',
        message: `备注信息修改失败\n${saving.fault}`,
        enableBackdropDismiss: false,
      });
  }
  protected leave(event: KeyboardEvent) {
    if (isKeyCodeEnter(event)) (event.target as HTMLElement).blur();
  }
}
