import { Component, effect, input, viewChild } from '@angular/core';
import { api } from '../../core/api';
import type { GameRecord, MyGameRecord } from '../../core/api/game';
import type { GameUserRecord } from '../../core/api/user';
import type { DeepReadonly } from '../../core/data/data-item';
import { GuildData } from '../../core/data/guild-data';
import type { MyGameDetailItem } from '../../core/data/my-games';
import { UserData } from '../../core/data/user-data';
import { VIPData } from '../../core/data/vip-data';
import { TokenType } from '../../core/enums/token-type';
import { VIPPermissionTypeCode } from '../../core/enums/vip';
import { failureText } from '../../core/rpc/failure';
import { appConfig } from '../../core/settings/app-config';
import { answerOf } from '../../core/rpc/answer-of';
import { textOf } from '../../core/util/numbers';
import { BLKComponent } from '../../framework/blk-component';
import { Deed } from '../../framework/deed';
import { pageHelp } from '../../framework/page-help';
import { Reading } from '../../framework/reading';
import { CalculateQxtPipe } from '../../framework/pipes/calculate-qxt.pipe';
import { StatisticalChartComponent } from '../../framework/widgets/charts/statistical-chart.component';
import { PanelComponent } from './panel.component';
import { proportion } from '../../framework/widgets/progress-bar.component';
import { StateComponent } from '../../framework/widgets/state.component';
import { Icon } from '../../theme/icon';
import { gameUsersChanged } from '../accounts/changed';
import { collectEnergy } from './collect-energy';
import { miningFigures, plus, qxtOf } from './figures';
import { FlyingGains } from './gains';
import { guildBonus } from './guild-bonus';
import { type Points, getEnergyLogs, getQXTLogs } from './records';

/** What one game brings the player: its level, its energy with what waits to be collected, and its QXT. */
@Component({
  selector: 'game-mining',
  imports: [CalculateQxtPipe, FlyingGains, Icon, PanelComponent, StateComponent, StatisticalChartComponent],
  templateUrl: './game-mining.component.html',
  styleUrl: './game-mining.component.css',
})
export class GameMiningComponent extends BLKComponent {
  override pageName = 'GameMiningComponent';
  readonly gId = input.required<number>();
  /** As the game's page shows it. */
  readonly game = input.required<DeepReadonly<GameRecord>>();
  myGameDatas?: ReturnType<typeof miningFigures>;
  /** Why they aren't there. */
  failure = '';
  waitEnergyOfAll = 0;
  /** What the player's VIP level and his guild add to the speeds, in percent; nothing without them. */
  vipPlus?: number;
  guildPlus?: number;
  energyLogs: Points = { times: [], values: [] };
  qxtLogs = this.energyLogs;
  /** His accounts in the game, once they are known. */
  gameUsers?: GameUserRecord[];
  private readonly readingGuild = new Reading();
  private readonly readingUsers = new Reading();
  readonly collecting = new Deed({ name: 'collectEnergy', inForm: true });
  protected readonly plus = plus;
  protected readonly textOf = textOf;
  protected readonly proportion = proportion;
  protected readonly qxtOf = qxtOf;
  private item?: MyGameDetailItem;
  private readonly gains = viewChild.required(FlyingGains);

  constructor() {
    super();
    effect(() => {
      if (this.game()) void this.getMyGameData(); // what it pays out changes every day
    });
  }
  protected override onInit() {
    this.listenTo(gameUsersChanged, gameId => gameId === this.gId() && void this.initGameUser());
    this.listenTo(GuildData.inst.onGuildChanged, () => {
      void this.getMyGameData();
      void this.getGuildDataInfo();
    });
    void this.getGuildDataInfo();
    void this.initGameUser();
    void getEnergyLogs(this.gId()).then(points => (this.energyLogs = points));
    void getQXTLogs(this.gId()).then(points => (this.qxtLogs = points));
  }

  /** Reads the figures; the game's page calls it after whatever changes them. */
  async getMyGameData() {
    this.failure = '';
    try {
      this.item ??= await this.follow();
      const [record, levels, user] = await Promise.all([
        this.item.getData(),
        UserData.inst.getGameMineConfigs(),
        UserData.inst.userInfo.getData(),
      ]);
      const known = record ?? ({} as MyGameRecord); // of a game that he has never played there may be none
      this.myGameDatas = miningFigures(known, levels ?? [], qxtOf(this.game().qxtWei));
      const { baseNum, vipProNum } = await this.item.getWaitEnergyofAll();
      this.waitEnergyOfAll = baseNum + vipProNum;
      const [speed] = await VIPData.inst.getCurVipPermissionValues([VIPPermissionTypeCode.MINING_ENERGY]);
      this.vipPlus = user?.vipLevel ? speed : undefined;
    } catch (error) {
      console.error(error);
      this.failure = failureText(error);
    }
  }
  private async follow() {
    const [item] = await UserData.inst.getMyGameItemList([this.gId()]);
    this.listenTo(item.onUpdatedEvent, () => void this.getMyGameData());
    return item;
  }
  /** Reads what the guild adds; again once the player has joined one. */
  getGuildDataInfo() {
    return this.readingGuild.run(
      () => guildBonus(this.gId()),
      bonus => (this.guildPlus = bonus),
    );
  }
  private initGameUser() {
    return this.readingUsers.run(
      () => answerOf(api.user.getGameUsers({ gameId: this.gId() }), '获取拥有的3方游戏账号失败: '),
      ({ gameUsers = [] }) => (this.gameUsers = gameUsers),
    );
  }

  async collectEnergyFly({ clientX: x, clientY: y }: MouseEvent) {
    const { item, collecting } = this;
    if (!item) return;
    const waited = await item.getWaitEnergyofAll().catch(() => undefined);
    if (!(await collectEnergy(collecting, item))) return;
    this.waitEnergyOfAll = 0;
    if (!waited) return;
    this.gains().fly(`${waited.baseNum}`, { x, y });
    const { bubbleTimtMs } = appConfig.homeEnergyIntervalTime;
    if (this.vipPlus !== undefined)
      this.setTimeout(() => this.gains().fly(`+${waited.vipProNum}`, { x: x + 10, y }, true), bubbleTimtMs);
  }

  goToGameRule() {
    void pageHelp.push('GameRulePage', { onegameId: this.gId() });
  }
  gameUpGrade() {
    void pageHelp.modal('GameUpgradePage', { gId: this.gId() }, { cssClass: 'modal_page' });
  }
  turnToGameAccountPage() {
    void pageHelp.push('GameUserManagePage', { gameId: this.gId() });
  }
  turnToAssetRecord() {
    void pageHelp.push('AssetRecordsPage', { goAssetTypeVal: 'energy' });
  }
  turnToWallet() {
    void pageHelp.push('WalletDetailPage', { tokenType: TokenType.QXT });
  }
}
