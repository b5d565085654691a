/*
 * Asks for a wage and a message and publishes them as the company's search for a general manager.
 * The host opens the box, perhaps with an earlier text, and hears through changed when it should
 * read the vacancy again. A fault appears beside the wage and goes away once the wage is changed.
 */
import { Component, inject, input, output, viewChild } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { api } from '../../../core/api';
import { Deed } from '../../../framework/deed';
import { CgPopup, CgStepper } from '../../kit';
import { CompanyFrame } from '../company-frame';
import { worded } from '../worded';
import type { SkillTag } from './skills';

/** Publishes that the company looks for a general manager. What was typed survives a refusal. */
@Component({
  selector: 'company-vacancy-box',
  imports: [FormsModule, CgPopup, CgStepper],
  template: `
    <cg-popup title="发布招聘">
      <form class="stack" (ngSubmit)="publish()">
        <p class="note">技能需求</p>
        <span class="tags">
          @for (skill of skills(); track skill.id) {
            <i>Lv.{{ skill.lv }}<br />{{ skill.name }}</i>
          } @empty {
            无
          }
        </span>
        <p class="note">
          请输入总经理待遇（钻石/天） <span class="bad" role="alert">{{ fault }}</span>
        </p>
        <div class="named">
          薪资
          <cg-stepper label="薪资" [(num)]="salary" [min]="0" [decimals]="6" (numChange)="fault = ''" />
        </div>
        <label class="named"
          >留言<span class="field">
            <textarea
              name="text"
              rows="2"
              maxlength="30"
              placeholder="不超过30个字"
              [(ngModel)]="text"
            ></textarea></span
        ></label>
        <div class="actions">
          <button class="btn yes" [attr.aria-busy]="publishing.running">确定</button>
          <button type="button" class="btn" (click)="closeModal4()">取消</button>
        </div>
      </form>
    </cg-popup>
  `,
  styles: `
    .tags > i {
      text-align: center;
    }
  `,
})
export class CompanyVacancyBox {
  readonly skills = input.required<SkillTag[]>();
  /** The vacancy stands, or it may. */
  readonly changed = output();
  salary: number | null = 1;
  text = '';
  fault = '';
  readonly publishing = new Deed({ inForm: true, payment: 'vacancy', what: '发布招聘', pageTells: true });
  private readonly frame = inject(CompanyFrame);
  private readonly box = viewChild.required(CgPopup);

  /**
   * Every opening starts afresh: the wage goes back to 1 and only the text can be carried over,
   * for instance from the standing vacancy.
   */
  open(text = '') {
    this.salary = 1;
    this.text = text;
    this.fault = '';
    this.box().open();
  }
  closeModal4() {
    this.box().close();
  }
  async publish() {
    // Taken before the request, so that typing on while it runs doesn't alter what is sent.
    const { salary: dailyWage, text: description } = this;
    // An emptied field gives null, which is refused like 0 and anything negative; a fraction such
    // as 0.5 passes.
    if (!dailyWage || dailyWage < 0) return void (this.fault = '薪资为大于0的数值');
    const { playerCompanyId } = this.frame;
    const vacancy = { playerCompanyId, dailyWage, description };
    // The host is told from within the deed, apart from the closing and the notice below.
    const done = await this.publishing.run(
      () => worded('publishProManagerRecruitInfo', api.cityGameCompany.publishProManagerRecruitInfo(vacancy)),
      () => this.changed.emit(),
    );
    // The box stays open here, with wage and text as they were typed.
    if (!done) return void (this.fault = this.publishing.fault);
    if (this.publishing.isHere) this.closeModal4();
    this.frame.openNoticeMsg('发布成功，请在申请列表中查看总经理应聘情况');
  }
}
