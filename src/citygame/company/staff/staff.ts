import { Component, inject, viewChild } from '@angular/core';
import { api } from '../../../core/api';
import { failureText } from '../../../core/rpc/failure';
import { answerOf } from '../../../framework/answer-of';
import { BLKComponent } from '../../../framework/blk-component';
import { Deed } from '../../../framework/deed';
import { pageHelp } from '../../../framework/page-help';
import { StateComponent } from '../../../framework/widgets/state.component';
import { Icon } from '../../../theme/icon';
import { CityGameData, type RobotRow, cityGameMethod } from '../../data';
import { CgPopup } from '../../kit';
import { CompanyFrame, type CompanyHooks } from '../company-frame';
import { CompanyLoader } from '../company-loader';
import { worded } from '../worded';
import { CgEmployeeItem } from './employee-item';
import { CompanyManager } from './manager';
import { CompanyRecruitBox } from './recruit-box';
import { CompanyWageBox } from './wage-box';

/** The fifth slide: who runs the company, and who works here. */
@Component({
  selector: 'company-staff',
  imports: [CgEmployeeItem, CgPopup, CompanyManager, CompanyRecruitBox, CompanyWageBox, Icon, StateComponent],
  templateUrl: './staff.html',
  styleUrl: './staff.css',
})
export class CompanyStaff extends BLKComponent implements CompanyHooks {
  readonly frame = inject(CompanyFrame);
  /** Nothing until they were loaded once. */
  myRobots?: RobotRow[];
  failed = '';
  /** Who has just been hired. */
  newRobot?: RobotRow;
  readonly changing = new Deed({ inForm: true });
  private readonly loader = inject(CompanyLoader);
  private readonly wageBox = viewChild.required(CompanyWageBox);
  private readonly welcome = viewChild.required(CgPopup);

  constructor() {
    super();
    this.frame.join(this);
  }
  loaded() {
    void this.getMyEmployee();
  }
  async getMyEmployee() {
    try {
      this.myRobots = await this.robots();
      this.failed = '';
    } catch (error) {
      this.failed = this.myRobots ? '' : failureText(error);
    }
  }
  private async robots(robotId?: number): Promise<RobotRow[]> {
    const cityId = CityGameData.inst.userCity.getLocalCityId();
    const { playerCompanyId } = this.frame;
    const wanted = { cityId, playerCompanyId, ...(robotId && { robotId }) };
    const { robotDetails } = await answerOf(api.cityGameCompany.getRobots(wanted));
    return cityGameMethod.assemblyRobotDesc(robotDetails ?? []);
  }
  get isFull() {
    return !!this.myRobots && this.myRobots.length >= this.frame.maxMembers;
  }

  async greet(robotId: number) {
    [this.newRobot] = await this.robots(robotId).catch(() => []);
    this.welcome().open();
  }

  thanks() {
    this.welcome().close();
  }

  adjustmentClick({ id: robotId, dailyWage = 0 }: RobotRow) {
    if (this.frame.may('changeStaff'))
      this.wageBox().open({ wage: dailyWage, send: wage => this.updateRobotSalary(robotId, wage) });
  }
  private async updateRobotSalary(robotId: number, dailyWage: number): Promise<string | undefined> {
    const { playerCompanyId } = this.frame;
    const done = await this.changing.run(
      () => worded('updateRobot', api.cityGameCompany.updateRobot({ robotId, dailyWage, playerCompanyId })),
      () => void this.getMyEmployee(),
    );
    if (!done) return this.changing.fault;
    this.frame.openNoticeMsg('调整员工薪资成功');
    return undefined;
  }

  dismissClick({ id, name }: RobotRow) {
    if (!this.frame.may('changeStaff')) return;
    const question = `解雇员工会减少生产力进而影响当前生产。确定要解雇员工：${name}吗？`;
    this.frame.popupsNotices?.openConfirm(question, () => void this.dismissEmployee(id), '解雇员工');
  }
  private async dismissEmployee(robotId: number) {
    const { playerCompanyId } = this.frame;
    const done = await this.changing.run(
      () => worded('fireRobot', api.cityGameCompany.fireRobot({ robotId, playerCompanyId })),
      () => void this.loader.updateAll(),
    );
    this.frame.openNoticeMsg(done ? '解雇员工成功。' : `解雇员工失败，${this.changing.fault}。`);
  }

  /** Only a general manager wins others over for his company; the chairman looks around. */
  toManpower() {
    const { playerCompanyId, roles } = this.frame;
    const runs = roles.hasManage && roles.isManage && !roles.isOnlyManage;
    void pageHelp.push('CityGameEmployeeRank', { playerCompanyId: runs ? playerCompanyId : -1, isFromCompany: true });
  }
}
