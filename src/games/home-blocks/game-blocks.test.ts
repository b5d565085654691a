/*
 * Renders the blocks of the home page against a fake server and compares their text with all white
 * space removed. Each test mounts its block through one helper, which sets the inputs, renders
 * once and hands back a function that renders again and reads the text. Loading is asynchronous,
 * so the expectations are retried until they hold.
 */
import type { Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import type { GameRecord } from '../../core/api/game';
import { UserData } from '../../core/data/user-data';
import { fakeServer } from '../../core/rpc/fake-server';
import { GamesComponent } from './games.component';
import { HotGameComponent } from './hot-game.component';
import { Top3Component } from './top3.component';
import { TopGameCardComponent } from './top-game-card.component';

// The failing cases log their errors; silencing the console keeps them out of the test output.
beforeEach(() => {
  for (const say of ['log', 'warn', 'error'] as const) vi.spyOn(console, say).mockReturnValue();
  localStorage.clear();
});
afterEach(() => {
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

/**
 * Only 5 and 6 exist, so any other id, such as 7, is answered with null.
 */
const catalogue = [5, 6].map((id): GameRecord => ({
  id,
  name: `游戏${id}`,
  icon: '',
  introduce: '<p>第一<b>句</b></p>',
}));
// Makes game 5 pay 12345.6 QXT, shown as 12.345K; divided among 10000 players that is 1.23456,
// shown as 1.2346. Game 6 has neither figure and must show 0.
Object.assign(catalogue[0], { qxtWei: 12_345_600_000, aUserNum: 10_000 });

function open(type: Type<unknown>, inputs: object) {
  const byIds = ({ gameIds }: { gameIds: number[] }) => ({
    gameList: gameIds.map(id => catalogue.find(game => game.id === id) ?? null),
  });
  fakeServer({
    'user.isLogin': () => ({ state: true }),
    'game.getMyGameIds': () => ({ myGameIds: [6] }),
    'game.getGameIdList': () => ({ gameIds: [5, 6] }),
    'game.getGameInfoByIds': byIds,
    'game.getGameBrieflyInfoByIds': byIds,
  });
  // Inputs have to be set before the first rendering, because blocks read them when they
  // initialise.
  const block = TestBed.createComponent(type);
  for (const [key, value] of Object.entries(inputs)) block.componentRef.setInput(key, value);
  const element: HTMLElement = block.nativeElement;
  const text = () => {
    block.detectChanges();
    return element.textContent.replace(/\s+/g, '');
  };
  text();
  return { text, element, it: block.componentInstance };
}

it.each<[string, Type<unknown>, object, RegExp]>([
  ['the best three', Top3Component, {}, /^Top3游戏5.*游戏6.*更多游戏$/],
  ['three games of which one is unknown', Top3Component, { gIds: '[5,6,7]' }, /^Top3获取游戏信息出错啦.*更多游戏$/],
  ['three games named in a way that nobody can read', Top3Component, { gIds: '5,6' }, /^Top3获取数据失败/],
  ['hand-picked games', HotGameComponent, { gIds: [6, 7, 5], labelText: '新' }, /^新游戏6QXT0.*游戏5QXT12\.345K/],
  ['no hand-picked game', HotGameComponent, { gIds: [], labelText: '新' }, /^$/],
  ['the fourth place', TopGameCardComponent, { gameInfo: catalogue[1], index: 3 }, /^No\.4游戏6QXT0$/],
  ['a place without a game', TopGameCardComponent, { index: 0 }, /^$/],
])('shows %s', async (_, type, inputs, shown) => {
  const { text } = open(type, inputs);
  await vi.waitFor(() => expect(text()).toMatch(shown));
});

it('says of every game what it pays out today, to all and to each, and gives players a heart for it', async () => {
  vi.stubGlobal(
    'IntersectionObserver',
    class {
      /**
       * Never reports anything as in view, so the test asks for the page itself with more().
       */
      observe = () => {};
      disconnect = () => {};
    },
  );
  UserData.inst.isLogin.setData(true);
  const { text, element, it: block } = open(GamesComponent, {});
  await (block as GamesComponent).gameModelDatas.more();
  // The comma runs text() for its rendering and passes on 2. The hearts are queried before that,
  // so what it renders counts on the next try.
  await vi.waitFor(() => expect(element.querySelectorAll('.heart')).toHaveLength((text(), 2)));
  expect(text()).toMatch(
    /^游戏5今日QXT总量：12\.345K人均每日：1\.2346QXT游戏介绍：第一句游戏6今日QXT总量：0人均每日：0QXT/,
  );
  // The player's own list holds 6 alone, hence one lit heart.
  await vi.waitFor(() => expect(element.querySelectorAll('.heart.on')).toHaveLength((text(), 1)));
});
