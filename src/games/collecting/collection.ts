import { DeviceData } from '../../core/data/device-data';
import { GameData, type StoreGameResult } from '../../core/data/game-data';
import { UserData } from '../../core/data/user-data';
import { BusinessReturnCode } from '../../core/enums/business-return-code';
import { RpcErrorCode } from '../../core/enums/rpc-error-code';
import { CommonAlert } from '../../framework/common-alert';
import { CommonLoading } from '../../framework/common-loading';
import { Deed } from '../../framework/deed';
import { pageHelp } from '../../framework/page-help';

const title = '温馨提示';
const myGamesTab = 4;

/** A fixed alert with two ways on; true for the second. */
const agrees = (subTitle: string) =>
  new Promise<boolean>(resolve =>
    CommonAlert.inst.createAlert({
      title,
      subTitle,
      enableBackdropDismiss: false,
      button1: { text: '关闭', handler: () => resolve(false) },
      button2: { text: '继续', handler: () => resolve(true) },
    }),
  );

/**
 * The games that the player has collected. Whoever shows a game reads here whether it is one of them, and lets it come
 * and go here: then every row, button and page agrees, and each outcome is told in the same words.
 */
class Collection {
  private readonly deeds = new Map<number, Deed>();
  private isAsking = false;

  constructor() {
    UserData.inst.onUserChanged.addListener('collection', () => {
      this.isComing = true;
      this.load(); // the pages below the one that he signed in from show his games, too
    });
  }
  /** For templates; `load` has to be called once before. */
  has(gameId: number): boolean {
    return !!UserData.inst.myTotalGames.data?.gameIds.includes(gameId);
  }
  /** An answer is awaited: the game's button is busy. */
  isBusy(gameId: number): boolean {
    return !!this.deeds.get(gameId)?.running;
  }
  /** Nobody knows yet what is in it. */
  isComing = true;
  load() {
    UserData.inst.myTotalGames
      .getData()
      .catch((error: unknown) => console.error('collection not loaded:', error))
      .finally(() => (this.isComing = false));
  }

  /** Collects a game; true once it is done. Asks first, unless told otherwise. */
  async store(gameId: number, { asks = true } = {}): Promise<boolean> {
    if (this.isBusy(gameId) || this.isAsking) return false;
    this.isAsking = true; // a double tap would ask twice
    const user = await CommonLoading.inst.showLoading('storeGameLoading', () => pageHelp.userInfoOrToLoginPage());
    this.isAsking = false;
    if (!user) return false;
    if (asks && !(await agrees('是否确认收藏'))) return false;
    const deed = this.deedOf(gameId);
    if (await deed.run(() => settled(GameData.storeGame(gameId)), this.changed)) return true;
    if (deed.fault) this.tellStoreFault(deed);
    return false;
  }
  /** Takes a game out of the collection, if the player agrees; true once it is done. */
  async remove(gameId: number): Promise<boolean> {
    if (this.isBusy(gameId) || !(await agrees('是否确认取消收藏'))) return false;
    const deed = this.deedOf(gameId);
    if (await deed.run(() => settled(GameData.cancelGame(gameId)), this.changed)) {
      pageHelp.toast('游戏取消收藏成功', 1500);
      return true;
    }
    if (deed.code === noReason) pageHelp.toast('游戏取消收藏失败', 1500);
    else if (deed.fault) CommonAlert.inst.createAlert({ title, subTitle: deed.fault, enableBackdropDismiss: false });
    return false;
  }

  private deedOf(gameId: number): Deed {
    const deed = this.deeds.get(gameId) ?? new Deed({ name: 'storeGameLoading', inForm: true });
    this.deeds.set(gameId, deed);
    return deed;
  }
  /** Also when no answer came: the list tells what has become of it. */
  private readonly changed = () => UserData.inst.myTotalGames.setModified();

  private tellStoreFault({ code, fault, unsure }: Deed) {
    const tell = (handler?: () => void) =>
      CommonAlert.inst.createAlert({
        title,
        subTitle: fault,
        enableBackdropDismiss: false,
        button1: { text: '确定', handler },
      });
    if (code === RpcErrorCode.NOT_BOUND_3RD) pageHelp.alertNotVerified({ title, subTitle: fault });
    else if (code === BusinessReturnCode.EnshrineLimit) tell(toSlots);
    else if (code === BusinessReturnCode.EnshrineFail) tell();
    else if (code === BusinessReturnCode.EnshrineAlready) {
      this.changed(); // the list here is an old one
      tell();
    } else pageHelp.alertMsg(unsure ? fault : '收藏失败，请稍后重试!');
  }
}
export const collection = new Collection();

/** The server said no without saying why. */
const noReason = 0;
/** Ends once the collection has been read anew: a button shows at once what is true now. */
async function settled(answer: Promise<StoreGameResult>) {
  const { isSuccess, errCode, errMessage = '' } = await answer;
  if (!isSuccess) return { error: { code: errCode ?? noReason, message: errMessage } };
  await UserData.inst.myTotalGames.getData().catch(() => undefined);
  return {};
}
/** Where slots are free, or for sale. */
function toSlots() {
  DeviceData.inst.isPositionBottom = true;
  void pageHelp.openTab(myGamesTab);
}
