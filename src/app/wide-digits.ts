import { outsideZone } from '../core/util/outside-zone';

/** For amounts, phone numbers and the codes of SMS. */
const fields = ['[inputmode=numeric]', '[inputmode=decimal]', '[inputmode=tel]', '[autocomplete=one-time-code]'];
const selector = `input:is(${fields.join()})`;

function plainDigits(typed: string): string {
  const text = typed
    .replace(/[０-９]/g, digit => String.fromCharCode(digit.charCodeAt(0) - 0xfee0))
    .replace(/[．。]/g, '.')
    .replace(/[\s\p{Cf}]/gu, '');
  return /^[1-9]\d{0,2}(,\d{3})+(\.\d*)?$/.test(text) ? text.replace(/,/g, '') : text;
}

/**
 * Chinese keyboards may be set to wide characters: who types １２．５ or 12。5 means 12.5, and the field says so at once. So
 * it does with a pasted " 1,000", as the app itself writes amounts.
 */
export function readWideDigits() {
  const read = (event: Event) => {
    const field = event.target as HTMLInputElement;
    if ((event as InputEvent).isComposing || !field.matches(selector)) return; // composing, the text is the keyboard's own
    const text = plainDigits(field.value);
    if (text === field.value) return;
    const selectionEnd = plainDigits(field.value.slice(0, field.selectionEnd ?? undefined)).length;
    field.value = text;
    field.setSelectionRange(selectionEnd, selectionEnd);
    if (event.type === 'compositionend') field.dispatchEvent(new Event('input', { bubbles: true }));
  };
  outsideZone(() => ['input', 'compositionend'].forEach(type => document.addEventListener(type, read, true)));
}
