/*
 * Answers the client's guild calls on behalf of the signed-in player. A handler looks the guild up
 * through world.guilds, works out the caller's rights from his post there, and then reads the
 * guild or has it changed. Two kinds of "no" go back: a thrown Refusal that ends the call, or a
 * result code in the normal answer that the client must read. Ids in lists are handed out first,
 * page by page, and the details are asked for by id in a second call.
 */
import {
  GuildAppointRemoveCode as Done,
  GuildApplyReturnCode,
  GuildMemberCheckTypeCode,
  GuildMemberOperationTypeCode as Operation,
  GuildPositionCode as Post,
  RpcErrorCode,
} from '../../src/core/enums';
import { needPayPassword } from '../accounts/proofs';
import { page, select } from '../list-query';
import type { Call, Methods } from '../contract';
import { gameById } from '../platform/games/catalogue';
import { Refusal } from '../refusal';
import { infoOf, memberOf, ranked, vicesOf } from './guild';
import { guildRules, leastGameLevel, levelConfig, levels, places } from './levels';

/**
 * A lower number is a higher post, so an outsider gets Infinity: he fails each "at most vice
 * president" test without a check of his own. An unknown guild throws in known before that.
 */
const postIn = (guId: number, { world, session }: Call) =>
  memberOf(world.guilds.known(guId), session.me.id)?.position ?? Infinity;
/**
 * Translates the reasons admit gives into the codes of checkCuildMember; a reason without an entry
 * here becomes GUILD_APPOINT_REMOVE_EXIST there.
 */
const refusals: { [C in GuildApplyReturnCode]?: Done } = {
  [GuildApplyReturnCode.GUILD_NO_EXIST]: Done.GUILD_APPLY_NO_EXIST,
  [GuildApplyReturnCode.GUILD_MEMBER_LIMIT]: Done.GUILD_MEMBER_LIMIT,
  [GuildApplyReturnCode.GUILD_APPLY_OVER_VIP_LEVEL]: Done.GUILD_APPLY_OVER_VIP_LEVEL,
};

