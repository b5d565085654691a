/*
 * Loads the warehouses and learned skills that the game reads through `DataItemBase`. The
 * subclasses supply `loadData`; those for the player first wait for the user's data, since the
 * request needs his id, and give `undefined` when nobody is signed in. `CompanyResourcesCache`
 * holds one item per company, so its readers share that item and a change is marked in one place.
 */
import { api } from '../../core/api';
import type { PlayerSkill } from '../../core/api/city-game-player';
import type { WarehouseRecord } from '../../core/api/city-game-resource';
import { DataItemBase } from '../../core/data/data-item';
import { UserData } from '../../core/data/user-data';
import { answerOf } from '../../core/rpc/answer-of';

/** Trades of others change a warehouse: after this long the reader waits for a new load. */
const fiveMinutesMS = 300_000;

/**
 * The answer may lack either field; readers then find an empty list and a house of size 0 and
 * needn't test for them.
 */
const complete = ({ resources = [], house }: Partial<WarehouseRecord>): WarehouseRecord => ({
  resources,
  house: house ?? { id: 0, curSize: 0, totalSize: 0 },
});

/** A company's warehouse as it is now. */
export async function loadCompanyWarehouse(playerCompanyId: number): Promise<WarehouseRecord> {
  const call = api.cityGameResource.getCompanyResources({ companyId: playerCompanyId });
  return complete(await answerOf(call, 'getCompanyResources err: '));
}

/** The signed-in player's warehouse; nothing while nobody is. */
export class PlayerResourcesItem extends DataItemBase<WarehouseRecord> {
  override valiedTimeMS = fiveMinutesMS;
  protected async loadData() {
    const user = await UserData.inst.userInfo.getData();
    if (!user) return undefined;
    const call = api.cityGameResource.getPlayerResources({ userId: user.id });
    return complete(await answerOf(call, 'getPlayerResources err: '));
  }
}

export class CompanyResourcesItem extends DataItemBase<WarehouseRecord> {
  override valiedTimeMS = fiveMinutesMS;
  /**
   * `playerCompanyId` is set only once `super()` has returned, so the base constructor must not
   * start a load.
   */
  constructor(readonly playerCompanyId: number) {
    super();
  }
  protected loadData() {
    return loadCompanyWarehouse(this.playerCompanyId);
  }
}

/** Warehouses by player company id. */
export class CompanyResourcesCache {
  readonly companies: { key: number; company: CompanyResourcesItem }[] = [];

  /**
   * The new entry is pushed before anything is awaited, so two calls in a row for the same company
   * find the same item instead of creating two.
   */
  getDatasByKey(playerCompanyId: number): Promise<WarehouseRecord | null> {
    let entry = this.find(playerCompanyId);
    if (!entry) {
      entry = { key: playerCompanyId, company: new CompanyResourcesItem(playerCompanyId) };
      this.companies.push(entry);
    }
    return entry.company.getData();
  }
  /**
   * A company that hasn't been read has no entry, and nothing needs marking: its first reading
   * loads anyway.
   */
  setModifiedByKey(playerCompanyId: number): void {
    this.find(playerCompanyId)?.company.setModified();
  }
  private find(playerCompanyId: number) {
    return this.companies.find(({ key }) => key === playerCompanyId);
  }
}

/** What the signed-in player has learned; nothing while nobody is. */
export class PlayerSkillsItem extends DataItemBase<PlayerSkill[]> {
  /**
   * An empty list means signed in with nothing learned, unlike `undefined` for signed out. The
   * validity time stays that of the base class.
   */
  protected async loadData() {
    const user = await UserData.inst.userInfo.getData();
    if (!user) return undefined;
    const call = api.cityGamePlayer.getPlayerSkills({ userId: user.id });
    return (await answerOf(call, 'getPlayerSkills err: ')).skills ?? [];
  }
}
