import {
  CompanyMode,
  EventRecordType,
  StoreHouseType,
  TaxType,
  TransferEventCode,
} from '../../../src/core/enums/city-game';
import { safeMul } from '../../../src/core/util/decimals';
import { toFixed } from '../../../src/core/util/numbers';
import { dayOf } from '../../clock';
import { Refusal } from '../../refusal';
import type { CityBooks } from '../city-books';
import { type Company, daySeconds } from '../companies/companies';
import { dailyWages } from '../companies/staff/staff';

export const wageDesc = '支付员工工资';
export const managerWageDesc = '支付总经理工资';

/** Pays the people of a company for the day that ends. */
export function payWages({ clock, warehouses }: CityBooks, company: Company) {
  const wages = [{ id: company.mode === CompanyMode.PVP ? 1 : 2, num: dailyWages(company) }];
  warehouses.move(company.house, warehouses.system, wages, wageDesc, TransferEventCode.SYSTEM_DEDUCT);
  company.paidDay = dayOf(clock.nowMS - 1);
}
/** The manager pays the income tax that the vacancy names. */
function payManager({ cities, people, posts, warehouses }: CityBooks, company: Company) {
  const { dailyWage } = posts.postAt(company) ?? {};
  if (!dailyWage) return;
  const { house } = people.citizen(company.proManagerId);
  const tax = toFixed(
    safeMul(dailyWage, cities.wholeTaxRate(company.cityId, TaxType.PveWithdraw, company.companyId)),
    4,
  );
  const { SYSTEM_GRANT, TAX_DEDUCT } = TransferEventCode;
  warehouses.settle([
    { from: company.house, to: house, items: [{ id: 1, num: dailyWage }], desc: managerWageDesc, code: SYSTEM_GRANT },
    { from: house, to: warehouses.system, items: [{ id: 1, num: tax }], desc: '所得税', code: TAX_DEDUCT },
  ]);
}

/** Pays as the last thing of the day, whose statement has it; without enough money the company hears what became of it. */
function orTell({ clock, events }: CityBooks, company: Company, pay: () => void, text: string) {
  try {
    clock.at(clock.nowMS - 1, pay);
  } catch (error) {
    if (!(error instanceof Refusal)) throw error;
    events.tellBoss(company, EventRecordType.ReduceRes, company.name + text);
  }
}

/** At midnight companies that players own or run pay their people and close their books. The others just go on. */
export function watchNights(game: CityBooks) {
  const { accounts, clock, companies, events, stories } = game;
  clock.everyNight(() => {
    const players = new Set(accounts.all.map(({ id }) => id));
    for (const company of companies.all) {
      const owned = players.has(company.bossId);
      const openS = company.rentEndTimeS - clock.nowS;
      if (owned && openS <= 0 && openS > -daySeconds)
        events.tellBoss(company, EventRecordType.ManageCompany, `${company.name}的运营时间已到期，生产已经停止。`);
      if (openS <= 0 || !(owned || players.has(company.proManagerId))) continue;
      const isPaid = company.paidDay >= dayOf(clock.nowMS - 1);
      if (owned && !isPaid)
        orTell(game, company, () => payWages(game, company), '资金不足，昨日的员工工资没有发出，请尽快注资。');
      orTell(game, company, () => payManager(game, company), '钻石不足，昨日的总经理工资没有发出。');
      stories.begin(company);
      events.add(StoreHouseType.Company, company.id, EventRecordType.CreateStatistics, '昨日经营报表已经生成。');
    }
  });
}