export const guild: Methods<'guild'> = {
  getGuildLevelConfig: () => ({ rst: levels }),
  getGuildLevelConfigByLevels: ({ guildLevel }) => ({ rst: guildLevel.map(levelConfig) }),
  getGuildSortAwardConfig: () => ({ rst: places }),

  getGuildWeekIdList({ gId, pageNo, pageSize, type, search = '' }, { world }) {
    // Ranking comes before the filter, so hits keep the order of the whole game, and paging comes
    // last, so pages count hits only. An empty search matches every name.
    const found = ranked(world.guilds.ofGame(Number(gId)), type).filter(({ name }) => name.includes(search.trim()));
    return { guIds: page(found, pageNo, pageSize).map(({ id }) => id) };
  },
  getMyGuildIdByGameIds: ({ gIds }, { world, session }) => ({
    rst: gIds.map(gId => ({ gId, guId: world.guilds.in(session.me.id, Number(gId))?.id })),
  }),
  getMyGuildIdList({ pageNo, pageSize }, { world, session }) {
    // The length is that of the full list, not of the page, so the client can tell how many pages
    // there are.
    const joined = world.guilds.joined(session.me.id);
    return { guIds: page(joined, pageNo, pageSize).map(({ id }) => id), length: joined.length };
  },
  getGuildInfoByIds: ({ guildIds }, { world, session }) => ({
    guildList: guildIds.flatMap(id => {
      // Unknown ids drop out of the answer, which can therefore be shorter than the question.
      // Without a player in the session infoOf falls back to id 0.
      const guild = world.guilds.byId(id);
      const gameName = guild && gameById(guild.gId)?.name;
      return guild ? infoOf(guild, world.guilds.ofGame(guild.gId), gameName ?? '', session.player?.id) : [];
    }),
  }),
  getGuildLevelListByIds: ({ guildIds }, { world }) => ({
    list: guildIds.flatMap(id => world.guilds.byId(id) ?? []).map(({ gId, level }) => ({ gId, level })),
  }),

  applyGuild({ guId }, { world, session }) {
    if (!world.accounts.isProven(session.me.id)) throw new Refusal(RpcErrorCode.NOT_BOUND_3RD, '请先验证微信或支付宝');
    return { rst: world.guilds.apply(session.me.id, guId) };
  },
  exitApplyGuild({ guId, type }, call) {
    const { world, session } = call;
    const guild = world.guilds.known(guId);
    // Type 1 takes back an application; any other type means leaving the guild itself.
    if (type === 1) return { rst: world.guilds.dropApplicant(guild, session.me.id) };
    const post = postIn(guId, call);
    if (post === Post.GUILD_PRESIDENT) throw new Refusal(1001, '请先转让会长');
    // leave notes the time even for somebody who was no member, so without this line an outsider
    // would be shut out of the game's guilds for a day.
    if (post === Infinity) return { rst: false };
    world.guilds.leave(guild, session.me.id);
    return { rst: true };
  },
  createGuild({ guild }, call) {
    const { me } = call.session;
    needPayPassword(me, call);
    return { rst: { id: call.world.guilds.found(me.id, guild).id } };
  },
  updateGuildInfo({ id, ...changes }, call) {
    const guild = call.world.guilds.known(id);
    const isOfficer = postIn(id, call) <= Post.GUILD_VICE_PRESIDENT;
    // A null or missing value means "leave as it is" and must not overwrite what the guild has.
    const given = Object.entries(changes).filter(([, value]) => value != null);
    // One forbidden field refuses the whole change, so nothing is half written. Officers may
    // switch isExamine, the rest is the president's, and the address can be set only while it is
    // still empty.
    const isAllowed = given.every(([name]) =>
      name === 'isExamine'
        ? isOfficer
        : postIn(id, call) === Post.GUILD_PRESIDENT && !(name === 'address' && guild.address),
    );
    if (!isAllowed) return { updateGuildRst: 1 };
    Object.assign(guild, Object.fromEntries(given));
    return { updateGuildRst: 0 };
  },

  getGuildMemberList({ guId, type, pageNo, pageSize, order = [] }, call) {
    const guild = call.world.guilds.known(guId);
    // Who is waiting is shown to the president and his vices only; the member list is open to
    // everybody.
    if (type === 1 && postIn(guId, call) > Post.GUILD_VICE_PRESIDENT) throw new Refusal(1001, '对不起，您的权限不足');
    const sorted = select(type === 1 ? guild.applicants : guild.members, {
      order: order.map(({ key, desc }) => ({ key, sort: desc ? 'DESC' : 'ASC' })),
    });
    // These are the ids of memberships, not of players (uId); getGuildMemberInfoByIds expects the
    // same kind.
    return { rst: page(sorted, pageNo, pageSize).map(({ id }) => id) };
  },
  getGuildMemberInfoByIds({ guId, ids }, { world }) {
    const { members, applicants } = world.guilds.known(guId);
    // Both lists are searched because an id may come from either. An applicant keeps his id when
    // he is admitted, so ids fetched earlier still find him.
    return { rst: ids.flatMap(id => [...members, ...applicants].find(member => member.id === Number(id)) ?? []) };
  },
  getMyGuildMemberInfo: ({ guId }, { world, session }) => ({
    rst: memberOf(world.guilds.known(guId), session.me.id),
  }),
  appointRemoveMember({ guId, toId, type }, call) {
    const { guilds, clock } = call.world;
    const guild = guilds.known(guId);
    const [mine, his] = [postIn(guId, call), memberOf(guild, toId)];
    if (toId === call.session.me.id) return { rst: Done.GUILD_IS_MYSELF };
    if (!his) return { rst: Done.GUILD_APPOINT_REMOVE_EXIST };
    // The president may do everything, a vice president may only dismiss, and the next line
    // protects the president from both.
    const isAllowed =
      mine === Post.GUILD_PRESIDENT || (mine === Post.GUILD_VICE_PRESIDENT && type === Operation.DISSMISS);
    if (!isAllowed || his.position === Post.GUILD_PRESIDENT) return { rst: Done.GUILD_APPOINT_REMOVE_PROMIESS };
    if (type === Operation.DISSMISS) {
      guilds.leave(guild, toId);
      return { rst: Done.GUILD_APPOINT_REMOVE_SUCCESS };
    }
    const post = { 0: Post.GUILD_PRESIDENT, 1: Post.GUILD_VICE_PRESIDENT, 2: Post.GUILD_MEMBER }[type];
    if (his.position === post) return { rst: Done.GUILD_AREDY_POSITION };
    if (type !== Operation.OPERATION_MEMBER && his.gameLevel < leastGameLevel) return { rst: Done.GUILD_GAME_NO_LEVEL };
    if (type !== Operation.OPERATION_PRESIDENT) {
      // 48 hours in milliseconds. A member whose post was never changed counts from -Infinity and
      // passes at once; one appointed at noon on day 1 can be relieved from noon on day 3. Handing
      // over the presidency skips this rest.
      const restMS = guildRules.relievePositionTimeH * 3_600_000;
      if (clock.nowMS < (his.changedMS ?? -Infinity) + restMS) return { rst: Done.GUILD_APPLY_DIS_APPOINT_TIME };
      // Only a promotion to vice president can hit the limit of 3; going back to plain member is
      // not held up by it.
      if (post === Post.GUILD_VICE_PRESIDENT && vicesOf(guild).length >= guildRules.gameGuildViceChairmanNum)
        return { rst: Done.GUILD_VICE_CHARMAN_MORE };
      his.changedMS = clock.nowMS;
    } else memberOf(guild, call.session.me.id)!.position = Post.GUILD_MEMBER;
    his.position = post;
    return { rst: Done.GUILD_APPOINT_REMOVE_SUCCESS };
  },
  checkCuildMember({ guId, toIds, type }, call) {
    const { guilds } = call.world;
    const guild = guilds.known(guId);
    if (postIn(guId, call) > Post.GUILD_VICE_PRESIDENT) return { rst: Done.GUILD_APPOINT_REMOVE_PROMIESS };
    // Each id is dealt with before the answer is chosen, and the first failure is what gets
    // reported. If player 7 never applied and player 8 did, passing [7, 8] admits 8 and still
    // answers GUILD_APPLY_NO_EXIST.
    const answers = toIds.map(id => {
      if (type === GuildMemberCheckTypeCode.GUILD_MEMBER_PASS) {
        const barred = guilds.admit(guild, id);
        // Compared with undefined and not by truthiness, so that a reason whose number is 0 would
        // still count as one.
        return barred === undefined ? undefined : (refusals[barred] ?? Done.GUILD_APPOINT_REMOVE_EXIST);
      }
      return guilds.dropApplicant(guild, id) ? undefined : Done.GUILD_APPLY_NO_EXIST;
    });
    return { rst: answers.find(answer => answer !== undefined) ?? Done.GUILD_APPOINT_REMOVE_SUCCESS };
  },

  getGuildAwardList: ({ guId, pageNo, pageSize, type }, { world, session }) => {
    // Called for its effects: it refuses unknown guilds, and the first look at a game seeds its
    // guilds and recalls their members' awards, which the next line reads.
    world.guilds.known(guId);
    return { rst: page(world.guilds.awards.of(session.me.id, Number(guId), type === 0), pageNo, pageSize) };
  },
  drawGuildAward: ({ id }, { world, session }) => ({ rst: world.guilds.awards.draw(session.me.id, Number(id)) }),
};
