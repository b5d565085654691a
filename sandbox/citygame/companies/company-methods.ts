import { StoreHouseType } from '../../../src/core/enums/city-game';
import { dayOf } from '../../clock';
import type { Methods } from '../../contract';
import { Refusal } from '../../refusal';
import { companyFigures, companyRanking } from '../days/rankings';
import { companyReport, diamondsOfDay } from '../days/reports';
import { page, select } from '../../list-query';
import { companyType, companyTypes } from './company-types';
import { bankConfigs, companyConfigs, highestLevel, linesOf, tradeRows } from './company-configs';
import { companyDetail, manageInfo } from './detail';
import { companyToSee } from './rights';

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
    productionConfigs: linesOf({ companyId, level: highestLevel }),
  }),
  getCompanyAddProductionNames: ({ companyId, level }) => ({
    addProductionNames: linesOf({ companyId, level })
      .filter(line => line.level === Number(level))
      .map(({ name }) => name),
  }),

  getCompanyDetailInfo: ({ playerCompanyId }, call) => ({
    companyDetail: companyDetail(call.world.cityGame, companyToSee(playerCompanyId, call)),
  }),
  getCompanyDetailInfoByNormal({ playerCompanyId }, { world }) {
    const company = world.cityGame.companies.byId(playerCompanyId);
    if (!company) throw new Refusal(2060, '没有找到该公司');
    return { companyDetail: companyDetail(world.cityGame, company) };
  },
  getBuff: ({ playerCompanyId, userId }, { world: { cityGame }, session }) => ({
    buffList: playerCompanyId
      ? cityGame.buffs.of(StoreHouseType.Company, playerCompanyId)
      : cityGame.buffs.of(StoreHouseType.Person, userId ?? session.me.id),
  }),
  getManageCompanyList: ({ cityId, bossId, proManagerId, ...query }, { world: { cityGame } }) => ({
    manageCompany: select(
      cityGame.companies.all
        .filter(company => company.cityId === Number(cityId))
        .filter(company => company.bossId === Number(bossId) || company.proManagerId === Number(proManagerId))
        .map(company => manageInfo(cityGame, company)),
      query,
    ),
  }),
  getOwnCompanyData({ cityId, bossId }, { world: { cityGame, clock } }) {
    const { income, expense } = diamondsOfDay(cityGame, cityGame.companies.of(bossId, cityId), dayOf(clock.nowMS) - 1);
    return { companyData: { yesterdayTotalPvpIncome: income, yesterdayTotalPvpExpend: expense } };
  },

  getCompanyNum: (_, { world: { cityGame } }) => ({
    companys: companyTypes.map(({ id }) => ({
      companyId: id,
      num: cityGame.companies.all.filter(({ companyId }) => companyId === id).length,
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
  getCompanyReportForms({ playerCompanyId, timeS }, call) {
    const company = companyToSee(playerCompanyId, call);
    const day = Math.floor(timeS / 86_400);
    if (day >= dayOf(call.world.clock.nowMS)) throw new Refusal(-1, '当日结算未完成');
    return { report: companyReport(call.world.cityGame, company, day) };
  },
};
