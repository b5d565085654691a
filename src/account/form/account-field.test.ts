import { TestBed } from '@angular/core/testing';
import { AccountField } from './account-field.component';

it('leaves what an input method composes alone until its end, or it would stand there twice', () => {
  const fixture = TestBed.createComponent(AccountField);
  fixture.componentRef.setInput('kind', 'code');
  fixture.componentRef.setInput('value', '');
  fixture.detectChanges();
  const field: HTMLInputElement = fixture.nativeElement.querySelector('input');
  field.value = '12 34';
  field.dispatchEvent(new InputEvent('input', { isComposing: true }));
  fixture.detectChanges();
  expect(field.value).toBe('12 34');
  field.dispatchEvent(new CompositionEvent('compositionend'));
  fixture.detectChanges();
  expect([field.value, fixture.componentInstance.value()]).toEqual(['1234', '1234']);
});
