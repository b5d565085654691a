/*
 * Fetches the slots of the game collection and keeps each one as an item of a family. Asking for a
 * price goes through the family first, then through the item itself.
 */
import { api } from '../api';
import type { PositionConfig } from '../api/enshrine-system';
import { answerOf } from '../rpc/answer-of';
import { DataItemBase, DataItemsBase } from './data-item';

const load = async (slotNo: number[]) => {
  const call = api.enshrineSystem.getEnshrineGameConfigByEnshrineNum({ slotNo });
  return (await answerOf(call, 'getEnshrineGameConfigByEnshrineNum err: ')).positionConfigList ?? [];
};

/** One slot of the game collection. */
export class PositionConfigItem extends DataItemBase<PositionConfig> {
  override cacheTimeMS = 7_200_000;
  constructor(readonly slotNo: number) {
    super();
  }
  /**
   * Null records that the slot has no configuration; undefined would leave an older one standing.
   */
  protected async loadData() {
    return (await load([this.slotNo]))[0] ?? null;
  }
}

export class ConfigData {
  static readonly inst = new ConfigData();

  /** By slot number. */
  readonly positionItemList = new DataItemsBase<PositionConfig, PositionConfigItem>({
    createDataItem: key => new PositionConfigItem(Number(key)),
    // The answer must hold one entry per key, in the order of the keys, or the family refuses it.
    getDatasByKeys: keys => load(keys.map(Number)),
  });
  /** In QXS; nothing when that slot isn't sold. */
  async slotPrice(slotNo: number, anew = false): Promise<number | undefined> {
    // A missing or outdated slot is fetched here already; `anew` then asks once more, for this
    // slot alone.
    const [item] = await this.positionItemList.getItemsByKeys([`${slotNo}`]);
    return (await item.getData(anew))?.value;
  }
}
