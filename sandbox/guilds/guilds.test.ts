/*
 * Plays guild life through the client's calls, against one world that all tests share. Time moves
 * only when a test passes it on the world's clock, so waiting for hours or a week costs nothing.
 * Because guilds, posts, balances and the clock carry over, the order of the tests matters: a
 * later one finds the player in the guilds he entered before. Where a call can't show an effect,
 * the tests look into the world directly.
 */
import { expect, it } from 'vitest';
import type { AreaInfo } from '../../src/core/api/area';
import {
  GuildAppointRemoveCode as Done,
  GuildApplyReturnCode as Applied,
  TokenType,
  UpdatePlayInfoReturnCode,
} from '../../src/core/enums';
import { visit } from '../testing';
import { World } from '../world';

const world = new World();
const { accounts, clock, wallets, guilds } = world;
const [me, friend] = accounts.all;
const hourMS = 3_600_000;

it('lists a game’s guilds by both weeks, the player’s on place 15', async () => {
  const { call } = await visit(world, me.phone);
  const ids = async (type: boolean) => {
    // The fourth page lies past the end: 30 guilds fill three pages of 10, so it has to come back
    // empty for the length below to hold.
    const pages = [1, 2, 3, 4].map(pageNo => call('guild.getGuildWeekIdList', { gId: 1, pageNo, pageSize: 10, type }));
    return (await Promise.all(pages)).flatMap(({ result }) => result.guIds as number[]);
  };
  const [now, last] = [await ids(true), await ids(false)];
  expect(now).toHaveLength(30);
  expect(now.indexOf(501)).toBe(14);
  expect(last).not.toEqual(now);
  // Both weeks hold the same guilds and differ only in their order, hence the sorted copies.
  expect([...last].sort()).toEqual([...now].sort());
  const { result } = await call('guild.getGuildInfoByIds', { guildIds: [501] });
  // Index 14 in the list is place 15 here. An applyStatus of 1 says that he isn't waiting at the
  // door, which holds for a member too.
  expect(result.guildList).toMatchObject([
    { thisWeekRank: 15, totalMember: 25, chairman: me.nickName, applyStatus: 1 },
  ]);
});

it('lets a player in after a while, counts what he collects, and keeps him out for a day once he has left', async () => {
  const { call } = await visit(world, me.phone);
  // Place 3 is seeded with isExamine 0 and lets people in at once; places 4 and 5 make them wait.
  const [open, audited, other] = [3, 4, 5].map(place => guilds.ofGame(3)[place]);
  const apply = async (guId: number) => (await call('guild.applyGuild', { gId: 3, guId })).result.rst as Applied;
  expect(await apply(audited.id)).toBe(Applied.GUILD_APPLY_IN_SUCCESS);
  expect(await apply(audited.id)).toBe(Applied.GUILD_APPLY_LOADING);
  // A player can wait at one guild of a game at a time, so the second application is turned down
  // because of the first.
  expect(await apply(other.id)).toBe(Applied.GUILD_APPLY_OTHER_LOADING);
  // The president of a seeded guild here looks in after a minute, so an hour is more than enough.
  clock.pass(hourMS);
  expect((await call('guild.getMyGuildIdByGameIds', { gIds: [3] })).result.rst).toEqual([{ gId: 3, guId: audited.id }]);

  // Copied as a number before the energy is collected, because audited is the live guild and its
  // income moves.
  const { income } = audited;
  await call('energy.setOneEnergy', { gId: 3 });
  const { result } = await call('guild.getMyGuildMemberInfo', { guId: audited.id });
  expect(result.rst.contributionNowDay).toBeGreaterThan(0);
  // A new membership starts at 0, so his day's contribution is exactly what the guild's income
  // gained.
  expect(audited.income).toBe(income + result.rst.contributionNowDay);
  expect((await call('game.cancelEnshrineMyGame', { gId: 3 })).error?.code).toBe(1005);

  expect((await call('guild.exitApplyGuild', { gId: 3, guId: audited.id, type: 2 })).result.rst).toBe(true);
  expect(await apply(open.id)).toBe(Applied.GUILD_APPLY_ESC);
  // Exactly 24 hours suffice, since the guild is barred only while the time is below leaving plus
  // 24 hours.
  clock.pass(24 * hourMS);
  expect(await apply(open.id)).toBe(Applied.GUILD_APPLY_SUCCESS);
});

it('lets a guild stand for a player for half a year', async () => {
  const { call } = await visit(world, me.phone);
  const [first, second] = guilds.joined(me.id);
  const settle = async ({ id }: { id: number }) =>
    (await call('user.setUserInfo', { mainGuildId: id })).result.result as UpdatePlayInfoReturnCode;
  const { UPDATE_SUCCESS, UPDATE_NO } = UpdatePlayInfoReturnCode;
  // The order matters: the first choice starts the half year, and the second one fails because of
  // it.
  expect([await settle(first), await settle(second)]).toEqual([UPDATE_SUCCESS, UPDATE_NO]);
  expect(me.mainGuildId).toBe(first.id);
});

