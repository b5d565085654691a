import { Component, inject, viewChild } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { api } from '../../../core/api';
import { toFixed } from '../../../core/util/numbers';
import { Deed } from '../../../framework/deed';
import { CgPopup, CgStepper } from '../../kit';
import { CompanyFrame } from '../company-frame';
import { CompanyLoader } from '../company-loader';
import { worded } from '../worded';
import type { SkillTag } from './skills';

/** Publishes that the company looks for a general manager. */
@Component({
  selector: 'company-vacancy-box',
  imports: [FormsModule, CgPopup, CgStepper],
  template: `
    <cg-popup title="发布招聘" (closeModal)="close()">
      <form class="stack" (ngSubmit)="publish()">
        <p class="note">技能需求</p>
        <span class="tags">
          @for (skill of skills; track skill.id) {
            <i>Lv.{{ skill.lv }}<br />{{ skill.name }}</i>
          } @empty {
            无
          }
        </span>
        <p class="note">
          请输入总经理待遇（钻石/天） <span class="bad" role="alert">{{ publishing.fault }}</span>
        </p>
        <div class="named">薪资 <cg-stepper label="薪资" [correct]="round" [(num)]="manageSalary" /></div>
        <label class="named"
          >留言<span class="field">
            <textarea
              name="text"
              rows="2"
              maxlength="30"
              placeholder="不超过30个字"
              [(ngModel)]="manageText"
            ></textarea></span
        ></label>
        <div class="actions">
          <button class="btn yes" [attr.aria-busy]="publishing.running">确定</button>
          <button type="button" class="btn" (click)="close()">取消</button>
        </div>
      </form>
    </cg-popup>
  `,
})
export class CompanyVacancyBox {
  skills: SkillTag[] = [];
  manageSalary: number | null = 1;
  manageText = '';
  readonly publishing = new Deed({ inForm: true });
  readonly round = (typed: number) => toFixed(typed, 6);
  private readonly frame = inject(CompanyFrame);
  private readonly loader = inject(CompanyLoader);
  private readonly box = viewChild.required(CgPopup);

  open(skills: SkillTag[], manageText = '') {
    Object.assign(this, { skills, manageText, manageSalary: 1 });
    this.publishing.fault = '';
    this.box().open();
  }
  close() {
    this.box().close();
  }
  /** What was typed stays when the server refuses. */
  async publish() {
    const { manageSalary: dailyWage, manageText: description } = this;
    if (!dailyWage || !(dailyWage > 0)) return void (this.publishing.fault = '薪资为大于0的数值');
    const vacancy = { playerCompanyId: this.frame.playerCompanyId, dailyWage, description };
    const done = await this.publishing.run(
      () => worded('publishProManagerRecruitInfo', api.cityGameCompany.publishProManagerRecruitInfo(vacancy)),
      () => void this.loader.updateAll(),
    );
    if (!done) return;
    this.close();
    this.frame.openNoticeMsg('发布成功，请在申请列表中查看总经理应聘情况');
  }
}
