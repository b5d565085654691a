import { Component, inject, output, viewChild } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { api } from '../../../core/api';
import { toFixed } from '../../../core/util/numbers';
import { Deed } from '../../../framework/deed';
import { RoviVora } from '../../data';
import { CgPopup, CgStepper } from '../../kit';
import { CompanyFrame } from '../company-frame';
import { CompanyLoader } from '../company-loader';
import { worded } from '../worded';

const { Intell, Nomral, Stamina, Strength } = RoviVora.RobotType;

/** Looks for an employee of some kind and level. */
@Component({
  selector: 'company-recruit-box',
  imports: [FormsModule, CgPopup, CgStepper],
  templateUrl: './recruit-box.html',
})
export class CompanyRecruitBox {
  readonly frame = inject(CompanyFrame);
  /** Somebody has come: his id. */
  readonly hired = output<number>();
  readonly types = [
    { type: Intell, name: '智力型' },
    { type: Strength, name: '力量型' },
    { type: Stamina, name: '耐力型' },
    { type: Nomral, name: '综合型' },
  ];
  employeeType = Nomral;
  employeeLv: number | null = 1;
  employeeSalary: number | null = null;
  /** What such people usually want; nothing until the server has said so. */
  expectSalary?: number;
  errsalary = '';
  readonly hiring = new Deed({ inForm: true });
  readonly round = (typed: number) => toFixed(typed, 6);
  private readonly loader = inject(CompanyLoader);
  private readonly box = viewChild.required(CgPopup);
  private question = 0;

  openRecruitBox() {
    if (!this.frame.may('recruit')) return;
    Object.assign(this, { employeeType: Nomral, employeeLv: 1 });
    this.box().open();
    void this.getExpSalary();
  }
  close() {
    this.question++;
    this.box().close();
  }
  changeEmployee(type: RoviVora.RobotType) {
    this.employeeType = type;
    void this.getExpSalary();
  }

  /** Only the newest question counts, and only while the box is open. */
  async getExpSalary() {
    const question = ++this.question;
    Object.assign(this, { errsalary: '', expectSalary: undefined, employeeSalary: null });
    if (!this.employeeLv) return;
    const { error, result } = await worded(
      'recruitOneRobot',
      api.cityGameCompany.getRecruitOneRobotMiniCondition({
        playerCompanyId: this.frame.playerCompanyId,
        type: this.employeeType,
        minLevel: this.employeeLv,
      }),
    );
    if (question !== this.question) return;
    this.errsalary = error?.message ?? '';
    if (!result) return;
    this.expectSalary = Math.trunc(result.expectDailyWage);
    this.employeeSalary = this.expectSalary;
  }

  async inviteEmployee() {
    const { employeeType: type, employeeLv: minLevel, employeeSalary: dailyWage } = this;
    if (!minLevel) this.errsalary = '等级为整数';
    else if (!dailyWage || !(dailyWage > 0)) this.errsalary = '薪资为大于0的数值';
    if (!minLevel || !dailyWage || !(dailyWage > 0)) return;
    const { playerCompanyId } = this.frame;
    const done = await this.hiring.run(
      () =>
        worded('recruitOneRobot', api.cityGameCompany.recruitOneRobot({ playerCompanyId, type, minLevel, dailyWage })),
      () => void this.loader.updateAll(),
    );
    this.errsalary = this.hiring.fault;
    if (!done) return;
    this.close();
    this.hired.emit(done.result?.robotId ?? 0);
  }
}
