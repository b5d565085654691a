import { api } from '../../core/api';
import { DeviceData } from '../../core/data/device-data';
import { GameData } from '../../core/data/game-data';
import { GameDownloader } from '../../core/data/game-downloader';
import { cmpAppVersion, getAppVersion } from '../../core/device/app-info';
import { isThere, makeFolders, openPackage, removeFile, sharedFolder } from '../../core/device/files';
import { isAndroid } from '../../core/device/platform';
import { Failure } from '../../core/rpc/failure';
import { storage } from '../../core/storage/storage';
import { StorageKeys } from '../../core/storage/storage-keys';
import { waitForMS } from '../../core/util/promises';
import { webAddress } from '../../core/util/web-address';
import { CommonLoading } from '../../framework/common-loading';
import { pageHelp } from '../../framework/page-help';
import { isSignedIn } from '../signed-in';
import { packageAddress } from './package-address';

/** From then on the native app can download files. */
const firstVersion = '1.6.2';

/**
 * One game's package on this phone: whether it is there, or on its way. It outlives the pages, so that each one shows the
 * same. Where the app can't download it, the game has a web page for that.
 */
class GamePackage {
  isDownload = false;
  /** The package lies on the phone. */
  gameAPK = false;
  isDelete = false;
  private apkInfo?: { downLoadUrl: string; uri?: string; fileURL?: string };
  private isAsking = false;
  private preparing?: Promise<void>;

  constructor(readonly gameId: number) {}

  get progressBar(): number {
    return GameData.inst.gameDownloaders[this.gameId]?.progress ?? 0;
  }

  /** Learns where the package comes from by now, and whether it is there already. */
  getDownloadUrl(): Promise<void> {
    this.preparing ??= this.prepare().finally(() => (this.preparing = undefined));
    return this.preparing;
  }
  private async prepare() {
    if (this.isDownload || this.isDelete) return;
    const { error, result } = await api.game.downLoadGame({ gId: this.gameId });
    if (error && !this.apkInfo) throw Failure.of(error);
    if (error) return this.lookUp(this.apkInfo?.fileURL); // what is on the phone can be opened all the same
    const { downLoadUrl = '' } = result ?? {};
    const [version, folder, found] = [getAppVersion(), sharedFolder(), packageAddress(downLoadUrl)];
    const canDownload = isAndroid() && folder && version && cmpAppVersion(version, firstVersion) >= 0;
    const fileURL = canDownload && found ? `${folder.replace(/\/?$/, '/')}${found.path}` : undefined;
    if (fileURL) {
      // the app was closed while it came: half a file is no package
      if ((await storage.get(StorageKeys.downloadInfo)) === fileURL) await this.discard(fileURL);
      await this.lookUp(fileURL);
    }
    if (webAddress(downLoadUrl)) this.apkInfo = { downLoadUrl, uri: found?.uri, fileURL };
  }
  /** Each time anew: the player may have cleared his phone meanwhile. */
  private async lookUp(fileURL?: string) {
    if (fileURL && !this.isDownload && !this.isDelete) this.gameAPK = await isThere(fileURL);
  }

  /** Gets the game onto the phone, by whichever way there is. */
  async downGameClick(): Promise<void> {
    if (this.isDownload || this.isDelete || this.isAsking) return;
    this.isAsking = true; // a double tap would ask twice
    const apkInfo = (await isSignedIn()) ? await this.askAddress() : undefined;
    this.isAsking = false;
    if (!apkInfo) return;
    const { downLoadUrl, uri, fileURL } = apkInfo;
    if (!uri || !fileURL) return location.assign(webAddress(downLoadUrl)!);
    const other = packages.find(({ isDownload }) => isDownload);
    if (other) {
      this.alertInstall('温馨提示', `游戏:${await other.gameName()}正在下载中，请稍等`);
    } else if (this.gameAPK) this.alertInstall('发现安装包', '是否重新安装？', () => this.openDownload(fileURL));
    else await this.downloadGames(uri, fileURL);
  }

  private askAddress() {
    return CommonLoading.inst.showLoading('downLoadGame', async () => {
      await this.getDownloadUrl();
      if (!this.apkInfo) throw new Failure('这个游戏还没有下载地址，请稍后再试');
      return this.apkInfo;
    });
  }

  private async downloadGames(uri: string, fileURL: string) {
    const downloader = new GameDownloader(this.gameId);
    this.isDownload = true;
    try {
      downloader.init();
      const { ft } = downloader;
      if (!ft) throw new Error('the file transfer plugin is missing');
      GameData.inst.gameDownloaders[this.gameId] = downloader;
      downloader.status = true;
      await storage.set(StorageKeys.downloadInfo, fileURL);
      await makeFolders(fileURL).catch(() => undefined); // older plugins make them themselves
      await new Promise((resolve, reject) => ft.download(uri, fileURL, resolve, reject, false));
      await storage.set(StorageKeys.downloadInfo, null);
      this.gameAPK = true;
    } catch (error) {
      console.error('download error:', error);
      downloader.ft?.abort();
      await this.discard(fileURL);
    }
    this.isDownload = false;
    GameData.inst.gameDownloaders[this.gameId] = null;
    if (this.gameAPK) await this.openDownload(fileURL);
    else pageHelp.alertMsg('游戏下载失败，请检查网络后重试');
  }
  /** The player may be on another game's page by the time that he is asked something. */
  private async gameName(): Promise<string> {
    const [game] = await GameData.inst.getGameListByIds([this.gameId]).catch(() => []);
    return game?.name ?? '';
  }
  private async discard(fileURL: string) {
    await removeFile(fileURL).catch(() => undefined); // there was none yet
    await storage.set(StorageKeys.downloadInfo, null);
  }

  private async openDownload(fileURL: string) {
    const remove = () => this.deleteErrotApk(fileURL);
    try {
      await openPackage(fileURL);
    } catch (error) {
      console.error('安装包打开失败', error);
      return this.alertInstall(`${await this.gameName()}安装包打开失败`, '是否删除安装包？', remove);
    }
    await waitForMS(200);
    this.alertInstall(await this.gameName(), '是否删除安装包？', remove);
  }
  private alertInstall(title: string, message: string, operation?: () => Promise<void>) {
    const ok = { text: '确定', handler: () => void operation?.() };
    pageHelp.alert({ title, message, buttons: operation ? ['取消', ok] : [ok] });
  }
  private async deleteErrotApk(fileURL: string) {
    this.isDelete = true;
    try {
      await removeFile(fileURL);
      this.gameAPK = false;
    } catch (error) {
      console.error(error);
      pageHelp.toast('安装包没有删除成功');
    }
    this.isDelete = false;
    DeviceData.inst.deviceAllAppInfos.setModified(); // by now the game may be installed
  }
}

const packages: GamePackage[] = [];
export function packageOf(gameId: number): GamePackage {
  const known = packages.find(it => it.gameId === gameId);
  if (known) return known;
  packages.push(new GamePackage(gameId));
  return packages.at(-1)!;
}
