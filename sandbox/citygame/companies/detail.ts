import type { CompanyDetail, ManageCompanyInfo } from '../../../src/core/api/city-game-company';
import { CompanyState, LoanState } from '../../../src/core/enums/city-game';
import { safeAdd } from '../../../src/core/util/decimals';
import type { CityBooks } from '../city-books';
import { valueOf } from '../goods/goods';
import { amountIn } from '../goods/warehouses';
import { Company, productPower } from './companies';
import { companyValue } from './company-configs';
import { usedPower } from './production';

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
  const loan = game.loans.of(company, LoanState.Loaning);
  const goods = [...house.stock].flatMap(([id, num]) => (id > 3 ? { id, num } : []));
  return {
    ...{ id, playerCompanyId: id, companyId, level, name, bossId, proManagerId, rentEndTimeS },
    proManagerName: game.people.nameOf(proManagerId),
    pvpCoinNum: amountIn(house, 1),
    companyValue: companyValue(company),
    companyResValue: valueOf(goods),
    loanPvpCoinNum: loan ? safeAdd(loan.amount, loan.interest) : 0,
    robotNum: company.employees.length,
  };
}
