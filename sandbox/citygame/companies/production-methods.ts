import type { Methods } from '../../contract';
import { Refusal } from '../../refusal';
import { resText } from '../goods/goods';
import { companyToRun, companyToSee } from './rights';

export const productionMethods: Methods<'cityGameCompany'> = {
  getCompanyProductions: ({ playerCompanyId }, call) => ({
    productions: companyToSee(playerCompanyId, call).productions.map(
      ({ id, line, state, cycleS, settledS, runs, made, power }) => ({
        id,
        playerCompanyId,
        productionConfigId: line.id,
        state,
        realCycleS: cycleS,
        latestSettleMentTimeS: settledS,
        waitCollectFrequency: runs,
        waitCollectRes: resText(made),
        productPower: power,
      }),
    ),
  }),
  BeginOrEndCompanyProductions({ playerCompanyId, productionConfigId, startOrStop, productPower }, call) {
    const company = companyToRun(playerCompanyId, call);
    const { productions } = call.world.cityGame;
    if (startOrStop) productions.start(company, productionConfigId, productPower);
    else productions.stop(company, productionConfigId);
    return {};
  },
  collectAwaitCollectRes({ playerCompanyId, productionId }, call) {
    const company = companyToRun(playerCompanyId, call);
    const production = company.productions.find(({ id }) => id === Number(productionId));
    if (!production?.runs) throw new Refusal(2080, '没有等待收取的资源');
    call.world.cityGame.productions.collect(company, production);
    call.world.cityGame.missions.count(call.session.me.id, 'collect');
    return {};
  },
};
