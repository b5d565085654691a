/*
 * Shows a form for a name and an identity card number, with a line for an error under each field.
 * The inputs write to nameValue and cardValue, and each keyup renews both error texts through
 * judegShowBtn. Submitting checks once more and, when both fields are filled, answers with a
 * notice.
 */
import { Component } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { BLKComponent } from '../../framework/blk-component';
import { pageHelp } from '../../framework/page-help';
import { BlkHeaderComponent } from '../../framework/widgets/blk-header.component';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';

/** Name and identity card. The platform doesn't take them yet: nothing leaves the page. */
@Component({
  selector: 'page-real-name',
  imports: [BlkHeaderComponent, FormsModule, PageWrapComponent],
  template: `<page-wrap>
    <blk-header title="实名验证" />
    <main>
      <form class="card" (ngSubmit)="realNameConfirmBtn()">
        <h2 class="head">实名信息</h2>
        <p class="note">为保障您的资产安全，需要进行身份验证</p>
        <div class="field">
          <input
            name="person"
            placeholder="姓名"
            aria-label="姓名"
            autocomplete="off"
            [(ngModel)]="nameValue"
            (keyup)="judegShowBtn()"
          />
        </div>
        <p class="tip" role="alert">{{ nameerr }}</p>
        <div class="field">
          <input
            name="card"
            placeholder="身份证号"
            aria-label="身份证号"
            autocomplete="off"
            [(ngModel)]="cardValue"
            (keyup)="judegShowBtn()"
          />
        </div>
        <p class="tip" role="alert">{{ carderr }}</p>
        <button class="btn full" [class.yes]="disabledBtn" [class.off]="!disabledBtn">确定</button>
        <p class="note more">同意《启明链》及《隐私政策》</p>
      </form>
    </main>
  </page-wrap>`,
  styles: `
    .head + .note {
      margin-bottom: var(--s3);
    }
  `,
})
export class RealNamePage extends BLKComponent {
  override pageName = 'RealNamePage';
  nameValue = '';
  cardValue = '';
  nameerr = '';
  carderr = '';

  /** Despite its name: true when both fields are filled. */
  get disabledBtn() {
    // The button only changes its class by this and can still be pressed, so realNameConfirmBtn
    // has to test it again.
    return !!this.nameValue && !!this.cardValue;
  }
  judegShowBtn() {
    // Both texts are renewed together: the first letter of the name already brings up the message
    // about the empty card field.
    this.nameerr = this.nameValue ? '' : '请输入姓名';
    this.carderr = this.cardValue ? '' : '请输入身份证号';
  }
  /** Names one thing that is missing at a time. */
  realNameConfirmBtn() {
    // A form may be submitted before any key was released in it, and then the error texts are
    // still blank.
    this.judegShowBtn();
    // With both fields empty, both texts have just been set; this leaves only the one about the
    // name.
    if (this.nameerr) this.carderr = '';
    if (this.disabledBtn) pageHelp.alertMsg('实名验证还没有开放，敬请期待');
  }
}
