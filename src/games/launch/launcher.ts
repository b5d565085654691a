import { api } from '../../core/api';
import type { GameActivateData } from '../../core/api/game';
import type { DeepReadonly } from '../../core/data/data-item';
import { GameData } from '../../core/data/game-data';
import { UserData } from '../../core/data/user-data';
import { launchApp } from '../../core/device/other-apps';
import { isAndroid, isIOS } from '../../core/device/platform';
import { RpcErrorCode } from '../../core/enums/rpc-error-code';
import { TaskParamName } from '../../core/enums/task';
import { BindAccountType, WeixinAccountType } from '../../core/enums/user';
import { errorText } from '../../core/rpc/error-text';
import type { RpcError } from '../../core/rpc/call';
import { appConfig } from '../../core/settings/app-config';
import { CommonDeviceCheck } from '../../framework/common-device-check';
import { markup, pageHelp } from '../../framework/page-help';
import { collection } from '../collecting/collection';
import { packageOf } from '../download/game-package';
import { isSignedIn } from '../signed-in';
import { collectHint, isWanted, noMore, ruleHint } from './hints';

const title = '温馨提示';

/** Starts partner games so that playing them earns something. One start at a time; the buttons for it are busy meanwhile. */
class GameLauncher {
  running = false;

  /** For a collected game: tells the rules first. */
  async lunchGameBtnClick(gameId: number) {
    const start = () =>
      void this.start(
        () => this.launch(gameId),
        () => this.startMining(gameId),
      );
    const isTold = await this.isTold(ruleHint);
    if (isTold) start();
    if (isTold !== false) return;
    pageHelp.alert({
      title: '挖矿规则',
      message: markup`<span style="display: block; text-align: start">1.每款游戏挖矿时长每次不得超过2小时（防沉迷）<br />2.玩家必须通过APP来启动游戏以获取游戏时长</span>`,
      enableBackdropDismiss: false,
      inputs: noMore(ruleHint),
      buttons: ['取消', { text: '开始挖矿', handler: start }],
    });
  }
  /** For a game that isn't collected: says first that collecting pays. */
  async lunchUnstoreGameBtnClick(gameId: number) {
    const start = () =>
      void this.start(
        () => this.startMining(gameId),
        () => this.launch(gameId),
      );
    const isTold = await this.isTold(collectHint);
    if (isTold) start();
    if (isTold !== false) return;
    pageHelp.alert({
      title: '温馨提示：',
      message: `收藏游戏可以加速挖矿（*${appConfig.collection_addition}）`,
      inputs: noMore(collectHint),
      buttons: [
        { text: '直接挖矿', handler: start },
        { text: '收藏', handler: () => void collection.store(gameId, { asks: false }) },
      ],
    });
  }
  /** Whether the player needs no hint any more; nothing when he can't start at all, or has tapped already. */
  private async isTold(hint: typeof ruleHint): Promise<boolean | undefined> {
    if (this.running) return undefined;
    this.running = true;
    const isIn = await isSignedIn();
    const isTold = !(await isWanted(hint));
    this.running = false;
    return isIn ? isTold : undefined;
  }
  /** The game and its mining don't wait for each other. */
  private start(...steps: (() => void)[]) {
    if (!this.running) for (const step of steps) step();
  }
  private startMining(gId: number) {
    void UserData.inst.submitTask(TaskParamName.TASK_ORDINARY_SET_MINE);
    void api.energy.startMining({ gId });
  }
  private async launch(gameId: number) {
    this.running = true;
    try {
      if (await this.isBound()) await this.startGame(gameId);
    } catch (error) {
      console.error('launch:', error);
      this.startGameTip(gameId);
    } finally {
      this.running = false;
    }
  }
  /** Rewards go to players who have shown who they are. */
  private async isBound(): Promise<boolean> {
    const { error, result } = await api.user.getUserBoundAuthInfo({
      types: [
        { type: BindAccountType.Weixin, subType: WeixinAccountType.app },
        { type: BindAccountType.Alipay, subType: '' },
      ],
    });
    if (error) pageHelp.alert({ title: '失败啦，请稍后重试', enableBackdropDismiss: false, buttons: ['确定'] });
    else if (result?.rst?.some(account => !!account)) return true;
    else pageHelp.alertNotVerified({ title: '启动游戏失败(请先验证微信或支付宝)' });
    return false;
  }

  /** On Android the server says what to launch; on iOS it hears of it afterwards. */
  private async startGame(gId: number) {
    if (isAndroid()) {
      const { error, result } = await api.game.startGame({ gId });
      if (error) this.tell(error);
      else if (!(await launchApp(result?.appActivate ?? {}))) this.startGameTip(gId);
    } else if (isIOS()) {
      await CommonDeviceCheck.inst.versionSupport('1.2.0'); // says so where it is too old, and tries nevertheless
      if (!(await launchApp(await launchData(gId)))) return this.startGameTip(gId);
      const { error } = await api.game.startGame({ gId });
      if (error?.code === RpcErrorCode.NOT_BOUND_3RD) this.tell(error);
      else if (error) console.error('the game runs, but the server has not noted it:', error.message);
    }
  }
  private tell(error: RpcError) {
    if (error.code === RpcErrorCode.NOT_BOUND_3RD)
      pageHelp.alertNotVerified({ title: `启动游戏失败(${error.message})` });
    else pageHelp.alertMsg(`启动游戏失败(${errorText(error)})`);
  }
  private startGameTip(gameId: number) {
    pageHelp.alert({
      title,
      message: '游戏启动失败，请确认游戏是否已安装',
      buttons: ['取消', { text: '下载', handler: () => void packageOf(gameId).downGameClick() }],
    });
  }
}
export const launcher = new GameLauncher();

async function launchData(gameId: number) {
  const data: DeepReadonly<GameActivateData> | null = await (await GameData.inst.getGameActivteItem(gameId)).getData();
  return { schemeUrl: data?.schemeUrls?.[0], packageName: data?.packageNames?.[0] };
}
