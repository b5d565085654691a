import { BusinessReturnCode, TaskParamName, TokenType, TransferEventCode } from '../../../src/core/enums';
import { levelPrice } from '../../../src/core/data/level-price';
import { waitingEnergy } from '../../../src/core/data/waiting-energy';
import { VIPPermissionTypeCode } from '../../../src/core/enums/vip';
import type { Accounts } from '../../accounts/accounts';
import { type Clock, dayOf } from '../../clock';
import { Refusal } from '../../refusal';
import { catalogue, gameById, hiddenOnAndroid } from './catalogue';
import { PlayerGames, type Progress, addPast, beginner, levels, storedMultiple } from './game-progress';
import type { Vips } from '../vip/vip';
import type { Wallets } from '../wallet/wallets';

/** Guilds, rewards and tasks know the collections: of them stands here only what they are told and asked. */
interface Books {
  accounts: Accounts;
  vip: Vips;
  wallets: Wallets;
  guilds: {
    in(playerId: number, gId: number): object | undefined;
    percentFor(playerId: number, gId: number): number;
    contribute(playerId: number, gId: number, energy: number): void;
  };
  rewards: { collected(playerId: number, gId: number, energy: number): void };
  tasks: {
    did(playerId: number, what: TaskParamName): void;
    collected(playerId: number, energy: number): void;
  };
}

/** Which games the players collected and play, the energy that they make there, and what it brings them. */
export class GameCollections {
  private readonly players = new Map<number, PlayerGames>();
  constructor(
    private readonly clock: Clock,
    private readonly books: Books,
  ) {
    clock.everyNight(() => this.shareOut());
  }

  playerOf(playerId: number): PlayerGames {
    const known = this.players.get(playerId);
    if (known) return known;
    const player = beginner(this.clock);
    this.players.set(playerId, player);
    this.recall(playerId, player);
    // his third game lies hidden on an Android phone, and one slot is left
    if (playerId === this.books.accounts.all[1].id) Object.assign(player.in(hiddenOnAndroid), { isStored: true });
    if (playerId === this.books.accounts.all[1].id) player.slots = 4;
    return player;
  }
  of(playerId: number): Map<number, Progress> {
    return this.playerOf(playerId).games;
  }
  stored(playerId: number): number[] {
    return this.playerOf(playerId).stored;
  }
  slotsOf(playerId: number): number {
    return this.playerOf(playerId).slots;
  }
  /** QXS for one more slot; nothing beyond the last one. */
  slotPrice(slotNo: number): number | undefined {
    return slotNo <= 12 ? Math.max(0, 1000 * (slotNo - 3)) : undefined;
  }
  /** Paid or given: the player has one more slot. */
  openSlot(playerId: number) {
    this.playerOf(playerId).slots++;
  }

  store(playerId: number, gId: number) {
    const { stored, slots } = this.playerOf(playerId);
    if (!gameById(gId)) throw new Refusal(BusinessReturnCode.EnshrineFail, '没有这个游戏');
    if (stored.includes(gId)) throw new Refusal(BusinessReturnCode.EnshrineAlready, '已经收藏过这个游戏');
    if (stored.length >= slots) throw new Refusal(BusinessReturnCode.EnshrineLimit, '收藏槽位已满');
    Object.assign(this.playerOf(playerId).in(gId), { isStored: true, collectedMS: this.clock.nowMS });
    this.books.tasks.did(playerId, TaskParamName.TASK_ALL_ENSHRINE_GAME);
  }
  release(playerId: number, gId: number) {
    const progress = this.of(playerId).get(gId);
    if (!progress?.isStored) throw new Refusal(BusinessReturnCode.DisEnshrineFail, '没有收藏这个游戏');
    if (this.books.guilds.in(playerId, gId))
      throw new Refusal(BusinessReturnCode.DisEnshrineGuild, '请先退出这个游戏的公会');
    progress.isStored = false;
  }

