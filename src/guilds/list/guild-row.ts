import type { GuildInfo } from '../../core/api/guild';
import { pictureData } from '../../core/media/picture-data';

/** Stand where a guild has written nothing; never its own text. */
export const noManifesto = '会长太懒了，什么都没留下...';
export const noNotice = '会长太懒了，什么都没有留下...';

/** A guild as the lists show it. */
export interface GuildListRow {
  id: number;
  img: string;
  name: string;
  guider: string;
  level: number;
  peopel_number: number;
  max_number: number;
  /** Percent more energy. */
  plus: number;
  game_name: string;
  gId: number;
  is_mine: boolean;
  /** 0: the player's application waits. */
  applyStatus: 0 | 1;
  ranking: number;
  declaration: string;
}

/** `isThisWeek`: whose ranking the list shows. */
export const rowOf = (guild: GuildInfo, isThisWeek: boolean, is_mine = false): GuildListRow => ({
  id: guild.id,
  img: pictureData.getPicture(guild.icon),
  name: guild.name,
  guider: guild.chairman,
  level: guild.level,
  peopel_number: guild.totalMember,
  max_number: guild.memberLimit,
  plus: guild.energyPro,
  game_name: guild.gameName,
  gId: guild.gId,
  is_mine,
  applyStatus: guild.applyStatus ?? 1,
  ranking: isThisWeek ? guild.thisWeekRank : guild.lastWeekRank,
  declaration: guild.manifesto || noManifesto,
});
