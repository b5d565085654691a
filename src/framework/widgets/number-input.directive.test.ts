/*
 * Types into real fields of a small host component and compares what stands in the field with what
 * the host's property holds. The three fields differ in their rules: four decimals with a
 * correction, positive numbers only, and whole numbers. An `input` event stands for typing and a
 * `change` event for leaving the field, since the directive treats the two differently.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { NumberInput } from './number-input.directive';

@Component({
  imports: [NumberInput],
  template: `<input [(number)]="price" [decimals]="4" [correct]="atLeastOne" />
    <input [(number)]="margin" positive />
    <input [(number)]="pieces" [decimals]="0" />`,
})
class Host {
  price: number | null = 1;
  margin: number | null = null;
  pieces: number | null = null;
  /**
   * Turns 0 into 1 and leaves other numbers as they are.
   */
  atLeastOne = (typed: number) => typed || 1;
}

it('shows at once what becomes of a typed number, also when it becomes what it was', () => {
  const fixture = TestBed.createComponent(Host);
  fixture.detectChanges();
  const field: HTMLInputElement = fixture.nativeElement.querySelector('input');
  const type = (value: string) => {
    field.value = value;
    field.dispatchEvent(new Event('input'));
    fixture.detectChanges();
    return [field.value, fixture.componentInstance.price];
  };
  expect(field.value).toBe('1');
  // The price was 1 and becomes 1 again, so the model reports no change; the field is right only
  // because the directive writes to it directly.
  expect(type('0')).toEqual(['1', 1]);
  expect(type('2.34567')).toEqual(['2.3456', 2.3456]);
  // The text is left alone while its number stays the same, or the last 0 could never be typed.
  expect(type('2.50')).toEqual(['2.50', 2.5]);
  // Unreadable text gives null at once but stays in the field until the player leaves it.
  expect(type('12，5')).toEqual(['12，5', null]);
  field.dispatchEvent(new Event('change'));
  expect(field.value).toBe('');
  // `Number` would read this as 1000; the directive's pattern takes only digits, a point and a
  // leading minus.
  expect(type('1e3')).toEqual(['1e3', null]);
  expect(type('')).toEqual(['', null]);
  fixture.componentInstance.price = 8;
  fixture.changeDetectorRef.markForCheck();
  fixture.detectChanges();
  expect(field.value).toBe('8');
});

it('lets 0.5 be typed where only numbers above 0 count, and drops a 0 when the player leaves', () => {
  const fixture = TestBed.createComponent(Host);
  fixture.detectChanges();
  const field: HTMLInputElement = fixture.nativeElement.querySelectorAll('input')[1];
  const type = (value: string, event: string) => {
    field.value = value;
    field.dispatchEvent(new Event('input'));
    field.dispatchEvent(new Event(event));
    fixture.detectChanges();
    return [field.value, fixture.componentInstance.margin];
  };
  // The 0 reaches the host for now, as it may be the start of 0.5; only `change` turns it into
  // null.
  expect(type('0', 'keyup')).toEqual(['0', 0]);
  expect(type('0.5', 'keyup')).toEqual(['0.5', 0.5]);
  expect(type('0', 'change')).toEqual(['', null]);
  expect(type('-3', 'change')).toEqual(['', null]);
});

it('takes no more decimals than there may be: who types 1.25 pieces gets 1, not 15', () => {
  const fixture = TestBed.createComponent(Host);
  fixture.detectChanges();
  const field: HTMLInputElement = fixture.nativeElement.querySelectorAll('input')[2];
  for (const key of '1.25') {
    // Adds to what the directive left there: "1.2" is cut to "1.", and so is "1.5". The point
    // stays, so the 5 can't land right behind the 1.
    field.value += key;
    field.dispatchEvent(new Event('input'));
    fixture.detectChanges();
  }
  expect(fixture.componentInstance.pieces).toBe(1);
  field.dispatchEvent(new Event('change'));
  expect(field.value).toBe('1');
});

it('keeps the cursor where the player types when there are enough decimals', () => {
  const fixture = TestBed.createComponent(Host);
  fixture.detectChanges();
  const field: HTMLInputElement = fixture.nativeElement.querySelector('input');
  field.value = '0.15234';
  field.setSelectionRange(4, 4); // the 5 is new
  field.dispatchEvent(new Event('input'));
  // Writing a field's value moves the cursor to the end, here 6, so the directive has to put it
  // back at 4.
  expect([field.value, field.selectionStart]).toEqual(['0.1523', 4]);
});

it('asks for a keyboard with a point wherever a fraction may be typed', () => {
  const fixture = TestBed.createComponent(Host);
  fixture.detectChanges();
  const fields: HTMLInputElement[] = Array.from(fixture.nativeElement.querySelectorAll('input'));
  expect(fields.map(field => field.getAttribute('inputmode'))).toEqual(['decimal', 'decimal', 'numeric']);
});
