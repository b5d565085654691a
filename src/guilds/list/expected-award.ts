import { CommonData } from '../../core/data/common-data';
import { GameData } from '../../core/data/game-data';
import { GuildData } from '../../core/data/guild-data';
import { decimal } from '../../core/util/decimals';

/** What the guilds' places of this week promise, as far as it is known: a guild shows without it. */
export class ExpectedAwards {
  /** Percent of a game's monthly QXT that its best guilds share. */
  private award_percent = 0;
  private shares?: Awaited<ReturnType<GuildData['getAwardList']>>;
  /** By game, in QXT. */
  private readonly pools = new Map<number, number>();

  async load(gameIds: number[]) {
    const asked = [this.loadShares(), ...new Set(gameIds)].map(what =>
      typeof what === 'number' ? this.loadPool(what) : what,
    );
    for (const { status, reason } of (await Promise.allSettled(asked)) as PromiseRejectedResult[])
      if (status === 'rejected') console.error('expected award:', reason);
  }
  private async loadShares() {
    this.award_percent = (await CommonData.inst.commonConfig.getData())?.rst?.guildSortAward ?? 0;
    this.shares = await GuildData.inst.getAwardList();
  }
  private async loadPool(gameId: number) {
    const [item] = await GameData.inst.getGameInfoItemList([gameId]);
    const game = await item.getData();
    this.pools.set(gameId, (game?.monthQxtWei ?? 0) / 1e6);
  }

  /** In QXT, two decimals; 0: nothing is promised. */
  of({ gId, ranking }: { gId: number; ranking: number }): number {
    const weight = this.shares?.list[ranking]?.weight;
    const pool = this.pools.get(gId);
    if (!weight || !pool || !this.shares?.weight_sum) return 0;
    return decimal(pool)
      .times(this.award_percent)
      .times(weight)
      .div(decimal(this.shares.weight_sum).times(100))
      .decimalPlaces(2)
      .toNumber();
  }
}
