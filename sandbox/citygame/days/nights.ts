import { CompanyMode, EventRecordType, StoreHouseType, TransferEventCode } from '../../../src/core/enums/rovi-vora';
import { safeAdd } from '../../../src/core/util/decimals';
import { Refusal } from '../../refusal';
import type { CityGame } from '../city-game';
import type { Company } from '../companies/companies';

export const wageDesc = '支付员工工资';

export function payWages({ warehouses }: CityGame, { employees, house, mode }: Company) {
  const [id, wage] = mode === CompanyMode.PVP ? ([1, 'pvpDailyWage'] as const) : ([2, 'pveDailyWage'] as const);
  const num = employees.reduce((sum, employee) => safeAdd(sum, employee[wage] ?? 0), 0);
  warehouses.move(house, warehouses.system, [{ id, num }], wageDesc, TransferEventCode.SYSTEM_DEDUCT);
}

/** At midnight the players' companies pay their people and close their books. Residents' companies just go on. */
export function watchNights(game: CityGame) {
  const { accounts, clock, companies, events } = game;
  clock.everyNight(() => {
    const tell = ({ id }: Company, type: EventRecordType, text: string) =>
      events.add(StoreHouseType.Company, id, type, text);
    for (const company of accounts.all.flatMap(({ id }) => companies.of(id))) {
      if (company.rentEndTimeS <= clock.nowS) continue;
      try {
        payWages(game, company);
      } catch (error) {
        if (!(error instanceof Refusal)) throw error;
        tell(company, EventRecordType.ReduceRes, '公司资金不足，昨日的员工工资没有发出，请尽快注资。');
      }
      tell(company, EventRecordType.CreateStatistics, '昨日经营报表已经生成。');
    }
  });
}
