import { dayOf } from '../../clock';
import type { Methods } from '../../contract';
import { Refusal } from '../../refusal';
import { companyFigures, companyRanking } from '../days/rankings';
import { companyReport } from '../days/reports';
import { resText } from '../goods/goods';
import { page, select } from '../list-query';
import { companyType, companyTypes } from './company-types';
import { bankConfigs, companyConfigs, lines, linesOf, tradeRows } from './company-configs';
import { companyToRun, companyToSee } from './rights';

export const companyMethods: Methods<'cityGameCompany'> = {
  getCompanyConfigs: () => ({ configs: companyConfigs }),
  getBankConfigs: () => ({ bankConfigs }),
  getCompanyTradeOrWorkConfigs: ({ companyConfigIds }) => ({
    configs: companyConfigIds.map(id => {
      const type = companyType(id);
      return type ? tradeRows(type) : [];
    }),
  }),
  getCompanyProductionConfigs({ playerCompanyId }, { world }) {
    const company = world.cityGame.companies.byId(playerCompanyId);
    return { productionConfigs: company ? linesOf(company) : [] };
  },
  getCompanyAllProductionConfigs: ({ companyId }) => ({
    productionConfigs: lines.filter(line => line.companyId === Number(companyId)),
  }),
  getCompanyNum: (_, { world }) => ({
    companys: companyTypes.map(({ id }) => ({
      companyId: id,
      num: world.cityGame.companies.all.filter(({ companyId }) => companyId === id).length,
    })),
  }),
  getCompanyRankList: ({ cityId, companyId, rankType }, { world }) => ({
    rankList: companyRanking(world.cityGame, cityId, companyId, rankType),
  }),
  getPlayerCompanys: ({ userId, cityId }, { world }) => ({
    companys: world.cityGame.companies
      .of(userId, cityId)
      .map(({ id, companyId, level, name, notice, bossId, mode, rentEndTimeS }) => ({
        id,
        playerCompanyId: id,
        companyId,
        level,
        name,
        notice,
        bossId,
        mode,
        rentEndTimeS,
      })),
  }),
  getCompanyRank: ({ cityId, companyId, ...query }, { world }) => {
    const { pageNum, pageSize, ...sorting } = query;
    const ranked = select(companyFigures(world.cityGame, cityId, companyId), sorting);
    return {
      companyList: page(
        ranked.map((company, index) => ({ rank: index + 1, ...company })),
        pageNum,
        pageSize,
      ),
    };
  },
  getProManagerCompanyInfo({ proManagerId }, { world }) {
    const company = world.cityGame.companies.all.find(company => company.proManagerId === Number(proManagerId));
    return {
      company: company && {
        id: company.id,
        bossId: company.bossId,
        name: company.name,
        proManagerId: company.proManagerId,
      },
    };
  },
  getProManagerExpRecord: ({ managerUserId, workPlayerCompanyId }, { world }) => ({
    expDetailInfos: world.cityGame.companies.posts
      .filter(
        ({ userId, companyId }) =>
          userId === Number(managerUserId) && (!workPlayerCompanyId || companyId === Number(workPlayerCompanyId)),
      )
      .map(({ companyId, joinedS, leftS, dailyWage }) => ({
        companyName: world.cityGame.companies.byId(companyId)?.name ?? '',
        joinedCompanyTimeS: joinedS,
        leaveCompanyTimeS: leftS,
        dailyWage,
      })),
  }),
};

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
  getCompanyReportForms({ playerCompanyId, timeS }, call) {
    const company = companyToSee(playerCompanyId, call);
    const day = Math.floor(timeS / 86_400);
    if (day >= dayOf(call.world.clock.nowMS)) throw new Refusal(-1, '当日结算未完成');
    return { report: companyReport(call.world.cityGame, company, day) };
  },
};
