import { fakeServer } from '../rpc/fake-server';
import { GameData } from './game-data';
import { GameDownloader } from './game-downloader';
import { UserData } from './user-data';

beforeEach(() => {
  localStorage.clear();
  vi.spyOn(console, 'log').mockReturnValue();
  vi.spyOn(console, 'error').mockReturnValue();
});
afterEach(() => {
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

const games = ({ gameIds }: { gameIds: number[] }) => ({
  gameList: gameIds.map(id => (id < 100 ? { id, name: `game ${id}` } : null)),
});

it('gives the games asked for in order, and fetches only those it doesn’t know', async () => {
  const { asked } = fakeServer({ 'game.getGameInfoByIds': games });
  const known = await new GameData().getGameListByIds([2]);
  expect(known).toMatchObject([{ id: 2 }]);
  const data = new GameData();
  expect(await data.getGameListByIds([3, 2, 1])).toMatchObject([{ id: 3 }, { id: 2 }, { id: 1 }]);
  expect(await data.getGameListByIds([100, 1])).toMatchObject([null, { id: 1 }]);
  expect(asked('game.getGameInfoByIds').slice(0, 2)).toEqual([{ gameIds: [2] }, { gameIds: [3, 1] }]);
});

describe('collecting a game', () => {
  const yes = { isSuccess: true, errCode: null };
  const no = { isSuccess: false, errCode: null };
  const refused = { isSuccess: false, errCode: 1001, errMessage: '满了' };
  const refuse = () => {
    throw { code: 1001, message: '满了' };
  };
  it.each([
    ['succeeds', () => ({ code: 0 }), yes, yes],
    ['is refused with the server’s reason', refuse, refused, refused],
    ['fails', () => ({ code: 9 }), no, { ...no, errMessage: '取消收藏失败' }],
  ])('%s, whatever else can’t be refreshed', async (_, answer, stored, cancelled) => {
    fakeServer({ 'game.enshrineMyGame': answer, 'game.cancelEnshrineMyGame': answer });
    expect(await GameData.storeGame(5)).toEqual(stored);
    expect(await GameData.cancelGame(5)).toEqual(cancelled);
  });

  it('refreshes the collection', async () => {
    let myGameIds = [1];
    fakeServer({
      'user.isLogin': () => ({ state: true }),
      'user.getUserInfo': () => ({ user: { id: 7 } }),
      'game.getMyGameIds': () => ({ myGameIds }),
      'game.getGameInfoByIds': games,
      'game.enshrineMyGame': () => {
        myGameIds = [1, 5];
        return { code: 0 };
      },
    });
    UserData.inst.isLogin.setData(true);
    const [game] = await GameData.inst.getGameInfoItemList([5]);
    expect(await game.isEnshrine()).toBe(false);
    await GameData.storeGame(5);
    expect(await game.isEnshrine()).toBe(true);
  });
});

it('follows a download in whole percents, and sees its end', () => {
  vi.stubGlobal('FileTransfer', class {});
  const download = new GameDownloader(5);
  download.init();
  download.status = true;
  const seen = [0.4, 1.6, 1.9, 60, 40, 99.6].map(loaded => {
    download.ft?.onprogress?.({ lengthComputable: loaded !== 60, loaded, total: 100 });
    return download.progress;
  });
  expect(seen).toEqual([0, 2, 2, 2, 40, 100]);
  expect(download.status).toBe(false);
});
