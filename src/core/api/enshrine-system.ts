import { method, namespace } from './method';

/** One slot of the player's game collection. */
export interface PositionConfig {
  slotNo: number;
  /** QXS price of opening it. */
  value: number;
}

export const enshrineSystem = namespace('enshrineSystem', {
  /** Opens a slot for good, for its price. */
  buyPosition: method<{ slotNo: number }>(),
  getPositionConfigListInfo: method(),
  /** One record per slot, in the order asked. */
  getEnshrineGameConfigByEnshrineNum: method<{ slotNo: number[] }, { positionConfigList: (PositionConfig | null)[] }>({
    inOrder: true,
  }),
});