it('sells a guild once, and people come', async () => {
  const { call } = await visit(world, me.phone);
  // The id and the level are only there to fill the form; founding sets its own, 3601 and level 1
  // here, as game 7 starts without guilds.
  const guild = { id: null, name: '长街灯市', icon: 'guild_logo/guild3.png', gId: 7, level: 0, isExamine: 1 };
  const before = wallets.balance(me.id, TokenType.QXS);
  const found = () => call('guild.createGuild', { guild }, me.payPassword);
  const { id } = (await found()).result.rst;
  // Changed after the founding to show that a guild's members take on new names when the guild is
  // looked up.
  me.nickName = '沈小意';
  expect((await call('guild.getGuildInfoByIds', { guildIds: [id] })).result.guildList[0].chairman).toBe('沈小意');
  expect((await found()).error?.message).toContain('其他公会');
  // Two attempts but one payment: the second is refused for the guild he already has in the game
  // before any money moves.
  expect(wallets.balance(me.id, TokenType.QXS)).toBe(before - 10_000);
  clock.pass(hourMS);
  const list = { guId: id, type: 1, pageNo: 1, pageSize: 8 };
  // The delays of 1, 2, 4, 8 and 16 minutes add up to 31, so several people have asked to join
  // within the hour. They stay applicants because isExamine is 1 and nobody has admitted them.
  expect((await call('guild.getGuildMemberList', list)).result.rst.length).toBeGreaterThan(1);
  const stranger = await visit(world, friend.phone);
  // The friend has no post in the new guild, so its list of applicants is closed to him.
  expect((await stranger.call('guild.getGuildMemberList', list)).error).toBeDefined();
});

it('keeps the rules of posts', async () => {
  const { call } = await visit(world, me.phone);
  const members = guilds.byId(501)!.members;
  // Members below game level 5 can't be given a post and would answer with another code.
  const ordinary = members.filter(({ position, gameLevel }) => position === 3 && gameLevel >= 5);
  const appoint = async (toId: number, type: number) =>
    (await call('guild.appointRemoveMember', { guId: 501, toId, type })).result.rst as Done;
  expect(await appoint(ordinary[0].uId, 1)).toBe(Done.GUILD_APPOINT_REMOVE_SUCCESS);
  // Relieving him right after the appointment falls into the 48 hours of rest.
  expect(await appoint(ordinary[0].uId, 2)).toBe(Done.GUILD_APPLY_DIS_APPOINT_TIME);
  expect(await appoint(ordinary[1].uId, 1)).toBe(Done.GUILD_APPOINT_REMOVE_SUCCESS);
  // The guild starts with one vice president, the two appointments make three, and the third
  // candidate finds no room.
  expect(await appoint(ordinary[2].uId, 1)).toBe(Done.GUILD_VICE_CHARMAN_MORE);
  // Handing over the presidency is free of the rest, although this member's post has just changed.
  expect(await appoint(ordinary[0].uId, 0)).toBe(Done.GUILD_APPOINT_REMOVE_SUCCESS);
  // The player has become a plain member by the line above, so he can't dismiss anybody any more.
  expect(await appoint(ordinary[1].uId, 3)).toBe(Done.GUILD_APPOINT_REMOVE_PROMIESS);
});

it('pays an award once, and the best guilds on Monday', async () => {
  const { call } = await visit(world, me.phone);
  const waiting = async (guId: number) =>
    (await call('guild.getGuildAwardList', { guId, pageNo: 1, pageSize: 50, type: 0 })).result.rst;
  const [award] = await waiting(501);
  // Both tokens are added up, so the check holds whichever of them the award is paid in.
  const held = () => wallets.balance(me.id, TokenType.QXS) + wallets.balance(me.id, TokenType.QXT);
  const before = held();
  expect((await call('guild.drawGuildAward', { id: award.id })).result.rst).toBe(true);
  expect((await call('guild.drawGuildAward', { id: award.id })).result.rst).toBe(false);
  expect(held()).toBeCloseTo(before + award.value, 5);

  const second = guilds.joined(me.id).find(({ gId }) => gId === 4)!;
  // Any seven days in a row contain one Monday, so the week is settled once, whatever day the
  // clock stands on.
  clock.pass(7 * 24 * hourMS);
  expect(await waiting(second.id)).toContainEqual(expect.objectContaining({ awardType: 2 }));
});

it('sums up unions and their city', async () => {
  const { call } = await visit(world, me.phone);
  const newest = async (method: string, whose: object) =>
    (await call(method, { ...whose, pageNo: 1, pageSize: 30 })).result.logs[0];
  const { members } = (await call('guild.unionMembers', { unionId: 31 })).result;
  const each = await Promise.all(members.map((member: object) => newest('guild.logs', member)));
  const union = await newest('guild.unionLogs', { unionId: 31 });
  expect(union.guildNumber).toBe(4);
  expect(union.userNumber).toBe(each.reduce((sum, { userNumber }) => sum + userNumber, 0));
  const city = await newest('area.guildUnionLogs', { areaCode: '330100' });
  // The city's total has to include more than this one union.
  expect(city.dayGameCostValue).toBeGreaterThan(union.dayGameCostValue);
  expect(clock.nowMS - city.createTimeMS).toBeLessThan(24 * hourMS);
});

it('counts a city’s guilds and unions as they are', async () => {
  const { call } = await visit(world, friend.phone);
  const codes = ['330100', '330600'];
  const count = async () =>
    (await call('area.areasForCodes', { codes, customQueryKeys: ['guildNumber', 'guildUnionsNumber'] })).result.areas;
  const [unions, before] = [(await call('area.guildUnions', { areaCode: codes[0] })).result.unions, await count()];
  expect(before.map(({ guildUnionsNumber }: AreaInfo) => guildUnionsNumber)).toEqual([unions.length, 0]);
  // Guild 501 starts without an address, so the first city loses nothing and the second goes from
  // 0 to 1.
  guilds.byId(501)!.address = codes[1];
  expect((await count()).map(({ guildNumber }: AreaInfo) => guildNumber)).toEqual([before[0].guildNumber, 1]);
});
