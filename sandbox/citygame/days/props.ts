import type { ParamsOf } from '../../../src/core/api/method';
import type { cityGameCompany } from '../../../src/core/api/city-game-company';
import {
  EffectActionLimit,
  EventRecordType,
  StoreHouseType,
  TransferEventCode,
} from '../../../src/core/enums/city-game';
import { Refusal } from '../../refusal';
import type { CityBooks } from '../city-books';
import { goodOf } from '../goods/goods';
import type { Warehouse } from '../goods/warehouses';

type Use = ParamsOf<(typeof cityGameCompany)['useProps']>;
interface Target {
  giver: number;
  id: number;
  num: number;
}

/** What each prop does to a player or a company. */
const effects: Record<number, (game: CityBooks, target: Target) => void> = {
  101: ({ exploration, people }, { id, num }) => exploration.refresh(people.citizen(id), num * 10 * 60_000),
  9601({ events, friends, missions, people }, { giver, id, num }) {
    const pair = friends.pair(giver, id);
    if (!pair) throw new Refusal(2070, '只能送给好友');
    pair.intimacy += 5 * num;
    const desc = `${people.nameOf(giver)}送给你 ${num} 份伴手礼盒，亲密度 +${5 * num}。`;
    events.add(StoreHouseType.Person, id, EventRecordType.ChangeIntimacy, desc);
    missions.count(giver, 'give');
  },
  9605({ buffs, events }, { id, num }) {
    buffs.add(StoreHouseType.Company, id, { name: '丰收季', desc: '资源产量提高 20%', harvest: 0.2, hours: 24 * num });
    events.add(
      StoreHouseType.Company,
      id,
      EventRecordType.AddBuff,
      `贴上了丰收卡，${24 * num} 小时内资源产量提高 20%。`,
    );
  },
  9602({ companies, events, productions }, { id }) {
    productions.hurry(companies.byId(id)!);
    events.add(StoreHouseType.Company, id, EventRecordType.Prop, '使用了加速卡，正在进行的生产立刻完成了一轮。');
  },
};

/** `giver`: the warehouse of `objectId`, from which the player may spend. */
export function useProp(game: CityBooks, giver: Warehouse, use: Use) {
  const { resItem } = use;
  const prop = goodOf(resItem.id);
  const effect = effects[resItem.id];
  const myself = use.objectId === use.actionObjectId && use.storeHouseType === use.actionStoreHouseType;
  const wrong = prop?.effectActionLimit === (myself ? EffectActionLimit.NoMyself : EffectActionLimit.OnlyMyself);
  if (!effect || wrong || !(resItem.num > 0)) throw new Refusal(2071, '该道具不能这样使用');
  const target = game.houseOf(use.actionStoreHouseType, use.actionObjectId);
  if (prop?.effectActionType !== use.actionStoreHouseType || !target) throw new Refusal(2071, '该道具不能这样使用');
  // The prop is gone only if it has an effect, and has an effect only if it was there.
  game.warehouses.move(giver, game.warehouses.system, [resItem], `使用${prop?.name}`, TransferEventCode.SYSTEM_DEDUCT);
  try {
    effect(game, { giver: use.objectId, id: use.actionObjectId, num: resItem.num });
  } catch (refused) {
    game.warehouses.move(game.warehouses.system, giver, [resItem], `退回${prop?.name}`);
    throw refused;
  }
}
