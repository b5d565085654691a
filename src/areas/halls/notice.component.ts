/*
 * Shows a city's notice and lets it be rewritten in place when editable is set. What is typed goes
 * into a draft kept under the city's code; edit() begins that draft, and dealDescSetClick() sends
 * it and ends it once the server has accepted it. The parent hears of the outcome through saved or
 * refused, and the text shown outside editing is still its desc input.
 */
import { Component, computed, input, output } from '@angular/core';
import { api } from '../../core/api';
import { ignoreSecondTap } from '../../framework/box/second-tap';
import { Deed } from '../../framework/deed';
import { Rewrite, draftFor } from '../../framework/draft';
import { pageHelp } from '../../framework/page-help';
import { Icon } from '../../theme/icon';

/** The lord's words to the city. The lord may change them here. */
@Component({
  selector: 'city-notice',
  imports: [Icon],
  template: `
    <div class="head">
      <h2>{{ heading() }}</h2>
      @if (isEditing) {
        <button
          type="button"
          class="btn yes small icon"
          aria-label="保存"
          [attr.aria-busy]="saving.running"
          (click)="dealDescSetClick()"
        >
          <x-icon name="ok" />
        </button>
      } @else if (editable()) {
        <button type="button" class="mini" aria-label="编辑" (click)="edit()"><x-icon name="edit" /></button>
      }
    </div>
    @if (isEditing) {
      <div class="field">
        <textarea
          rows="5"
          maxlength="500"
          [attr.aria-label]="heading()"
          [value]="draft().now ?? ''"
          (input)="draft().now = $any($event.target).value"
        ></textarea>
      </div>
    } @else {
      <p class="said">{{ desc() || '城主还没有留言。' }}</p>
    }
  `,
  styles: `
    :host {
      display: block;
    }
    .head:has(> .btn) {
      margin-bottom: var(--s2);
    }
    .field {
      padding: 0;
    }
    .field > textarea {
      padding: var(--s2) var(--s3);
      line-height: 1.5;
      resize: none;
    }
  `,
})
export class CityNoticeComponent {
  readonly code = input.required<string>();
  readonly desc = input<string>();
  readonly heading = input.required<string>();
  readonly editable = input(false);
  /** The new words. */
  readonly saved = output<string>();
  /** He may have sold the city meanwhile. */
  readonly refused = output();
  readonly saving = new Deed({ inForm: true });
  descEditing = false;
  /**
   * Follows the code: when the component is given another city, the draft is looked up under that
   * city's key.
   */
  protected readonly draft = computed(() => draftFor(`city ${this.code()}`, () => new Rewrite<string>()));

  /** Also when he comes back to what he left half-written. */
  protected get isEditing() {
    // The right to edit comes first, so a draft left behind doesn't open the field for someone who
    // may not change the notice.
    return this.editable() && (this.descEditing || this.draft().isChanged);
  }
  edit() {
    this.draft().begin(this.desc() ?? '');
    this.descEditing = true;
    ignoreSecondTap(); // it would publish what stands there
  }
  async dealDescSetClick() {
    // Taken before the wait, so that what is typed meanwhile neither changes what is sent nor what
    // it is compared with below.
    const area = { code: this.code(), desc: this.draft().now ?? '' };
    if (this.saving.running) return;
    const done = await this.saving.run(
      () => api.area.setAreaInfo({ area }),
      () => undefined, // loaded anew below
    );
    // The draft isn't ended and descEditing stays set, so the words remain in the field for
    // another try.
    if (!done) {
      this.refused.emit();
      return pageHelp.alertMsg(this.saving.faultOf('城市介绍修改失败, '));
    }
    // If "A" was sent and the field holds "AB" by now, the draft goes on and the field stays open.
    if (this.draft().now === area.desc) {
      this.draft().end();
      this.descEditing = false;
      ignoreSecondTap(); // it would open it again
    }
    // These are the words that were sent, which may be fewer than the field holds now.
    this.saved.emit(area.desc);
    pageHelp.toast('城市介绍修改成功');
  }
}
