import { expect, it } from 'vitest';
import { World } from '../../world';
import { visit } from '../../testing';

const [suit, watch, rice] = [9504, 9503, 9102];

it('dresses a player in what he has, one thing a place, until he sells it', async () => {
  const { call, stock } = await visit(new World(), '13812345678');
  const worn = async () => {
    const { equipList, equipBonusInfo } = (await call('cityGamePlayer.getPlayerEquip')).result;
    const ids = equipList.flatMap(({ resId, isWear }: { resId: number; isWear: boolean }) => (isWear ? resId : []));
    return [ids.sort(), equipBonusInfo.influence];
  };
  expect(await worn()).toEqual([[watch, suit], 20]);
  await call('cityGamePlayer.wearEquip', { wearEquipIds: String(watch) });
  expect(await worn()).toEqual([[watch], 12]);
  expect((await call('cityGamePlayer.wearSingleEquip', { wearEquipId: rice })).error?.message).toContain('装备');
  await call('cityGamePlayer.wearSingleEquip', { wearEquipId: suit });
  expect(await worn()).toEqual([[watch, suit], 20]);
  const all = { id: suit, num: stock(suit) };
  await call('cityGameTrade.systemBuyBack', { resItem: all, sellType: 2, cityId: 1 });
  expect((await call('cityGamePlayer.wearEquip', { wearEquipIds: `${suit}` })).error?.message).toContain('装备');
  expect(await worn()).toEqual([[watch], 12]);
});

it('teaches one level after another, for money and books', async () => {
  const { call, stock } = await visit(new World(), '13812345678');
  const learn = (level: number) => call('cityGamePlayer.studySkill', { skillId: 202, level });
  const [coins, books] = [stock(2), stock(9603)];
  expect((await learn(2)).error?.message).toContain('下一级');
  await learn(1);
  expect((await learn(1)).error?.message).toContain('下一级');
  await learn(2);
  expect([coins - stock(2), books - stock(9603)]).toEqual([600, 3]);
  expect((await learn(6)).error).toBeDefined();
  const { skills } = (await call('cityGamePlayer.getPlayerSkills')).result;
  expect(skills).toContainEqual({ skillId: 202, level: 2 });
  expect((await learn(3)).error).toBeUndefined();
  expect((await learn(4)).error?.message).toBe('技能书不足');
});
