import { TaxType, TransferEventCode } from '../../../src/core/enums/city-game';
import { safeMul, safeSub } from '../../../src/core/util/decimals';
import type { Methods } from '../../contract';
import { Refusal } from '../../refusal';
import { companyToOwn, companyToRun, companyToSee } from './rights';
import { found, isNameFree, payRent, switchCost, switchMode, upgrade } from './running';

const isMoney = (id: number) => [1, 2].includes(Number(id));

export const runningMethods: Methods<'cityGameCompany'> = {
  checkCompanyName: ({ name }, { world }) => ({ checked: isNameFree(world.cityGame, name) }),
  createCompany(plan, { world, session }) {
    found(world.cityGame, world.cityGame.people.citizen(session.me.id), plan);
    return {};
  },
  updateCompanyNotice({ playerCompanyId, notice }, call) {
    companyToRun(playerCompanyId, call).notice = notice;
    return {};
  },
  payRent({ playerCompanyId, days, rentEndTimeS }, call) {
    payRent(call.world.cityGame, companyToRun(playerCompanyId, call), Number(days), rentEndTimeS);
    return {};
  },
  getSwitchCompanyModeCost: ({ playerCompanyId, mode }, call) => ({
    totalCostRes: switchCost(call.world.cityGame, companyToSee(playerCompanyId, call), Number(mode)),
  }),
  switchCompanyModel({ playerCompanyId, mode }, call) {
    switchMode(call.world.cityGame, companyToOwn(playerCompanyId, call), Number(mode));
    return {};
  },
  upgrade({ playerCompanyId, curLevel }, call) {
    upgrade(call.world.cityGame, companyToOwn(playerCompanyId, call), curLevel);
    return {};
  },

  deposit({ playerCompanyId, value, coinResId }, call) {
    const { people, warehouses } = call.world.cityGame;
    const company = companyToOwn(playerCompanyId, call);
    if (!isMoney(coinResId) || !(value > 0)) throw new Refusal(2001, '数量有误');
    const money = [{ id: Number(coinResId), num: Number(value) }];
    warehouses.move(people.citizen(call.session.me.id).house, company.house, money, `向${company.name}注资`);
    return {};
  },
  /** The city keeps its income tax. */
  withdraw({ playerCompanyId, value, coinResId }, call) {
    const { cities, people, warehouses } = call.world.cityGame;
    const company = companyToOwn(playerCompanyId, call);
    if (!isMoney(coinResId) || !(value > 0)) throw new Refusal(2001, '数量有误');
    const id = Number(coinResId);
    const tax = id === 1 ? TaxType.PvpWithdraw : TaxType.PveWithdraw;
    const fee = Number(safeMul(value, cities.wholeTaxRate(company.cityId, tax, company.companyId)).toFixed(6));
    const realValue = safeSub(value, fee);
    const leg = { from: company.house, desc: `从${company.name}提取`, code: TransferEventCode.SYSTEM_GRANT };
    warehouses.settle([
      { ...leg, to: people.citizen(call.session.me.id).house, items: [{ id, num: realValue }] },
      { ...leg, to: warehouses.system, items: [{ id, num: fee }], desc: '所得税', code: TransferEventCode.TAX_DEDUCT },
    ]);
    return { realValue, fee };
  },

  getStoryConfig: ({ storyId }, { world }) => ({ story: world.cityGame.stories.config(storyId) }),
  dealStory({ playerCompanyId, storyId, chooseIndex }, call) {
    const company = companyToRun(playerCompanyId, call);
    return call.world.cityGame.stories.answer(company, storyId, Number(chooseIndex));
  },
};
