import { Component, input, output, viewChild } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { Rewrite, draftFor } from '../../../framework/draft';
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
    <cg-popup title="编辑公告">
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
  private draft?: Rewrite<NameAndNotice>;
  private readonly box = viewChild.required(CgPopup);

  /** A tap beside costs nobody his text: it waits under `place`. */
  open(text: NameAndNotice, place: string, named = false) {
    this.draft = draftFor(place, () => new Rewrite<NameAndNotice>());
    this.text = this.draft.begin(text);
    this.named = named;
    this.errName = '';
    this.box().open();
  }
  /** Confirmed, or dropped. */
  close() {
    this.draft?.end();
    this.box().close();
  }
  /** It stands there now. Who has shut the box meanwhile begins anew the next time, unless he has written on. */
  taken(notice: string) {
    if (this.text.notice === notice) this.draft?.end();
  }
  check() {
    this.errName = checkUpdateName(this.text.name, this.text.notice);
  }
  confirm() {
    this.check();
    if (!this.errName) this.done.emit({ ...this.text });
  }
}
