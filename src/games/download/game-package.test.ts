import { UserData } from '../../core/data/user-data';
import { GameData } from '../../core/data/game-data';
import { fakeServer } from '../../core/rpc/fake-server';
import { base64Encode } from '../../core/util/base64';
import { startTestApp } from '../../framework/test-app';
import { packageOf } from './game-package';

/** An Android phone whose downloads end as the test says. */
function phone() {
  const files = new Set<string>();
  const transfers: { from: string; done(): void; fail(): void }[] = [];
  class FileTransfer {
    abort() {}
    download(from: string, target: string, done: () => void, fail: () => void) {
      files.add(target); // from its first byte on
      transfers.push({ from, done, fail });
    }
  }
  const opened: string[] = [];
  const open = (file: string, _: string, { error }: { error(): void }) => (opened.push(file), error());
  vi.stubGlobal('navigator', { userAgent: 'Android', onLine: true });
  vi.stubGlobal('AppVersion', { version: '1.6.2' });
  vi.stubGlobal('cordova', { file: { externalDataDirectory: 'file:///x/' }, plugins: { fileOpener2: { open } } });
  vi.stubGlobal('FileTransfer', FileTransfer);
  vi.stubGlobal('resolveLocalFileSystemURL', (file: string, found: (it: object) => void, missing: () => void) =>
    files.has(file) ? found({ remove: (done: () => void) => (files.delete(file), done()) }) : missing(),
  );
  return { files, transfers, opened };
}
/** Where the server has the packages now. */
let host = 'a.test';
const said = () => document.querySelector('alert-box:last-child')?.textContent;

beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue();
  vi.spyOn(console, 'warn').mockReturnValue();
  vi.spyOn(console, 'error').mockReturnValue();
  fakeServer({
    'user.isLogin': () => ({ state: true }),
    'game.getGameInfoByIds': () => ({ gameList: [{ id: 1, name: '棋局' }] }),
    'game.downLoadGame': ({ gId }: { gId: number }) => ({
      downLoadUrl: `https://a.test/#${base64Encode(`https://${host}/game${gId}/${gId}.apk`)}`,
    }),
  });
  UserData.inst.userChanged();
  startTestApp({});
});
afterEach(() => vi.unstubAllGlobals());

it('downloads one game at a time, tells that it failed, and keeps no half package', async () => {
  const { files, transfers } = phone();
  const [first, second] = [packageOf(1), packageOf(2)];
  void first.downGameClick();
  void first.downGameClick();
  await vi.waitFor(() => expect(transfers).toHaveLength(1));
  await second.downGameClick();
  await vi.waitFor(() => expect(said()).toContain('游戏:棋局正在下载中，请稍等'));
  transfers[0].fail();
  await vi.waitFor(() => expect(said()).toContain('游戏下载失败'));
  expect([...files]).toEqual([]);
  expect([first.isDownload, first.gameAPK, GameData.inst.gameDownloaders[1]]).toEqual([false, false, null]);

  host = 'b.test'; // the old place was why
  void first.downGameClick();
  await vi.waitFor(() => expect(transfers).toHaveLength(2));
  expect(transfers[1].from).toContain('b.test');
  transfers[1].done();
  await vi.waitFor(() => expect(said()).toContain('棋局安装包打开失败'));
  expect(first.gameAPK).toBe(true);

  files.clear(); // by the player, in his phone's settings
  void first.downGameClick();
  await vi.waitFor(() => expect(transfers).toHaveLength(3));
});
