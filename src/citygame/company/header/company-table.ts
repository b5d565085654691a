import { Component, effect, input, output } from '@angular/core';
import { pictureData } from '../../../core/media/picture-data';
import { BLKComponent } from '../../../framework/blk-component';
import { Icon } from '../../../theme/icon';
import { type CompanyItem, CompanyOpeningType, RoviVora, cityGameMethod } from '../../data';

/** What the header shows of a company, or of one that is still being loaded. */
export type HeaderCompany = Pick<CompanyItem, 'level' | 'state' | 'player'> & { icon?: string };

const REFRESH_MS = 3000;

/** The head of a company's page: picture, level, mode, what is left of its time, name and notice. */
@Component({
  selector: 'cg-company-table',
  imports: [Icon],
  templateUrl: './company-table.html',
  styleUrl: './company-table.css',
  host: { class: 'panel' },
})
export class CgCompanyTable extends BLKComponent {
  override pageName = 'CgCompanyTable';
  /** Another record whenever something in it has changed. */
  readonly company = input.required<HeaderCompany>();
  /** Somebody else's company: nothing to change. */
  readonly visitor = input(false);
  readonly upgrade = output<void>();
  readonly renew = output<void>();
  readonly updateName = output<void>();
  readonly changemode = output<void>();
  readonly CompanyOpeningType = CompanyOpeningType;
  cutDown = '--';

  constructor() {
    super();
    effect(() => this.count());
    this.setInterval(() => this.count(), REFRESH_MS);
  }
  private count() {
    this.cutDown = cityGameMethod.computedCutDown(this.company().player?.rentEndTimeS);
  }

  get img() {
    const { icon } = this.company();
    return icon && pictureData.getPicture(`cityGame/company/${icon}.png`);
  }
  get isPvp() {
    return this.company().player?.mode === RoviVora.CompanyMode.PVP;
  }
}