  /** What all players collected from a game today. */
  energyOfAll(gId: number): number {
    const known = [...this.players.values()].map(({ games }) => games.get(gId)?.energy ?? 0);
    return known.reduce((sum, energy) => sum + energy, (gameById(gId)?.aUserNum ?? 0) * 15);
  }
  recordOf(playerId: number, gId: number) {
    return this.playerOf(playerId).recordOf(gId, this.energyOfAll(gId));
  }
  /** Takes what waits in a game; the count begins anew. */
  collect(playerId: number, gId: number): number {
    const player = this.playerOf(playerId);
    const progress = player.in(gId);
    const guild = this.books.guilds.percentFor(playerId, gId);
    const { baseNum, vipProNum } = waitingEnergy(this.recordOf(playerId, gId), {
      nowS: this.clock.nowS,
      playMS: progress.waitingMS,
      storedMultiple,
      vipSpeed: this.books.vip.grant(playerId, VIPPermissionTypeCode.MINING_ENERGY),
      vipCap: this.books.vip.grant(playerId, VIPPermissionTypeCode.ENERGY_PRODUCT),
      guild,
    });
    const energy = baseNum + vipProNum;
    if (energy <= 0) throw new Refusal(-2, '还没有可以收取的活力值');
    const ofGuild = progress.isStored ? Math.min(vipProNum, Math.floor((baseNum * guild) / 100)) : 0;
    Object.assign(progress, { energy: progress.energy + energy, waitingMS: 0, collectedMS: this.clock.nowMS });
    player.note(gId, energy, vipProNum - ofGuild, ofGuild);
    this.books.tasks.collected(playerId, energy);
    this.books.guilds.contribute(playerId, gId, energy);
    this.books.rewards.collected(playerId, gId, energy);
    return energy;
  }
  /** Energy that a friend's collecting brings: in the same game, or else in one that the player collects. */
  receive(playerId: number, gId: number, energy: number) {
    const player = this.playerOf(playerId);
    const game = player.games.has(gId) ? gId : player.stored[0];
    if (!game) return;
    player.in(game).energy += energy;
    player.note(game, energy, 0, 0, '好友收取活力值的回馈');
  }

  /** Sells the next level at the price that the player saw. */
  upgrade(playerId: number, gId: number, value: number) {
    const progress = this.playerOf(playerId).in(gId);
    const price = progress.level < levels.length && levelPrice(levels[progress.level - 1], progress.experience);
    if (!price) throw new Refusal(2, '已经是最高等级');
    if (value !== price) throw new Refusal(-1, '价格已经变化，请重新确认');
    if (this.books.wallets.balance(playerId, TokenType.QXS) < price) throw new Refusal(1, 'QXS余额不足');
    const desc = `《${gameById(gId)?.name}》升到${progress.level + 1}级`;
    const reason = { event: TransferEventCode.SYSTEM_DEDUCT, payload: `${gId}`, desc };
    this.books.wallets.change(playerId, TokenType.QXS, -price, reason);
    progress.experience = levels[progress.level - 1].qxtWei; // he has paid for what was missing
    progress.level++;
  }

  /** Every game's QXT of the day goes to those who collected energy from it. */
  private shareOut() {
    const ofAll = new Map(catalogue.map(({ id }) => [id, this.energyOfAll(id)]));
    for (const [playerId, player] of this.players)
      for (const [gId, { energy }] of player.games) {
        const { name, qxtWei = 0 } = gameById(gId) ?? {};
        const qxt = Math.floor((energy / (ofAll.get(gId) || 1)) * (qxtWei / 1e4)) / 100;
        const reason = { event: TransferEventCode.SYSTEM_MINE, payload: `${gId}`, desc: `《${name}》的活力值所得` };
        if (qxt) this.books.wallets.change(playerId, TokenType.QXT, qxt, reason);
        player.earn(gId, Math.round(qxt * 1e6));
      }
  }
  /** Income and energy of earlier days follow from the ledger. */
  private recall(playerId: number, player: PlayerGames) {
    const paid = this.books.wallets
      .ledger(playerId, TokenType.QXT)
      .filter(({ event, toId }) => event === TransferEventCode.SYSTEM_MINE && toId === playerId);
    if (paid.length) addPast(player, this.clock);
    for (const { payload, value, createTimeMS } of paid) {
      const progress = player.in(Number(payload));
      progress.income += Math.round(value * 1e6);
      if (dayOf(createTimeMS) >= dayOf(this.clock.nowMS) - 1) progress.yesterday = Math.round(value * 1e6);
    }
  }
}
