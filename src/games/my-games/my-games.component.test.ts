/*
 * Drives the list of games, and the tab around it, against a fake server that answers from three
 * shared variables: the collected ids, whether card details fail, and the number of slots. A test
 * changes these and marks the cached user data as modified, so that the next read brings the new
 * values. `open` makes the list alone; the slot messages need the whole tab.
 */
import { TestBed } from '@angular/core/testing';
import { UserData } from '../../core/data/user-data';
import { fakeServer } from '../../core/rpc/fake-server';
import { pageHelp } from '../../framework/page-help';
import { PageRef } from '../../framework/pages';
import { MyGamePage } from './my-game.page';
import { MyGamesComponent } from './my-games.component';

let collected: number[];
let isDown: boolean;
let slots: number;
const server = () =>
  fakeServer({
    'system.getServerTimeMS': () => Date.now(),
    'user.isLogin': () => ({ state: true }),
    'user.getUserInfo': () => ({ user: { id: 1, enshrineGameGrade: slots, myGameNum: collected.length || null } }),
    'game.getMyGameIds': () => ({ myGameIds: collected }),
    'game.getMyGameInfoByIds': ({ gameIds }: { gameIds: number[] }) => {
      // Only the details fail; the ids still arrive, so the list knows which cards it lacks.
      if (isDown) throw { code: 1, message: '服务器忙' };
      return { myGames: gameIds.map(gId => ({ gId, level: 2 })) };
    },
    'game.getGameInfoByIds': ({ gameIds }: { gameIds: number[] }) => ({
      gameList: gameIds.filter(id => id !== 5).map(id => ({ id, name: `游戏${id}` })),
    }),
    'game.getGameActivateDataByGameIds': ({ gameIds }: { gameIds: number[] }) => ({
      gameActivateDatas: gameIds.map(() => ({ packageNames: [], schemeUrls: [] })),
    }),
  });

beforeEach(() => {
  vi.stubGlobal(
    'IntersectionObserver',
    class {
      /**
       * It never reports anything, so no page loads merely because something came into view.
       */
      observe() {}
      unobserve() {}
      disconnect() {}
    },
  );
  vi.spyOn(console, 'error').mockReturnValue();
  vi.spyOn(console, 'log').mockReturnValue();
  server();
  // The user data is a singleton that outlives a test, so what the previous one cached has to go.
  UserData.inst.userChanged();
  collected = [1, 2, 3, 4, 5, 6, 7, 8, 9];
  isDown = false;
  slots = 12;
});
afterEach(() => vi.unstubAllGlobals());

async function open() {
  const games = TestBed.createComponent(MyGamesComponent);
  games.autoDetectChanges();
  // Paging begins only when the ids are known.
  await vi.waitFor(() => expect(games.componentInstance.myTotalGameIds).toBeDefined());
  return games.componentInstance;
}
const ids = (games: MyGamesComponent) => games.myGameDatas.map(({ id }) => id);
async function collect(now: number[]) {
  collected = now;
  UserData.inst.myTotalGames.setModified();
  // Waits for the new ids, so that the following `more` works on them and not on the old ones.
  await UserData.inst.myTotalGames.getData();
}

it('shows every collected game once, whatever is collected or given up between two pages', async () => {
  const games = await open();
  await games.list.more();
  // The first page brings seven of the nine.
  expect(ids(games)).toEqual([1, 2, 3, 4, 5, 6, 7]);
  expect(games.myGameDatas[4].name).toBe('--'); // it has left the catalogue, and still takes a slot
  await collect([2, 3, 4, 5, 6, 7, 8, 9, 20]);
  await games.list.more();
  // The card of game 1 is gone, and the next page adds 8, 9 and 20 with no repeat or gap.
  expect(ids(games)).toEqual([2, 3, 4, 5, 6, 7, 8, 9, 20]);
  expect(games.list.noMore).toBe(true);
  await collect([2, 3, 4, 5, 6, 7, 8, 9, 20, 1]);
  // A new id reopens a list that had already come to its end.
  expect(games.list.noMore).toBe(false);
  await games.list.more();
  expect(ids(games).at(-1)).toBe(1);
});

it('says so when cards don’t come, and asks for the same ones again', async () => {
  const games = await open();
  isDown = true;
  await games.list.more();
  expect([String(games.list.failure), games.list.noMore, ids(games)]).toEqual(['服务器忙', false, []]);
  isDown = false;
  await games.showSlots();
  // All nine are there, though a single `more` stops at seven.
  expect(ids(games)).toEqual(collected);
});

it('tells a player of a new slot once, while one is free, and nothing of another player’s', async () => {
  const told = vi.spyOn(pageHelp, 'alert').mockReturnValue();
  const providers = [{ provide: PageRef, useValue: new PageRef(undefined) }];
  const tab = TestBed.configureTestingModule({ providers }).createComponent(MyGamePage);
  tab.autoDetectChanges();
  const enter = async (now: number) => {
    slots = now;
    // Otherwise the cached user would answer, with the old number of slots.
    UserData.inst.userInfo.setModified();
    told.mockClear();
    await tab.componentInstance.didEnter();
    return told.mock.calls.length;
  };
  // 9 only sets the mark, 10 lies above it and is told, and the second 10 is no longer new.
  expect([await enter(9), await enter(10), await enter(10)]).toEqual([0, 1, 0]);
  // Eleven games now fill eleven slots.
  collected = [...collected, 10, 11];
  expect(await enter(11)).toBe(0); // taken already
  UserData.inst.userChanged();
  // The mark belongs to the player before, so 12 counts as a first visit here.
  expect(await enter(12)).toBe(0);
  // The fake server turns a count of 0 into null. A default in destructuring covers undefined
  // alone, so the null reaches the list and still has to leave slots free.
  collected = []; // the server has no number for that
  expect(await enter(13)).toBe(1);
});
