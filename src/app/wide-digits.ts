import { outsideZone } from '../core/util/outside-zone';

/** For amounts, phone numbers and the codes of SMS. The browser itself reads the digits of number inputs. */
const fields = ['[inputmode=numeric]', '[inputmode=decimal]', '[inputmode=tel]', '[autocomplete=one-time-code]'];
const selector = `input:is(${fields.join()}):not([type=number])`;

const plainDigits = (text: string) =>
  text.replace(/[０-９]/g, digit => String.fromCharCode(digit.charCodeAt(0) - 0xfee0)).replace(/[．。]/g, '.');

/** Chinese keyboards may be set to wide characters: who types １２．５ or 12。5 means 12.5, and the field says so at once. */
export function readWideDigits() {
  const read = (event: Event) => {
    const field = event.target as HTMLInputElement;
    if ((event as InputEvent).isComposing || !field.matches(selector)) return; // composing, the text is the keyboard's own
    const text = plainDigits(field.value);
    if (text === field.value) return;
    const { selectionEnd } = field;
    field.value = text;
    field.setSelectionRange(selectionEnd, selectionEnd);
    if (event.type === 'compositionend') field.dispatchEvent(new Event('input', { bubbles: true }));
  };
  outsideZone(() => ['input', 'compositionend'].forEach(type => document.addEventListener(type, read, true)));
}
