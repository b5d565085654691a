/*
 * Keeps the guilds of all games in memory and carries out what happens to them: applying,
 * admitting, leaving, founding, contributing and the change of day. A game's guilds are seeded
 * when somebody first asks for them, and from then on the same list is changed in place. Real
 * players and invented fellows share the member lists; isFellow decides whose looks are refreshed,
 * who is held to the entry rules and who plays by himself at night. Delayed and nightly work hangs
 * on the world's clock. Energy flows through contribute into member and guild, and from there into
 * levels and awards.
 */
import {
  GuildApplyReturnCode as Applied,
  GuildPositionCode as Post,
  TaskParamName,
  TokenType,
  TransferEventCode,
} from '../../src/core/enums';
import { VIPPermissionTypeCode } from '../../src/core/enums/vip';
import { publicName } from '../../src/core/util/texts';
import type { Accounts } from '../accounts/accounts';
import type { Player } from '../accounts/players';
import { type Clock, dayOf, halfAYearMS } from '../clock';
import { catalogue, gameById } from '../platform/games/catalogue';
import type { GameCollections } from '../platform/games/game-collections';
import { personOf } from '../platform/people';
import type { Tasks } from '../platform/tasks/tasks';
import { needOwnPictures } from '../platform/pictures/uploads';
import type { Vips } from '../platform/vip/vip';
import type { Wallets } from '../platform/wallet/wallets';
import { Refusal } from '../refusal';
import { GuildAwards } from './awards';
import { type Guild, isFull, memberOf, presidentOf, ranked, scoreOf } from './guild';
import { awayMS, guildRules, levelConfig } from './levels';
import { fellow, isFellow, membership } from './people';
import { seedGuilds, settledGames } from './seeds';

const minuteMS = 60_000;
/**
 * Day 0 counts as a Thursday, as 1 January 1970 was; day 4 gives 7 % 7 = 0 and is the first
 * Monday.
 */
const isMonday = (day: number) => (day + 3) % 7 === 0;

interface Books {
  accounts: Accounts;
  collections: GameCollections;
  tasks: Tasks;
  vip: Vips;
  wallets: Wallets;
}

/** Who has which guild, what it has brought, and who waits at its door. */
export class Guilds {
  readonly awards: GuildAwards;
  /**
   * Filled by ofGame on demand, so the nightly round covers only games that somebody has looked
   * at.
   */
  private readonly byGame = new Map<number, Guild[]>();
  /** When players left a game's guild last. */
  private readonly left = new Map<string, number>();
  /** When players chose the guild that stands for them. */
  private readonly settledAt = new Map<number, number>();
  /**
   * Number of the next invented applicant, counted on across guilds so that nobody asks twice.
   * Seeding counts from 0 in each game and stays below 1200, so the two never give the same
   * person.
   */
  private strangers = 1200;

  constructor(
    private readonly clock: Clock,
    private readonly books: Books,
  ) {
    this.awards = new GuildAwards(clock, books.wallets);
    clock.everyNight(() => this.night());
  }

