import { Component, viewChild } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { toFixed } from '../../../core/util/numbers';
import { CgPopup, CgStepper } from '../../kit';

export interface WageQuestion {
  /** What the field begins with, in 钻石 a day. */
  wage: number;
  /** Only more than this will do. */
  above?: number;
  title?: string;
  /** Sends the wage; says what went wrong. */
  send: (wage: number) => Promise<string | undefined>;
}

/** Asks for somebody's wage. It stays open until the wage is taken. */
@Component({
  selector: 'company-wage-box',
  imports: [FormsModule, CgPopup, CgStepper],
  template: `
    <cg-popup [title]="question?.title ?? '调薪'" (closeModal)="close()">
      <form class="stack" (ngSubmit)="confirm()">
        <p class="note">
          请输入待遇（钻石/天） <span class="bad" role="alert">{{ errsalary }}</span>
        </p>
        <div class="named">薪资 <cg-stepper label="薪资" [correct]="round" [(num)]="employeeSalary" /></div>
        <div class="actions">
          <button class="btn yes" [attr.aria-busy]="sending">确定</button>
          <button type="button" class="btn" (click)="close()">取消</button>
        </div>
      </form>
    </cg-popup>
  `,
})
export class CompanyWageBox {
  question?: WageQuestion;
  employeeSalary: number | null = null;
  errsalary = '';
  sending = false;
  readonly round = (typed: number) => toFixed(typed, 6);
  private readonly box = viewChild.required(CgPopup);

  open(question: WageQuestion) {
    if (this.sending) return;
    this.question = question;
    this.employeeSalary = question.wage;
    this.errsalary = '';
    this.box().open();
  }
  close() {
    this.box().close();
  }
  async confirm() {
    const { question, employeeSalary: wage } = this;
    if (!question || this.sending) return;
    const { above = 0, send } = question;
    if (!wage || !(wage > above)) {
      this.errsalary = above ? '薪资为大于原始薪资的数值' : '薪资为大于0的数值';
      return;
    }
    this.sending = true;
    const fault = await send(wage);
    this.sending = false;
    if (fault) this.errsalary = fault;
    else this.close();
  }
}
