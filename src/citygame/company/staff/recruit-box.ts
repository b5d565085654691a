import { Component, inject, viewChild } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { api } from '../../../core/api';
import { Failure, failureText } from '../../../core/rpc/failure';
import { numberOf } from '../../../core/util/numbers';
import { answerOf } from '../../../core/rpc/answer-of';
import { Deed } from '../../../framework/deed';
import { CityGameData, type RobotRow, RoviVora, cityGameMethod } from '../../data';
import { CgPopup, CgPopupS, CgStepper } from '../../kit';
import { CompanyFrame } from '../company-frame';
import { CompanyLoader } from '../company-loader';
import { worded } from '../worded';
import { CgEmployeeItem } from './employee-item';

const { Intell, Strength, Stamina, Nomral } = RoviVora.RobotType;

/** Looks for somebody of a type and at least a level, and presents who has come. It stays open for the next one. */
@Component({
  selector: 'company-recruit-box',
  imports: [FormsModule, CgEmployeeItem, CgPopup, CgPopupS, CgStepper],
  templateUrl: './recruit-box.html',
})
export class CompanyRecruitBox {
  readonly frame = inject(CompanyFrame);
  readonly types = [
    { id: Intell, name: '智力型' },
    { id: Strength, name: '力量型' },
    { id: Stamina, name: '耐力型' },
    { id: Nomral, name: '综合型' },
  ];
  employeeType = Nomral;
  employeeLv: number | null = 1;
  /** Null until the expected wage is known, and while the field is empty. */
  employeeSalary: number | null = null;
  expectSalary?: number;
  errsalary = '';
  /** Who has come last. */
  curRobot?: RobotRow;
  readonly hiring = new Deed({ inForm: true, payment: 'employee', what: '聘请员工', pageTells: true });
  private readonly loader = inject(CompanyLoader);
  private readonly box = viewChild.required(CgPopup);
  private readonly notice = viewChild.required(CgPopupS);
  private question = 0;

  open() {
    this.employeeType = Nomral;
    this.employeeLv = 1;
    this.box().open();
    void this.getExpSalary();
  }
  /** No answer may change a wage any more. */
  clearBox() {
    this.question++;
    this.box().close();
  }
  changeEmployee(type: RoviVora.RobotType) {
    this.employeeType = type;
    void this.getExpSalary();
  }
  readonly wholeLevel = (typed: number) => Math.max(0, Math.floor(typed));

  /** What somebody like this expects; in the normal mode everybody gets just that. */
  async getExpSalary() {
    const question = ++this.question;
    this.errsalary = '';
    this.expectSalary = undefined;
    // The tutorial's beginner takes any job.
    this.employeeSalary = CityGameData.isGuide ? 1 : null;
    if (CityGameData.isGuide) return;
    const { employeeType: type, employeeLv: minLevel } = this;
    const wanted = { playerCompanyId: this.frame.playerCompanyId, type, minLevel: minLevel ?? 0 };
    try {
      const { expectDailyWage } = await answerOf(api.cityGameCompany.getRecruitOneRobotMiniCondition(wanted));
      if (question !== this.question) return;
      const wage = Math.floor(numberOf(expectDailyWage));
      if (Number.isNaN(wage)) throw new Failure('期望薪资加载失败，请稍后再试');
      this.expectSalary = wage;
      this.employeeSalary ??= wage; // unless the manager has typed another one meanwhile
    } catch (error) {
      if (question === this.question && !this.frame.isPvp) this.errsalary = failureText(error);
    }
  }

  /** Says whether somebody has come. */
  async inviteEmployee(): Promise<boolean> {
    const { employeeType: type, employeeLv: minLevel, employeeSalary: dailyWage } = this;
    if (dailyWage === null && !this.frame.isPvp)
      void this.getExpSalary(); // it couldn't be loaded before
    else if (minLevel === null) this.errsalary = '等级为整数';
    else if (!dailyWage || dailyWage < 0) this.errsalary = '薪资为大于0的数值';
    else if (this.frame.may('recruit'))
      return this.hire({ playerCompanyId: this.frame.playerCompanyId, type, minLevel, dailyWage });
    return false;
  }
  private async hire(wanted: Parameters<typeof api.cityGameCompany.recruitOneRobot>[0]) {
    const done = await this.hiring.run(
      async () => {
        const answer = await worded('recruitOneRobot', api.cityGameCompany.recruitOneRobot(wanted));
        // Until the player sees who has come, another tap would hire one more.
        if (!answer.error) this.curRobot = await this.whoIs(answer.result?.robotId);
        return answer;
      },
      () => this.loader.updateAll(),
    );
    if (this.hiring.unsure) {
      // the button would hire one more: the staff tells whether somebody has come
      if (this.hiring.isHere) this.clearBox();
      this.frame.tellFault(this.hiring, '');
      return false;
    }
    if (!done) {
      this.errsalary = this.hiring.fault || this.errsalary;
      return false;
    }
    if (CityGameData.isGuide) this.clearBox();
    const msg = this.curRobot ? '' : '新员工已经入职';
    this.notice().open({ title: '招聘成功', msg, btns: [{ str: '确定', flag: 0 }] });
    return true;
  }
  private async whoIs(robotId?: number): Promise<RobotRow | undefined> {
    const cityId = CityGameData.inst.userCity.getLocalCityId();
    const { playerCompanyId } = this.frame;
    const { result } = await api.cityGameCompany.getRobots({ cityId, playerCompanyId, robotId });
    return cityGameMethod.assemblyRobotDesc(result?.robotDetails ?? []).find(({ id }) => id === robotId);
  }
}
