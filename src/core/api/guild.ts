import type {
  GuildAppointRemoveCode,
  GuildApplyReturnCode,
  GuildMemberCheckTypeCode,
  GuildMemberOperationTypeCode,
} from '../enums/guild';
import type { GuildAward, GuildInfo, GuildLog, GuildMemberInfo, GuildUnion } from './guild-records';
import type { Page } from './list-query';
import { method, namespace } from './method';

export type * from './guild-records';

export interface GuildLevelConfig {
  level: number;
  /** Member limit. */
  member: number;
  /** Guild income that the level counts up to. */
  value: number;
  /** Added to the mining speed by position, in percent. */
  presidentMinePercent: number;
  viceMinePercent: number;
  memberMinePercent: number;
  /** Upgrade reward per member, in QXS. */
  tokenValue: number;
  /** The most that one member gets of the upgrade pool, in percent. */
  awardUpperPercent: number;
}
/** One place of the weekly guild ranking and its share of the award. */
export interface GuildSortAward {
  rankings: number;
  weight: number;
}

export const guild = namespace('guild', {
  getGuildIdList: method(),
  /** In the order of a week's ranking; `type`: true this week's, false last week's. */
  getGuildWeekIdList: method<Page & { gId: number; type: boolean; search?: string }, { guIds?: number[] }>(),
  /** The player's guild in each game; a game without one has no `guId` or no entry. */
  getMyGuildIdByGameIds: method<{ gIds: readonly number[] }, { rst: ({ gId: number; guId?: number } | null)[] }>({
    inOrder: true,
  }),
  getGuildInfoByIds: method<{ guildIds: number[] }, { guildList?: GuildInfo[] }>(),
  /** Null leaves a field as it is. `updateGuildRst`: 0 done, 1 the player may not do that. */
  updateGuildInfo: method<
    { id: number } & {
      [F in 'name' | 'icon' | 'notice' | 'manifesto' | 'isExamine' | 'address']?: GuildInfo[F] | null;
    },
    { updateGuildRst: 0 | 1 }
  >(),
  /** An error of code 3: the player has too little QXS. */
  createGuild: method<
    {
      guild: { id: null; level: 0; notice: null; manifesto: null } & Pick<
        GuildInfo,
        'name' | 'icon' | 'gId' | 'isExamine'
      >;
    },
    { rst?: { id: number } }
  >(),
  applyGuild: method<{ gId: number; guId: number }, { rst: GuildApplyReturnCode }>(),
  /** `type` 1: withdraws the application; 2: leaves the guild. */
  exitApplyGuild: method<{ gId: number; guId: number; type: 1 | 2 }, { rst: boolean }>(),
  appointRemoveMember: method<
    { guId: number; toId: number; type: GuildMemberOperationTypeCode },
    { rst: GuildAppointRemoveCode }
  >(),
  /** `toIds`: user ids of applicants. */
  checkCuildMember: method<
    { guId: number; toIds: number[]; type: GuildMemberCheckTypeCode },
    { rst: GuildAppointRemoveCode }
  >(),
  /** Ids of memberships; `type` 0: members, 1: applications. */
  getGuildMemberList: method<
    Page & { guId: number; type: 0 | 1; order?: { key: keyof GuildMemberInfo; desc: boolean }[] },
    { rst?: number[] }
  >(),
  getGuildMemberInfoByIds: method<{ guId: number; ids: number[] }, { rst?: GuildMemberInfo[] }>(),
  getGuildLevelConfig: method<{} | undefined, { rst: GuildLevelConfig[] }>(),
  /** Asked with `type` 0 it says whether anything waits. */
  getGuildAwardList: method<Page & { guId: number; type?: 0 }, { rst?: GuildAward[] }>(),
  /** `rst`: the player has got it. */
  drawGuildAward: method<{ id: number }, { rst: boolean }>(),
  /** The player's guilds in all games; `length` counts them all. */
  getMyGuildIdList: method<Page, { guIds?: number[]; length: number }>(),
  getMyGuildMemberInfo: method<{ guId: number }, { rst?: GuildMemberInfo }>(),
  getGuildSortAwardConfig: method<{} | undefined, { rst: GuildSortAward[] }>(),
  /** One record per level, in the order asked. */
  getGuildLevelConfigByLevels: method<{ guildLevel: number[] }, { rst: (GuildLevelConfig | null)[] }>({
    inOrder: true,
  }),
  getGuildLevelListByIds: method<{ guildIds: number[] }, { list: { gId: number; level: number }[] }>(),
  /** Newest first, here and below. */
  logs: method<Page & { guildId: number }, { logs?: GuildLog[] }>(),
  /** Unions of the player's guilds. */
  unions: method<{ my: true }, { unions?: GuildUnion[] }>(),
  unionLogs: method<Page & { unionId: number }, { logs?: GuildLog[] }>(),
  unionMembers: method<{ unionId: number }, { members?: { guildId: number }[] }>(),
});
