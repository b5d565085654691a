import { Component, input, output, viewChild } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { CgPopup, CgStepper } from '../../kit';

/** What is asked for: a wage above another one. */
interface WageQuestion {
  title: string;
  /** Stands in the field at first. */
  wage: number;
  /** Only more than this will do; one less leads no further down. */
  above?: number;
  /** Said when it is not. */
  refusal?: string;
}

/** Asks for a wage in 钻石 a day. It stays open until the host has sent it: what was typed survives a refusal. */
@Component({
  selector: 'wage-box',
  imports: [FormsModule, CgPopup, CgStepper],
  template: `
    <cg-popup [title]="question.title">
      <form class="stack" (ngSubmit)="confirm()">
        <p class="note">
          请输入待遇（钻石/天） <span class="bad" role="alert">{{ errsalary }}</span>
        </p>
        <div class="named">
          薪资
          <cg-stepper
            label="薪资"
            [(num)]="employeeSalary"
            [min]="question.above ?? 0"
            [decimals]="6"
            [correct]="checkInt"
            (numChange)="errsalary = ''"
          />
        </div>
        <div class="actions">
          <button class="btn yes" [attr.aria-busy]="busy()">确定</button>
          <button type="button" class="btn" (click)="close()">取消</button>
        </div>
      </form>
    </cg-popup>
  `,
})
export class WageBox {
  /** The wage is high enough. The host closes the box, or has it tell what went wrong. */
  readonly done = output<number>();
  readonly busy = input(false);
  question: WageQuestion = { title: '', wage: 0 };
  employeeSalary: number | null = null;
  errsalary = '';
  private readonly box = viewChild.required(CgPopup);

  /** For one person at a time. */
  open(question: WageQuestion) {
    this.question = question;
    this.employeeSalary = question.wage;
    this.errsalary = '';
    this.box().open();
  }
  close() {
    this.box().close();
  }
  readonly checkInt = (typed: number) => (typed < 0 ? (this.question.above ?? 0) : typed);
  confirm() {
    const wage = this.employeeSalary ?? 0;
    const { above = 0, refusal = '薪资为大于0的数值' } = this.question;
    if (wage > above) this.done.emit(wage);
    else this.errsalary = refusal;
  }
}
