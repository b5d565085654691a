import { api } from '../api';
import type { GuildLevelConfig, GuildSortAward } from '../api/guild';
import { Failure } from '../rpc/failure';
import { answerOf } from '../rpc/answer-of';
import { DataEvent, DataItemBase, DataItemsBase } from './data-item';
import { player } from './player';

export class GuildLevelConfigListItem extends DataItemBase<GuildLevelConfig[]> {
  override cacheTimeMS = 1_800_000;
  override storageFlag = 'GuildLevelConfigItem';
  protected async loadData() {
    return (await answerOf(api.guild.getGuildLevelConfig({}), 'getGuildLevelConfig err: ')).rst ?? null;
  }
}

export class GuildLevelConfigItem extends DataItemBase<GuildLevelConfig> {
  constructor(readonly level: number) {
    super();
    this.storageFlag = `GuildLevelConfigItem_${level}`;
  }
  protected async loadData() {
    const call = api.guild.getGuildLevelConfigByLevels({ guildLevel: [this.level] });
    return (await answerOf(call, 'getGuildLevelConfig err: ')).rst?.[0] ?? null;
  }
}

export class GuildSortAwardConfigItem extends DataItemBase<GuildSortAward[]> {
  override cacheTimeMS = 10_800_000;
  protected async loadData() {
    return (await answerOf(api.guild.getGuildSortAwardConfig({}), 'getGuildSortAwardConfig err: ')).rst ?? null;
  }
}

/** What has become of a guild for the player: he is in it now, no longer, or it shows something else of itself. */
export interface GuildChange {
  guildId: number;
  what: 'joined' | 'left' | 'changed';
}

/** What guild levels bring, and how the ranking award is shared. */
export class GuildData {
  static readonly inst = new GuildData();

  readonly guildLevel = new GuildLevelConfigListItem();
  /** By level. */
  readonly guildLevelItems = new DataItemsBase<GuildLevelConfig, GuildLevelConfigItem>({
    createDataItem: key => new GuildLevelConfigItem(Number(key)),
    async getDatasByKeys(keys) {
      const { error, result } = await api.guild.getGuildLevelConfigByLevels({ guildLevel: keys.map(Number) });
      if (error) throw Failure.of(error, '公会配置加载失败,err:', JSON.stringify(error));
      return result?.rst ?? [];
    },
  });
  readonly guildSortAwardConfig = new GuildSortAwardConfigItem();
  /** Every list and page that shows guilds, or what they add, listens. */
  readonly onGuildChanged = new DataEvent<GuildChange>();

  /** Whoever changes something about a guild says so here. */
  guildChanged(guildId: number, what: GuildChange['what']) {
    if (what !== 'changed') player.guildProLists = null; // the energy that waits has another bonus now
    this.onGuildChanged.emit({ guildId, what });
  }

  /** The award's shares by rank, and their sum. */
  async getAwardList(): Promise<{ list: Record<number, GuildSortAward>; weight_sum: number }> {
    const rows = (await this.guildSortAwardConfig.getData()) ?? [];
    return {
      list: Object.fromEntries(rows.map(row => [row.rankings, row])),
      weight_sum: rows.reduce((sum, { weight }) => sum + weight, 0),
    };
  }
}
