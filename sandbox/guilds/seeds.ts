import { areaData } from '../../src/core/data/area-data';
import { GuildPositionCode as Post } from '../../src/core/enums';
import type { Accounts } from '../accounts/accounts';
import { type Clock, dayOf } from '../clock';
import type { Vips } from '../platform/vip/vip';
import type { Guild } from './guild';
import { levelConfig } from './levels';
import { type Member, fellow, membership } from './people';

const names = (
  '灯火阑珊 山门龙吟 凤栖梧桐 不夜城 星火速递 云上泊船 长街灯市 听雨轩 一苇渡江 青梅煮酒 十里春风 北冥有鱼 半日闲 ' +
  '千机阁 醉里挑灯 白日放歌 小楼夜雨 万象 拂晓列车 无名之辈 江湖夜航 风起长林 南山有台 火树银花 野渡无人 明月几时 ' +
  '西窗烛 破阵子 满江红 逍遥游'
).split(' ');
const words = ['每晚九点，一起守灯', '', '随缘上线，从不催人', '新人带一周，老人带一路', '谁先到谁点灯', ''];

/** How many guilds a game has at first; in some nobody has founded one yet. */
const countIn = (gId: number) => (gId === 1 ? 30 : gId % 7 === 0 ? 0 : gId === 3 ? 24 : 6 + ((gId * 5) % 11));

/** The guilds in which the players are from the start: everybody's in the first game, and one of the first player's. */
const home = { gId: 1, place: 14, id: 501, name: '云上茶社' };
const second = { gId: 4, place: 1 };
/** The first game's guilds are all in the city of their unions, the others in the provinces' capitals. */
export const unionCity = '330100';
const capitals = areaData.cities.map(([code]) => code).filter(code => /0[01]00$/.test(code));
const cityOf = (gId: number, place: number) =>
  gId === home.gId ? unionCity : capitals[(7 * gId + place) % capitals.length];

/** Where players are without having asked. */
export const settledGames = [home.gId, second.gId];

/** Who the players are that have a guild from the start. */
interface Players {
  accounts: Accounts;
  vip: Vips;
}

/** A game's guilds as they stand when somebody first looks, the best of the week first. */
export function seedGuilds(gId: number, players: Players, clock: Clock): Guild[] {
  let people = 0;
  const count = countIn(gId);
  return Array.from({ length: count }, (_, place): Guild => {
    const isHome = gId === home.gId && place === home.place;
    const level = Math.max(1, 10 - Math.floor(place / 2.3));
    const members = isHome ? crewOfHome(players) : gId === second.gId && place === second.place ? [me(players)] : [];
    const size = isHome ? 25 : place === 2 ? levelConfig(level).member : 12 + ((place * 7) % 17);
    const isLed = members.some(({ position }) => position === Post.GUILD_PRESIDENT);
    const vices = members.filter(({ position }) => position === Post.GUILD_VICE_PRESIDENT).length;
    while (members.length < size) {
      const nth = members.length;
      const isVice = nth > 0 && nth + vices < 3;
      members.push(
        fellow(
          people++,
          !isLed && !members.some(isPresident) ? Post.GUILD_PRESIDENT : isVice ? Post.GUILD_VICE_PRESIDENT : undefined,
        ),
      );
    }
    shareOut(members, Math.round(60_000 * 0.93 ** place), clock);
    const before = levelConfig(level - 1).value;
    return {
      id: isHome ? home.id : gId * 500 + 1 + ((place - home.place + 30) % 30),
      gId,
      name: isHome ? home.name : names[(place + gId - 1) % names.length],
      icon: `guild_logo/${place < 11 ? `guild${place + 1}` : `other${place % 24}`}.png`,
      level,
      income: before + Math.round((levelConfig(level).value - before) * 0.62),
      isExamine: place === 3 ? 0 : 1,
      manifesto: isHome ? '靠岸喝口茶再走' : words[place % words.length],
      notice: isHome ? '本周六晚九点守灯，能来的在群里报个名。' : '',
      address: isHome ? '' : cityOf(gId, place),
      members,
      applicants: isHome ? Array.from({ length: 20 }, () => fellow(people++)) : [],
      lastWeek: Math.round(52_000 * 0.93 ** place * (0.75 + ((place * 7) % 10) / 18)),
      foundedMS: clock.nowMS - (400 - place) * 86_400_000,
    };
  });
}
const isPresident = ({ position }: Member) => position === Post.GUILD_PRESIDENT;

const playerOf = ({ accounts, vip }: Players, index: number, post?: Post, gameLevel = 8) => {
  const { id: uId, nickName, headImg: icon = '' } = accounts.all[index];
  return membership({ uId, nickName, icon, vipLevel: vip.levelOf(uId), gameLevel }, post);
};
const me = (players: Players) => playerOf(players, 0);
const crewOfHome = (players: Players) =>
  players.accounts.all.slice(0, 7).map((_, index) => {
    const post = [Post.GUILD_PRESIDENT, Post.GUILD_VICE_PRESIDENT][index];
    return playerOf(players, index, post, 13 - 2 * index);
  });

/** Gives each his part of what the guild has this week, the diligent more, and what follows from it. */
function shareOut(members: Member[], week: number, clock: Clock) {
  const weight = (index: number) => 1 / (3 + ((index * 7) % members.length));
  const sum = members.reduce((all, _, index) => all + weight(index), 0);
  const daysOfWeek = ((dayOf(clock.nowMS) + 3) % 7) + 1;
  let left = week;
  members.forEach((member, index) => {
    const his = index === members.length - 1 ? left : Math.floor((week * weight(index)) / sum);
    left -= his;
    const day = Math.floor(his / daysOfWeek);
    Object.assign(member, {
      contributionWeek: his,
      contributionNowDay: his - day * (daysOfWeek - 1),
      contributionYesDay: day || Math.floor(his * 0.8),
      contributionTotal: his * (3 + ((index * 3) % 8)),
    });
  });
}
