import { Component, ElementRef, input, model, output, viewChild } from '@angular/core';
import { plainPhone } from '../../core/util/texts';
import { Icon } from '../../theme/icon';

const kinds = {
  phone: { type: 'tel', mode: 'numeric', max: 20, fill: 'tel-national', hint: '请输入手机号', label: '手机号' },
  code: { type: 'text', mode: 'text', max: 10, fill: 'one-time-code', hint: '请输入验证码', label: '验证码' },
  password: { type: 'password', mode: 'text', max: 30, fill: 'new-password', hint: '请输入密码', label: undefined },
};

/** What is left of a text as phones fill it in or paste it. */
const clean = {
  phone: plainPhone,
  code: (text: string) => text.replace(/\s/g, ''),
  password: (text: string) => text,
};

/** A row of the account forms: the input, its clear control, room for a button, and the tip line under it. */
@Component({
  selector: 'account-field',
  imports: [Icon],
  templateUrl: './account-field.component.html',
  styleUrl: './account-field.component.css',
})
export class AccountField {
  readonly kind = input.required<keyof typeof kinds>();
  readonly value = model.required<string>();
  /** Stands before the value, e.g. the dial code. */
  readonly prefix = input('');
  readonly placeholder = input<string>();
  readonly tip = input('');
  /** The tip is good news. */
  readonly good = input(false);
  /** The text of a button at the end of the row. */
  readonly button = input('');
  readonly buttonClick = output();
  /** Not typed into: a tap on the row asks for the value in another way. */
  readonly readOnly = input(false);
  readonly ask = output();
  private readonly box = viewChild.required<ElementRef<HTMLInputElement>>('box');

  get it() {
    return kinds[this.kind()];
  }
  /** While an input method composes, the text is its own: changed then, it would come twice. */
  type(event: Event) {
    const box = event.target as HTMLInputElement;
    const text = (event as InputEvent).isComposing ? box.value : clean[this.kind()](box.value);
    if (text !== box.value) box.value = text; // written needlessly, it would move the cursor
    this.value.set(text);
  }
  clear(event: Event) {
    event.stopPropagation();
    this.value.set('');
    if (!this.readOnly()) this.focus();
  }
  focus() {
    this.box().nativeElement.focus();
  }
}