  ofGame(gId: number): Guild[] {
    const known = this.byGame.get(gId);
    if (known) return known;
    const guilds = gameById(gId) ? seedGuilds(gId, this.books, this.clock) : [];
    // Stored so that seeding happens once; a second run would replace the list and lose everybody
    // who has joined since. An unknown game is remembered with an empty list.
    this.byGame.set(gId, guilds);
    for (const guild of guilds)
      for (const { uId } of guild.members.filter(member => !isFellow(member))) this.awards.recall(uId, guild.id);
    if (settledGames.includes(gId))
      this.clock.at(this.clock.nowMS - 6 * 86_400_000, () => {
        for (const guild of guilds) this.awards.levelReached(guild);
      });
    return guilds;
  }
  byId(id: number): Guild | undefined {
    // The id carries its game: 501 / 500 gives game 1, and 3601 / 500 gives game 7. This holds as
    // long as a game's ids stay below the next multiple of 500.
    const guild = this.ofGame(Math.floor(Number(id) / 500)).find(guild => guild.id === Number(id));
    // Refreshes nickname, picture and VIP level of real players on each lookup by id. The game
    // level isn't touched here and stays as it was on applying; in and joined don't refresh
    // anything.
    for (const one of guild ? [...guild.members, ...guild.applicants] : [])
      if (!isFellow(one)) Object.assign(one, this.lookOf(one.uId)); // names and pictures change
    return guild;
  }
  /** For calls about a guild that the player has seen. */
  known(id: number): Guild {
    const guild = this.byId(id);
    if (!guild) throw new Refusal(1001, '该公会不存在');
    return guild;
  }
  in(playerId: number, gId: number): Guild | undefined {
    return this.ofGame(gId).find(guild => memberOf(guild, playerId));
  }
  joined(playerId: number): Guild[] {
    // Players belong to guilds of these games from the start, so the games must be loaded first or
    // those guilds would be missing. Into other games players come through apply or found, which
    // load them.
    settledGames.forEach(gId => this.ofGame(gId));
    return [...this.byGame.values()].flat().filter(guild => memberOf(guild, playerId));
  }
  /** How many are at home in a city. */
  countIn(areaCode: string): number {
    // Goes through the whole catalogue, so the first count seeds the guilds of every game.
    return catalogue.flatMap(({ id }) => this.ofGame(id)).filter(({ address }) => address === areaCode).length;
  }
  /** What his guild adds to a player's energy from the game: for everybody the president's percent. */
  percentFor(playerId: number, gId: number): number {
    const guild = this.in(playerId, gId);
    return guild ? levelConfig(guild.level).presidentMinePercent : 0;
  }

  /** Why the player can't enter one of the game's guilds now; nothing when he can. */
  private barred(playerId: number, gId: number): Applied | undefined {
    // One guild per game comes first, then the number of guilds the player's VIP level grants,
    // then the day of waiting after leaving. found turns these same answers into messages.
    if (this.in(playerId, gId)) return Applied.GUILD_APPLY_OTHER_EXIST;
    if (this.joined(playerId).length >= this.books.vip.grant(playerId, VIPPermissionTypeCode.GUILD_JOIN_VIP))
      return Applied.GUILD_APPLY_OVER_VIP_LEVEL;
    const leftMS = this.left.get(`${playerId} ${gId}`) ?? -Infinity;
    return this.clock.nowMS < leftMS + awayMS ? Applied.GUILD_APPLY_ESC : undefined;
  }
  apply(playerId: number, guId: number): Applied {
    const guild = this.byId(guId);
    if (!guild) return Applied.GUILD_NO_EXIST;
    if (memberOf(guild, playerId)) return Applied.GUILD_APPLY_EXIST;
    const barred = this.barred(playerId, guild.gId);
    if (barred !== undefined) return barred;
    // Only one application per game may be open, so it is looked for in all the game's guilds.
    const waiting = this.ofGame(guild.gId).find(({ applicants }) => applicants.some(({ uId }) => uId === playerId));
    if (waiting) return waiting === guild ? Applied.GUILD_APPLY_LOADING : Applied.GUILD_APPLY_OTHER_LOADING;
    if (isFull(guild)) return Applied.GUILD_MEMBER_LIMIT;
    guild.applicants.push(this.membershipOf(playerId, guild.gId));
    // The applicant is listed first because admit takes people only from that list. It answers
    // undefined on success, which becomes GUILD_APPLY_SUCCESS.
    if (!guild.isExamine) return this.admit(guild, playerId) ?? Applied.GUILD_APPLY_SUCCESS;
    // a player's guild waits for the player, the others' presidents look in after a while
    const president = presidentOf(guild);
    // The answer is dropped on purpose: if he has withdrawn within the minute, admit finds no
    // applicant and changes nothing.
    if (president && isFellow(president)) this.clock.after(minuteMS, () => void this.admit(guild, playerId));
    return Applied.GUILD_APPLY_IN_SUCCESS;
  }
  /** Takes an applicant in; the answer says why not. */
  admit(guild: Guild, playerId: number): Applied | undefined {
    const applicant = guild.applicants.find(({ uId }) => uId === playerId);
    if (!applicant) return Applied.GUILD_NO_EXIST;
    if (isFull(guild)) return Applied.GUILD_MEMBER_LIMIT;
    // Asked again because he may have entered other guilds since he applied. A refusal leaves him
    // among the applicants, so he can be admitted later.
    const barred = isFellow(applicant) ? undefined : this.barred(playerId, guild.gId);
    if (barred !== undefined) return barred;
    this.dropApplicant(guild, playerId);
    // The same object moves from one list to the other, so the membership keeps its id.
    guild.members.push(applicant);
    if (!isFellow(applicant)) this.books.tasks.did(playerId, TaskParamName.TASK_ALL_ADD_GUILD);
    return undefined;
  }
  dropApplicant(guild: Guild, playerId: number): boolean {
    const index = guild.applicants.findIndex(({ uId }) => uId === playerId);
    // The test for -1 is needed, as splice(-1, 1) would remove the last applicant instead.
    return index >= 0 && guild.applicants.splice(index, 1).length > 0;
  }
  /** Also for who is sent away. */
  leave(guild: Guild, playerId: number) {
    // His contributions of the week leave the guild's score with him, but the income he brought
    // stays, so the level never falls.
    guild.members = guild.members.filter(({ uId }) => uId !== playerId);
    this.left.set(`${playerId} ${guild.gId}`, this.clock.nowMS);
  }

