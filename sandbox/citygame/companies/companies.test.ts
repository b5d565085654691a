import { expect, it } from 'vitest';
import { CompanyState } from '../../../src/core/enums/rovi-vora';
import { World } from '../../world';
import { visit } from '../testing';

it('lets nobody spend from a warehouse that he neither owns nor runs, nor anybody from a locked company’s', async () => {
  const world = new World();
  const { companies } = world.cityGame;
  const [owner, other] = [await visit(world, '13812345678'), await visit(world, '18600000001')];
  const company = companies.of(owner.id)[0];
  const card = { id: 9602, num: 1 };
  world.cityGame.warehouses.move(world.cityGame.warehouses.system, company.house, [card], '');
  const use = (id: number, storeHouseType: number) => ({
    objectId: id,
    storeHouseType,
    actionObjectId: company.id,
    actionStoreHouseType: 2,
    resItem: card,
  });
  const denied = { code: -1, message: 'Permission denied' };
  expect((await other.call('cityGameCompany.useProps', use(company.id, 2))).error).toEqual(denied);
  expect((await other.call('cityGameCompany.useProps', use(owner.id, 1))).error).toEqual(denied);
  expect((await owner.call('cityGameCompany.useProps', use(company.id, 2))).error).toBeUndefined();
  company.state = CompanyState.SealUp;
  expect((await owner.call('cityGameCompany.useProps', use(company.id, 2))).error?.message).toContain('锁定');
});
