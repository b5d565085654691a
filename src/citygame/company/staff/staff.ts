/*
 * Lists the employees of a company and lets the player hire, pay and dismiss them. The list is
 * read on loaded(); hiring goes through the recruiting box and wages through the wage box, with
 * the employee concerned remembered in between. Changes are sent as deeds: a success has the
 * loader update everything, a failure reads just the list again, since it may no longer be true.
 */
import { Component, inject, viewChild } from '@angular/core';
import { api } from '../../../core/api';
import { answerOf } from '../../../core/rpc/answer-of';
import { BLKComponent } from '../../../framework/blk-component';
import { Deed } from '../../../framework/deed';
import { pageHelp } from '../../../framework/page-help';
import { Reading } from '../../../framework/reading';
import { StateComponent } from '../../../framework/widgets/state.component';
import { Icon } from '../../../theme/icon';
import { CityGameData, type RobotRow, cityGameMethod } from '../../data';
import { CompanyFrame, type CompanyHooks, type StaffRoom } from '../company-frame';
import { CompanyLoader } from '../company-loader';
import { worded } from '../worded';
import { CgEmployeeItem } from './employee-item';
import { CompanyManager } from './manager';
import { CompanyRecruitBox } from './recruit-box';
import { WageBox } from './wage-box';

/** The fifth slide: who runs the company, and who works here. */
@Component({
  selector: 'company-staff',
  imports: [CgEmployeeItem, CompanyManager, CompanyRecruitBox, Icon, StateComponent, WageBox],
  templateUrl: './staff.html',
  styleUrl: './staff.css',
})
export class CompanyStaff extends BLKComponent implements StaffRoom, CompanyHooks {
  readonly frame = inject(CompanyFrame);
  /** Nothing until they were loaded once. */
  myRobots?: RobotRow[];
  readonly reading = new Reading();
  readonly paying = new Deed({ inForm: true, what: '设置员工薪资' });
  readonly dismissing = new Deed({ inForm: true, what: '解雇员工' });
  private readonly recruitment = viewChild.required(CompanyRecruitBox);
  private readonly loader = inject(CompanyLoader);
  private readonly wages = viewChild.required(WageBox);
  /** Whose wage is asked for. */
  private curRobot?: RobotRow;

  /**
   * Besides joining the hooks it hands itself to the frame as its staff room, so that others can
   * reach it there.
   */
  constructor() {
    super();
    this.frame.staff = this;
    this.frame.join(this);
  }
  loaded() {
    void this.getMyEmployee();
  }
  /**
   * An answer without robotDetails gives an empty list, so myRobots is undefined only before the
   * first successful read.
   */
  getMyEmployee() {
    const cityId = CityGameData.inst.userCity.getLocalCityId();
    const { playerCompanyId } = this.frame;
    return this.reading.run(
      () => answerOf(api.cityGameCompany.getRobots({ cityId, playerCompanyId })),
      ({ robotDetails = [] }) => (this.myRobots = cityGameMethod.assemblyRobotDesc(robotDetails)),
    );
  }
  /**
   * A list not loaded yet counts as 0 people, so false doesn't prove that there is room.
   */
  get isFull() {
    return (this.myRobots?.length ?? 0) >= this.frame.maxMembers;
  }

  openRecruitBox() {
    if (this.frame.may('recruit')) this.recruitment().open();
  }
  /**
   * Passes on whether somebody has come. The box checks the right to recruit itself.
   */
  inviteEmployee() {
    return this.recruitment().inviteEmployee();
  }
  /** Only who holds the post himself may win over people of other companies. */
  toManpower() {
    const { hasManage, isManage, isOnlyManage } = this.frame.roles;
    const holdsPost = hasManage && isManage && !isOnlyManage;
    // With -1 canPoach refuses everybody, as it wants an id above 0.
    const playerCompanyId = holdsPost ? this.frame.playerCompanyId : -1;
    void pageHelp.push('CityGameEmployeeRank', { playerCompanyId, isFromCompany: true });
  }

  adjustmentClick(robot: RobotRow) {
    if (!this.frame.may('changeStaff')) return;
    // The wage box hands back only a number, so the person has to be remembered here.
    this.curRobot = robot;
    this.wages().open({ title: '调薪', wage: robot.dailyWage ?? 0 });
  }
  /**
   * Needs adjustmentClick() to have run first: without curRobot there is no id to send.
   */
  async updateRobotSalary(dailyWage: number) {
    const { playerCompanyId } = this.frame;
    const change = { robotId: this.curRobot!.id, dailyWage, playerCompanyId };
    // The update is started but not waited for, so the box can close before the new list is there.
    const done = await this.paying.run(
      () => worded('updateRobot', api.cityGameCompany.updateRobot(change)),
      () => void this.loader.updateAll(),
    );
    if (!done) {
      this.wages().errsalary = this.paying.faultOf('设置员工薪资失败，');
      return void this.getMyEmployee(); // another company may have won him over
    }
    if (this.paying.isHere) this.wages().close();
    this.frame.openNoticeMsg('调整员工薪资成功');
  }

  /**
   * The right is checked before the question is asked. The robot travels with the callback, so
   * curRobot plays no part and a wage being set for somebody else isn't disturbed.
   */
  dismissClick(robot: RobotRow) {
    if (!this.frame.may('changeStaff')) return;
    this.frame.popupsNotices?.openConfirm(
      `解雇员工会减少生产力进而影响当前生产。确定要解雇员工：${robot.name ?? '--'}吗？`,
      () => this.dismissEmployee(robot),
      '解雇员工',
    );
  }
  /**
   * Both outcomes refresh the list: a success through the loader, a failure by reading it directly
   * after the fault was told.
   */
  private async dismissEmployee({ id: robotId }: RobotRow) {
    const { playerCompanyId } = this.frame;
    const done = await this.dismissing.run(
      () => worded('fireRobot', api.cityGameCompany.fireRobot({ robotId, playerCompanyId })),
      () => void this.loader.updateAll(),
    );
    if (done) return this.frame.openNoticeMsg('解雇员工成功。');
    this.frame.tellFault(this.dismissing, '解雇员工失败，');
    void this.getMyEmployee();
  }
}