  /** One of his guilds stands for a player, for half a year at least; false while it is another one. */
  settle(player: Player, guId: number): boolean {
    // Choosing the same guild again succeeds without starting a new half year.
    if (player.mainGuildId === guId) return true;
    const settledAt = this.settledAt.get(player.id) ?? -Infinity;
    if (this.clock.nowMS < settledAt + halfAYearMS || !memberOf(this.known(guId), player.id)) return false;
    this.settledAt.set(player.id, this.clock.nowMS);
    player.mainGuildId = guId;
    return true;
  }

  found(playerId: number, { gId, name, icon, isExamine }: Pick<Guild, 'gId' | 'name' | 'icon' | 'isExamine'>): Guild {
    const game = gameById(gId);
    const barred = this.barred(playerId, gId);
    // One to seven characters without white space. Every check from here to the balance comes
    // before the payment, so a refusal costs nothing.
    if (!game || !/^\S{1,7}$/.test(name)) throw new Refusal(1001, '公会名称不正确');
    needOwnPictures([icon]);
    if (barred === Applied.GUILD_APPLY_OTHER_EXIST) throw new Refusal(1001, '您已加入该游戏的其他公会');
    if (barred === Applied.GUILD_APPLY_ESC) throw new Refusal(1001, '退出公会后24小时内无法创建该游戏的新公会');
    if (barred !== undefined) throw new Refusal(1001, '您可加入的公会数量已达上限');
    const others = this.ofGame(gId);
    if (others.some(guild => guild.name === name)) throw new Refusal(1001, '该公会名称已被使用');
    const price = guildRules.costGuildQXS;
    if (this.books.wallets.balance(playerId, TokenType.QXS) < price) throw new Refusal(3, 'QXS余额不足');
    const reason = { event: TransferEventCode.BUY_GUILD, payload: `${gId}`, desc: `《${game.name}》的公会${name}` };
    this.books.wallets.change(playerId, TokenType.QXS, -price, reason);
    // His open applications in the game are void now; barred would refuse them anyway, and they
    // would stay in the lists.
    others.forEach(guild => this.dropApplicant(guild, playerId));
    // Founded guilds are numbered from gId * 500 + 101, above the seeded ones, which end at gId *
    // 500 + 30. In game 7 the first gets 3601 and the next 3602.
    const guild: Guild = {
      ...{ id: Math.max(gId * 500 + 100, ...others.map(({ id }) => id)) + 1, gId, name, icon, isExamine },
      ...{ level: 1, income: 0, manifesto: '', notice: '', address: '', lastWeek: 0, foundedMS: this.clock.nowMS },
      members: [{ ...this.membershipOf(playerId, gId), position: Post.GUILD_PRESIDENT }],
      applicants: [],
    };
    // others is the stored list itself, so this push is what makes the guild known to byId and the
    // nightly round.
    others.push(guild);
    this.books.tasks.did(playerId, TaskParamName.TASK_ALL_CREATE_GUILD_NUM);
    this.attract(guild, minuteMS);
    return guild;
  }
  /** Word gets around: somebody asks to join, and then more and more seldom. */
  private attract(guild: Guild, ms: number) {
    this.clock.after(ms, () => {
      // push returns the new length, so length - 1 is the place of the newcomer.
      const { uId } = guild.applicants[guild.applicants.push(fellow(this.strangers++)) - 1];
      if (!guild.isExamine) this.admit(guild, uId);
      // The delay doubles from one minute: 1, 2, 4 and so on. At 1024 minutes it is still under a
      // day and 2048 follows, which is the last, so a new guild draws twelve people in all.
      if (ms < 86_400_000) this.attract(guild, ms * 2);
    });
  }
  private membershipOf(playerId: number, gId: number) {
    // A player who doesn't have the game in his collection counts as level 1.
    const gameLevel = this.books.collections.of(playerId).get(gId)?.level ?? 1;
    return membership({ uId: playerId, ...this.lookOf(playerId), gameLevel });
  }
  private lookOf(playerId: number) {
    const person = personOf(this.books, playerId);
    return { nickName: publicName(person), icon: person.headImg ?? '', vipLevel: person.vipLevel };
  }

