import type { CompanyDetail, ManageCompanyInfo } from '../../../src/core/api/city-game-company';
import { CompanyState, LoanState } from '../../../src/core/enums/city-game';
import { safeDiv, safeMul } from '../../../src/core/util/decimals';
import type { CityBooks } from '../city-books';
import { coinsPerDiamond, goodOf } from '../goods/goods';
import { amountIn } from '../goods/warehouses';
import { Company, productPower } from './companies';
import { companyType } from './company-types';
import { usedPower } from './production';

/** What a company is worth as a pledge, in 钻石. */
export const companyValue = ({ companyId, level }: Company) =>
  safeDiv(safeMul(companyType(companyId)?.price ?? 0, level), coinsPerDiamond);

/** A company as its own page and the public view show it. */
export function companyDetail({ clock, market, people }: CityBooks, company: Company): CompanyDetail {
  const { id, companyId, level, name, notice, mode, rentEndTimeS, bossId, proManagerId, brandAwareness } = company;
  const isOver = rentEndTimeS <= clock.nowS;
  return {
    ...{ id, playerCompanyId: id, companyId, level, name, notice, mode, rentEndTimeS, bossId, proManagerId },
    ...{ brandAwareness, curStoryId: company.storyId },
    state: company.state || (isOver ? CompanyState.RentDue : CompanyState.None),
    bossName: people.nameOf(bossId),
    proManagerName: people.nameOf(proManagerId),
    productPower: productPower(company),
    usedProductPower: usedPower(company) + market.powerOf(company),
    robotNum: company.employees.length,
  };
}

/** The same company among those of its owner. */
export function manageInfo(game: CityBooks, company: Company): ManageCompanyInfo {
  const { id, companyId, level, name, bossId, proManagerId, rentEndTimeS, house } = company;
  const goods = [...house.stock].filter(([resId]) => resId > 3);
  return {
    ...{ id, playerCompanyId: id, companyId, level, name, bossId, proManagerId, rentEndTimeS },
    proManagerName: game.people.nameOf(proManagerId),
    pvpCoinNum: amountIn(house, 1),
    companyValue: companyValue(company),
    companyResValue: goods.reduce((sum, [resId, num]) => sum + safeMul(num, goodOf(resId)?.pvpPrice ?? 0), 0),
    loanPvpCoinNum: game.loans.of(company, LoanState.Loaning)?.amount ?? 0,
    robotNum: company.employees.length,
  };
}
