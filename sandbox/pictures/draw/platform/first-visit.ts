import { readFileSync } from 'node:fs';
import type { Drawing } from '../../drawing';
import { type GameName, gameIcon } from '../games';
import { gold } from '../goods/colours';
import { each, flat, line, picture, plate, put, spark } from '../goods/shapes';
import { thing } from '../mining/things';
import { badge, badgeOf, presets } from '../society/badges';
import { friend } from '../society/friends';
import { halo } from '../society/sky';
import { unionEmblem } from '../society/unions';
import { words } from '../society/words';
import { medal } from './me';
import { rule } from './rules';

/** A phone's screen. Other phones see less of its edges, and the page's buttons lie on the top and on the lowest fifth. */
const screen = (art: string, title: string, lines: string[]) =>
  picture(
    flat('M0 0H375V812H0Z', '#0e1848') +
      art +
      words(title, [187, 546, 30], '#fff', { anchor: 'middle', spacing: 1 }) +
      each(lines, (text, row) => words(text, [187, 582 + row * 26, 16], '#c6d0f6', { anchor: 'middle', weight: 500 })),
    750,
    [0, 0, 375, 812],
  );

const lit = (art: string) => halo(187, 310, 400, ['#111d53', '#152362', '#1a2b74', '#233890']) + art;

/** A finished picture as a part of another one: its middle, and its width. */
const inset = (svg: string, x: number, y: number, width: number) =>
  put(svg, x - width / 2, y - width / 2, width / Number(/width="([^"]*)"/.exec(svg)![1]));

const city = () =>
  readFileSync('src/assets/imgs/skyline.svg', 'utf8').replace(
    '<svg ',
    '<svg x="-262" y="112" width="900" height="378" overflow="visible" ',
  );

const edge = plate(-50, -50, 100, 100, 22);
const tile = (name: GameName, x: number, y: number, size: number, turn = 0) =>
  `<clipPath id="tile"><path d="${edge}"/></clipPath>` +
  put(`<g clip-path="url(#tile)">${inset(gameIcon(name), 0, 0, 100)}</g>${line(edge, '#f1f4ff', 3)}`, x, y, size, turn);
const shelf: GameName[] = ['moonRabbit', 'pixelMine', 'koiGate', 'starCourier', 'tigerKitchen', 'pandaPost'];
const games = () =>
  each(shelf, (name, index) =>
    tile(name, 112 + (index % 2) * 150, 190 + Math.floor(index / 2) * 118, 1, index % 2 ? 6 : -6),
  ) +
  spark(187, 250, 20, gold) +
  spark(187, 368, 14);

const friends = () =>
  put(friend('lin', [-46, 0, -40, -46]), 92, 376, 1.5) +
  put(friend('zhou', [46, 0, 40, -46]), 284, 376, 1.5) +
  put(friend('su'), 187, 372, 1.8) +
  flat(plate(20, 440, 335, 34, 17), '#2c45b4') +
  line('M40 441H335', '#6f84de', 3) +
  spark(187, 214, 34, gold) +
  spark(116, 216, 10) +
  spark(262, 206, 13);

const sign = (svg: string) => inset(svg, 187, 310, 230);

/** Welcomes whoever opens the platform for the first time, and what introduces its screens to him, by address. */
export function* firstVisitPictures(): Generator<Drawing> {
  const served = (path: string, svg: string): Drawing => ({ path: `common/${path}.jpg`, svg, size: [750, 1624] });
  yield served('welcome/welcome1', screen(city(), '点亮一座城', ['从第一家小店开始，', '把生意做到每条街']));
  yield served(
    'welcome/welcome2',
    screen(lit(games()), '玩喜欢的游戏', ['收藏的游戏会产出活力值，', '玩得开心，也有收获']),
  );
  yield served('welcome/welcome3', screen(lit(friends()), '和朋友一起', ['组公会、发红包，', '一起玩，一起得奖励']));

  const intro = (name: string, art: string, title: string, lines: string[]) =>
    served(`introduceBeta/${name}`, screen(lit(art), title, lines));
  yield intro('homeNoLogin', sign(thing('map')), '先逛一逛', ['首页有新游戏和新活动，', '登录后就能收藏和领奖励']);
  yield intro('homeLogin', sign(thing('task')), '首页', ['搜游戏、看活动、做任务，', '都从这里开始']);
  yield intro('gameListIntro', sign(rule('play')), '游戏中心', ['找到喜欢的游戏，点一下收藏，', '它就开始产出活力值']);
  yield intro('gameDetail', tile('starCourier', 187, 310, 1.8), '游戏详情', [
    '介绍、公会、社区和挖矿，',
    '左右滑动就能切换',
  ]);
  yield intro('contactIntro', medal(3, 187, 310, 96), '我的', ['钱包、资产、公会和消息，', '都在这一页']);
  yield intro('guildIntro', sign(unionEmblem(presets)), '公会', ['每款游戏都可以加入', '或创建一个公会']);
  yield intro('guildDetail', sign(badge(presets[0])), '公会详情', ['公会等级越高，', '成员的挖矿加成越多']);
  yield intro('joinGuildIntro', sign(badge(badgeOf(4))), '加入公会', ['选一个公会，点“申请加入”，', '等会长审核通过']);
  yield intro('myGameListIntro', sign(rule('keep')), '我的游戏', ['今天玩了多久、收益多少，', '一看就知道']);
}
