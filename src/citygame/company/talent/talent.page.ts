import { Component } from '@angular/core';
import { BLKComponent } from '../../../framework/blk-component';
import { pageParams } from '../../../framework/pages';
import { PageBarComponent } from '../../../framework/widgets/page-bar.component';
import { SlidesComponent } from '../../../framework/widgets/slides.component';
import { TabRowComponent } from '../../../framework/widgets/tab-row.component';
import { CgPageWrap } from '../../kit';
import { EmployeeRank } from './employee-rank';
import { Vacancies } from './vacancies';

interface TalentParams {
  /** The company whose general manager the player is; -1: none. */
  playerCompanyId: number;
  /** Only the employees. */
  isFromCompany?: boolean;
  /** The vacancies, too. */
  showBoth?: boolean;
}

/** The talent market of the viewed city: companies that look for a general manager, and who works for whom. */
@Component({
  selector: 'city-game-employee-rank',
  imports: [CgPageWrap, EmployeeRank, PageBarComponent, SlidesComponent, TabRowComponent, Vacancies],
  template: `
    <cg-page-wrap>
      <page-bar title="BOSS亲聘" />
      <tab-row [tabs]="tabs" [(index)]="slideIndex" />
      <x-slides [(index)]="slideIndex">
        @if (showsVacancies) {
          <talent-vacancies [playerCompanyId]="playerCompanyId" />
        }
        <talent-employees [playerCompanyId]="playerCompanyId" />
      </x-slides>
    </cg-page-wrap>
  `,
  styles: `
    x-slides {
      flex: 1;
      min-height: 0;
    }
    x-slides > * {
      display: flex;
      flex-direction: column;
      min-width: 0;
    }
  `,
})
export class CityGameEmployeeRank extends BLKComponent {
  override pageName = 'CityGameEmployeeRank';
  readonly params = pageParams<TalentParams | undefined>();
  /** The company that the player runs as general manager; 0: none. */
  readonly playerCompanyId = Math.max(0, this.params?.playerCompanyId ?? 0);
  readonly showsVacancies = !this.params?.isFromCompany;
  readonly tabs = this.showsVacancies ? ['总经理招聘', '员工'] : ['员工'];
  slideIndex = 0;
}
