import { Component, inject } from '@angular/core';
import { api } from '../../../core/api';
import { failureText } from '../../../core/rpc/failure';
import { answerOf } from '../../../framework/answer-of';
import { BLKComponent } from '../../../framework/blk-component';
import { StateComponent } from '../../../framework/widgets/state.component';
import { CityGameData, type RobotRow, cityGameMethod } from '../../data';
import { CompanyFrame, type CompanyHooks } from '../company-frame';
import { CgEmployeeItem } from './employee-item';

/** The fifth slide: who works here. */
@Component({
  selector: 'company-staff',
  imports: [CgEmployeeItem, StateComponent],
  templateUrl: './staff.html',
})
export class CompanyStaff extends BLKComponent implements CompanyHooks {
  readonly frame = inject(CompanyFrame);
  /** Nothing until they were loaded once. */
  myRobots?: RobotRow[];
  failed = '';

  constructor() {
    super();
    this.frame.join(this);
  }
  loaded() {
    void this.getMyEmployee();
  }
  async getMyEmployee() {
    const cityId = CityGameData.inst.userCity.getLocalCityId();
    try {
      const { playerCompanyId } = this.frame;
      const { robotDetails } = await answerOf(api.cityGameCompany.getRobots({ cityId, playerCompanyId }));
      this.myRobots = cityGameMethod.assemblyRobotDesc(robotDetails ?? []);
      this.failed = '';
    } catch (error) {
      this.failed = this.myRobots ? '' : failureText(error);
    }
  }
}
