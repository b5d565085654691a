import type { CityReportForm } from '../../../src/core/api/city-game-city';
import type { CityBooks } from '../city-books';

type Counts = Pick<CityReportForm, 'onJobRobotNum' | 'companyNum'>;

/** How many people work in a city and for how many companies, and how that has changed since the day began. */
export class CityCounts {
  private readonly morning = new Map<number, Counts>();
  constructor(private readonly game: Pick<CityBooks, 'cities' | 'clock' | 'companies'>) {
    this.note();
    game.clock.everyNight(() => this.note());
  }
  private note() {
    for (const { cityId } of this.game.cities.all) this.morning.set(cityId, this.now(cityId));
  }
  private now(cityId: number): Counts {
    const companies = this.game.companies.all.filter(company => company.cityId === Number(cityId));
    return {
      onJobRobotNum: companies.reduce((sum, { employees }) => sum + employees.length, 0),
      companyNum: companies.length,
    };
  }
  report(cityId: number): Counts & Pick<CityReportForm, 'isCompare' | 'compare'> {
    const now = this.now(cityId);
    const then = this.morning.get(Number(cityId)) ?? now;
    return {
      ...now,
      isCompare: true,
      compare: {
        onJobRobotNumRise: now.onJobRobotNum - then.onJobRobotNum,
        companyNumRise: now.companyNum - then.companyNum,
      },
    };
  }
}
