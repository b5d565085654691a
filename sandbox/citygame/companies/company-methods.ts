import type { Methods } from '../../contract';
import { companyFigures } from '../days/rankings';
import { page, select } from '../list-query';
import { companyType } from './company-types';
import { bankConfigs, companyConfigs, linesOf, tradeRows } from './company-configs';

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
