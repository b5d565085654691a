import { Component, input, output, viewChild } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { CgPopup } from '../../kit';
import { checkUpdateName } from './name-rules';

export interface NameAndNotice {
  name: string;
  notice: string;
}

/** Where a company gets its name, and at any time its notice. */
@Component({
  selector: 'company-name-box',
  imports: [FormsModule, CgPopup],
  template: `
    <cg-popup title="编辑公告" (closeModal)="keep()">
      <form class="stack" (ngSubmit)="confirm()">
        <label class="named"
          >名称：<span class="field"
            ><input
              name="name"
              placeholder="请设置名称"
              [disabled]="named"
              [(ngModel)]="text.name"
              (ngModelChange)="check()" /></span
        ></label>
        <label class="named"
          >公告：<span class="tip" role="alert">{{ errName }}</span
          ><span class="field">
            <textarea
              name="notice"
              rows="4"
              placeholder="请介绍一下你的公司吧！"
              [(ngModel)]="text.notice"
              (ngModelChange)="check()"
            ></textarea></span
        ></label>
        <div class="actions">
          <button class="btn yes" [attr.aria-busy]="busy()">确定</button>
          <button type="button" class="btn" (click)="close()">取消</button>
        </div>
      </form>
    </cg-popup>
  `,
})
export class CompanyNameBox {
  /** Name and notice keep the rules. The host closes the box. */
  readonly done = output<NameAndNotice>();
  readonly busy = input(false);
  text: NameAndNotice = { name: '', notice: '' };
  /** The name stands: only the notice changes. */
  named = false;
  errName = '';
  /** What stood there when the player went away without a word: a tap beside costs nobody his text. */
  private draft?: NameAndNotice;
  private opened = '';
  private readonly box = viewChild.required(CgPopup);

  open(text: NameAndNotice, named = false) {
    this.text = this.draft ?? { ...text };
    this.opened = JSON.stringify(text);
    this.named = named;
    this.errName = '';
    this.box().open();
  }
  /** Only what he has written: what it was opened with may be older by the next time. */
  protected keep() {
    this.draft = JSON.stringify(this.text) === this.opened ? undefined : this.text;
  }
  /** Confirmed, or dropped. */
  close() {
    this.draft = undefined;
    this.box().close();
  }
  check() {
    this.errName = checkUpdateName(this.text.name, this.text.notice);
  }
  confirm() {
    this.check();
    if (!this.errName) this.done.emit({ ...this.text });
  }
}