  /** Energy collected in a game is what the player does for his guild there. */
  contribute(playerId: number, gId: number, energy: number) {
    const guild = this.in(playerId, gId);
    if (guild) this.bring(guild, memberOf(guild, playerId)!, energy);
  }
  private bring(guild: Guild, member: Guild['members'][number], energy: number) {
    member.contributionNowDay = (member.contributionNowDay ?? 0) + energy;
    member.contributionWeek += energy;
    member.contributionTotal += energy;
    guild.income += energy;
    // A loop, because one contribution can pass several thresholds, each with its own award. They
    // lie at 10,000 times the level squared: a guild of level 1 whose income reaches 45,000 passes
    // 10,000 and 40,000 and ends at level 3.
    while (guild.level < 10 && guild.income >= levelConfig(guild.level).value) {
      guild.level++;
      this.awards.levelReached(guild);
    }
  }
  /** A new day; on Mondays the best guilds of the week get their award. */
  private night() {
    const day = dayOf(this.clock.nowMS);
    for (const [gId, guilds] of this.byGame) {
      // The pool is a tenth of the game's month: 200,000,000 wei / 1e6 gives 200, and 10 percent
      // of that is 20.
      const pool = ((gameById(gId)?.monthQxtWei ?? 0) / 1e6) * (guildRules.guildSortAward / 100);
      // Must run before the loop below, which sets the week's contributions to 0 and lets the
      // fellows play again.
      if (isMonday(day)) ranked(guilds, true).forEach((guild, index) => this.awards.weekEnded(guild, index + 1, pool));
      for (const guild of guilds) {
        // Saved before the members' weeks are cleared, as the score is summed from them.
        if (isMonday(day)) guild.lastWeek = scoreOf(guild);
        for (const member of guild.members) {
          // Read before the shift below overwrites it. A fellow brings at least this much again,
          // or 40 to 129 by his number and the day if that is more: 30,001 on day 20,000 gives 40
          // + 80 = 120. He does so after the reset, so it counts for the new day and, on Mondays,
          // the new week.
          const usual = member.contributionYesDay ?? 0;
          member.contributionYesDay = member.contributionNowDay;
          member.contributionNowDay = 0;
          if (isMonday(day)) member.contributionWeek = 0;
          // the others play early in the day
          if (isFellow(member)) this.bring(guild, member, Math.max(usual, 40 + ((member.uId * day) % 90)));
        }
      }
    }
  }
}
