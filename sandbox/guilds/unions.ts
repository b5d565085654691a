/*
 * Answers what a union's leader and a city's deputy lord ask about guild unions. The unions come
 * from a fixed table, while the daily figures are computed from a guild's member count and the
 * world's clock. The handlers at the end find the guilds, let logsOf or together make the logs and
 * cut one page out of them. No log is stored, so every request computes its own anew.
 */
import type { GuildLog, GuildUnion } from '../../src/core/api/guild';
import { safeAdd } from '../../src/core/util/decimals';
import { page } from '../list-query';
import { dayOf, startOfDay } from '../clock';
import type { Methods } from '../contract';
import { profileOf } from '../platform/profile';
import type { World } from '../world';
import type { Guild } from './guild';
import { unionCity } from './seeds';

/** Unions of the first game's guilds, all in one city. The first player leads the first of them. */
const seats: { id: number; name: string; guilds: number[] }[] = [
  { id: 31, name: '星河同盟', guilds: [501, 517, 518, 520] },
  { id: 32, name: '长街同盟', guilds: [519, 521, 522] },
  { id: 33, name: '望潮同盟', guilds: [523, 524] },
];
/**
 * The first union is led by whoever is the world's first account, so the list is made per world;
 * the other two get the leader ids 1032 and 1033.
 */
const unionsOf = (world: World): GuildUnion[] =>
  seats.map(({ id, name }, index) => ({ id, name, leaderId: index ? 1000 + id : world.accounts.all[0].id }));
export const unionsIn = (areaCode: string, world: World) => (areaCode === unionCity ? unionsOf(world) : []);
/**
 * An unknown union gives an empty list, and a guild the world does not find is dropped by flatMap
 * instead of leaving a hole.
 */
const guildsOf = (world: World, unionId: number) =>
  (seats.find(({ id }) => id === Number(unionId))?.guilds ?? []).flatMap(id => world.guilds.byId(id) ?? []);

/** What a guild's members spent and earned, day by day since it was founded; the newest first. */
function logsOf({ id, members, foundedMS }: Guild, world: World): GuildLog[] {
  const today = dayOf(world.clock.nowMS);
  // The founding day itself gets no log: a guild founded three days ago has today and the two days
  // before, one founded today has none.
  const days = Math.min(60, today - dayOf(foundedMS));
  const residents = world.accounts.all.filter(player => profileOf(player, world).mainGuildId === id).length;
  return Array.from({ length: days }, (_, ago) => {
    // Depends on the day's number, not on how long ago it was, so a past day keeps its wave as the
    // clock moves on. Game spending uses it inverted: it falls when platform spending rises.
    const wave = 1 + 0.35 * Math.sin((today - ago) / 2.3 + id) + ((today - ago) % 5) / 20;
    const platform = Math.round(120 * members.length * wave);
    const game = Math.round(90 * members.length * (2 - wave / 1.4));
    return {
      createTimeMS: startOfDay(today - ago),
      ...{ dayPlatformCostValue: platform, dayGameCostValue: game },
      ...{ dayPlatformProfitValue: Math.round(platform * 10) / 100, dayGameProfitValue: Math.round(game * 9) / 100 },
      ...{ userNumber: members.length, fixedUserNumber: Math.round(members.length * 0.4) + residents, guildNumber: 1 },
    };
  });
}
/** Several guilds as one, by days. */
function together(guilds: Guild[], world: World): GuildLog[] {
  const days = new Map<number, GuildLog>();
  for (const log of guilds.flatMap(guild => logsOf(guild, world))) {
    const sum = days.get(log.createTimeMS);
    // A day's first guild is added to 0, later ones to the sum so far. As every log has
    // guildNumber 1, its sum is the number of guilds with a log for that day.
    const add = (name: keyof GuildLog) => safeAdd(sum?.[name] ?? 0, log[name] ?? 0);
    const names = Object.keys(log).filter(name => name !== 'createTimeMS') as (keyof GuildLog)[];
    days.set(log.createTimeMS, { ...log, ...Object.fromEntries(names.map(name => [name, add(name)])) });
  }
  return [...days.values()].sort((a, b) => b.createTimeMS - a.createTimeMS);
}

export const unions: Methods<'guild'> = {
  // Without a player in the session the id is undefined, which equals no leader's id, so the list
  // is empty.
  unions: (_, { world, session }) => ({
    unions: unionsOf(world).filter(({ leaderId }) => leaderId === session.player?.id),
  }),
  unionMembers: ({ unionId }, { world }) => ({
    members: guildsOf(world, unionId).map(({ id }) => ({ guildId: id })),
  }),
  logs: ({ guildId, pageNo, pageSize }, { world }) => ({
    logs: page(logsOf(world.guilds.known(guildId), world), pageNo, pageSize),
  }),
  unionLogs: ({ unionId, pageNo, pageSize }, { world }) => ({
    logs: page(together(guildsOf(world, unionId), world), pageNo, pageSize),
  }),
};

/** What a city's deputy lord sees of its unions. */
export const areaUnions: Methods<'area'> = {
  guildUnions: ({ areaCode }, { world }) => ({ unions: unionsIn(areaCode, world) }),
  guildUnionLogs({ areaCode, pageNo, pageSize }, { world }) {
    const guilds = unionsIn(areaCode, world).flatMap(({ id }) => guildsOf(world, id));
    return { logs: page(together(guilds, world), pageNo, pageSize) };
  },
};
