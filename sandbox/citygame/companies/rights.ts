import { CompanyState, StoreHouseType } from '../../../src/core/enums/city-game';
import type { Call } from '../../contract';
import { Refusal } from '../../refusal';
import type { Warehouse } from '../goods/warehouses';
import type { Company } from './companies';

/** Who may do what with a company. Each gives the company, or refuses. */

function companyFor(playerCompanyId: number, { world, session }: Call, roles: ('bossId' | 'proManagerId')[]): Company {
  const company = world.cityGame.companies.byId(playerCompanyId);
  if (!company || !roles.some(role => company[role] === session.me.id)) throw new Refusal(-1, 'Permission denied');
  return company;
}
function unlocked(company: Company): Company {
  if (company.state === CompanyState.SealUp) throw new Refusal(2061, '公司已被锁定，请咨询客服详情');
  return company;
}

/** The chairman and the general manager look into the books, also into those of a locked company. */
export const companyToSee = (playerCompanyId: number, call: Call) =>
  companyFor(playerCompanyId, call, ['bossId', 'proManagerId']);
/** They run it, too. */
export const companyToRun = (playerCompanyId: number, call: Call) => unlocked(companyToSee(playerCompanyId, call));
/** For what only the chairman decides. */
export const companyToOwn = (playerCompanyId: number, call: Call) =>
  unlocked(companyFor(playerCompanyId, call, ['bossId']));
/** For what only the general manager does. */
export const companyToManage = (playerCompanyId: number, call: Call) =>
  unlocked(companyFor(playerCompanyId, call, ['proManagerId']));

/** The warehouse that a call takes from: the player's own, or that of a company that he runs. Every spending asks here. */
export function houseToSpendFrom(type: StoreHouseType, id: number, call: Call): Warehouse {
  const { people } = call.world.cityGame;
  if (Number(type) === StoreHouseType.Company) return companyToRun(id, call).house;
  if (Number(id) !== call.session.me.id) throw new Refusal(-1, 'Permission denied');
  return people.citizen(id).house;
}
