/*
 * Keeps a list of what guild members were granted and pays into a wallet only when the player
 * draws. A level reached, the end of a week and the recalled past add entries through `grant`,
 * with status 0; `draw` sets 1 and books the value, so an entry is paid once at most. `of` hands
 * the entries out without the fields that serve only in here.
 */
import type { GuildAward } from '../../src/core/api/guild';
import { TokenType, TransferEventCode } from '../../src/core/enums';
import { safeMul } from '../../src/core/util/decimals';
import type { Clock } from '../clock';
import type { Wallets } from '../platform/wallet/wallets';
import type { Guild } from './guild';
import { presidentOf, vicesOf } from './guild';
import { levelConfig, places, shares } from './levels';
import { type Member, isFellow } from './people';

enum Kind {
  Level = 1,
  Place,
  Other,
  News,
}
/**
 * `News` has no event: its value is 0, and `draw` turns that away before it looks here.
 */
const events = {
  [Kind.Level]: TransferEventCode.GUILD_UPGRADES_AWARD,
  [Kind.Place]: TransferEventCode.GUILD_RANK_AWARD,
  [Kind.Other]: TransferEventCode.GUILD_OTHER_AWARD,
};
type Award = GuildAward & { playerId: number; guId: number; token: TokenType };

/** What the guilds' members were granted, and whether they have taken it. */
export class GuildAwards {
  /**
   * Entries are added but never removed, because `grant` takes the list's length plus one as the
   * next id.
   */
  private readonly all: Award[] = [];
  /** Of each level in a game one gets the reward once, whatever the guild. */
  private readonly levelsPaid = new Set<string>();
  constructor(
    private readonly clock: Clock,
    private readonly wallets: Wallets,
  ) {}

  of(playerId: number, guId: number, isWaiting = false): GuildAward[] {
    const his = this.all.filter(award => award.playerId === playerId && award.guId === guId);
    return his
      .filter(({ status, value }) => !isWaiting || (!status && value > 0))
      .sort((a, b) => b.grantTimeMS - a.grantTimeMS || b.id - a.id)
      .map(({ playerId: _, guId: __, token: ___, ...award }) => award);
  }
  /** False when there is nothing to take, or no longer. */
  draw(playerId: number, id: number): boolean {
    const award = this.all.find(award => award.id === id && award.playerId === playerId);
    if (!award || award.status || !award.value) return false;
    award.status = 1;
    const event = events[award.awardType as keyof typeof events];
    // The content is marked up for display; the wallet gets plain text.
    const desc = award.content.replace(/<.*?>/g, '');
    this.wallets.change(playerId, award.token, award.value, { event, payload: `${award.guId}`, desc });
    return true;
  }

  /** The guild has reached its level: each gets his part of the pool. */
  levelReached({ id, gId, level, members }: Guild) {
    const { tokenValue, awardUpperPercent, member, presidentMinePercent } = levelConfig(level);
    // Members for whom `isFellow` holds count in the pool and in the total but are granted
    // nothing, so their part stays unpaid.
    const pool = tokenValue * members.length;
    const total = members.reduce((sum, { contributionTotal }) => sum + contributionTotal, 0) || 1;
    for (const { uId, contributionTotal } of members.filter(one => !isFellow(one))) {
      const news = `公会人数上限提高到 ${member}，挖矿加成提高到 ${presidentMinePercent}%`;
      this.grant(uId, id, Kind.News, 0, TokenType.QXS, news);
      // Say the pool is 1000 and the cap 30 %: who gave 300 of 600 would have half, 500, but gets
      // 300.
      const value = Math.floor(pool * Math.min(contributionTotal / total, awardUpperPercent / 100));
      // A value of 0 isn't remembered, so the same level can still pay him in another guild of the
      // game.
      if (!value || this.levelsPaid.has(`${uId} ${gId} ${level}`)) continue;
      this.levelsPaid.add(`${uId} ${gId} ${level}`);
      const desc = `公会升到 <b>Lv.${level}</b>，按您的总贡献发放 <b>${value}</b> QXS`;
      this.grant(uId, id, Kind.Level, value, TokenType.QXS, desc);
    }
  }
  /** The week is over: `pool` is what the game gives its best guilds, in QXT. */
  weekEnded(guild: Guild, place: number, pool: number) {
    const weight = places.find(({ rankings }) => rankings === place)?.weight;
    if (!weight) return;
    const ofGuild = (pool * weight) / 100;
    const [president, vices] = [presidentOf(guild), vicesOf(guild)];
    const others = guild.members.filter(member => member !== president && !vices.includes(member));
    // Only ordinary members divide `shares.members` by their week; the president and each vice get
    // a fixed part. If nobody contributed, 1 avoids a division by zero.
    const week = others.reduce((sum, { contributionWeek }) => sum + contributionWeek, 0) || 1;
    const partOf = (member: Member) => {
      if (member === president) return shares.president;
      return vices.includes(member) ? shares.vice : (shares.members * member.contributionWeek) / week;
    };
    for (const member of guild.members.filter(one => !isFellow(one))) {
      // Rounds down to hundredths: 33.337 becomes 3333, then 33.33. Less than 0.01 ends as 0 and
      // is not granted.
      const value = safeMul(Math.floor(ofGuild * partOf(member) * 100), 0.01);
      const desc = `上周公会排行第 <b>${place}</b> 名，您得到 <b>${value}</b> QXT`;
      if (value) this.grant(member.uId, guild.id, Kind.Place, value, TokenType.QXT, desc);
    }
  }
  /** What players find who were here before: some of it taken long ago. */
  recall(playerId: number, guId: number) {
    // From 124 days ago (18 × 7 − 2) to 5, the oldest first, so that the ids rise with the time.
    for (let week = 18; week > 0; week--)
      this.clock.at(this.clock.nowMS - (week * 7 - 2) * 86_400_000, () => {
        this.grant(playerId, guId, Kind.Other, 20, TokenType.QXS, '守灯活动参与奖 <b>20</b> QXS');
        // Marks the entry just granted as taken without touching the wallet; the newest one stays
        // open to be drawn.
        if (week > 1) this.all.at(-1)!.status = 1;
      });
  }
  private grant(playerId: number, guId: number, awardType: Kind, value: number, token: TokenType, content: string) {
    const id = this.all.length + 1;
    this.all.push({ id, playerId, guId, awardType, value, token, content, grantTimeMS: this.clock.nowMS, status: 0 });
  }
}
