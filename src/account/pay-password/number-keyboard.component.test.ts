import { TestBed } from '@angular/core/testing';
import { NumberKeyboardComponent } from './number-keyboard.component';

it('reports the whole text after every key, and only of its own keys', () => {
  const fixture = TestBed.createComponent(NumberKeyboardComponent);
  const seen: unknown[] = [];
  fixture.componentInstance.keydown.subscribe(value => seen.push(value));
  fixture.nativeElement.addEventListener('keydown', (event: unknown) => seen.push(event)); // as a host's (keydown) does
  fixture.detectChanges();
  const keys: HTMLButtonElement[] = Array.from(fixture.nativeElement.querySelectorAll('button'));
  const press = (name: string) => keys.find(key => (key.ariaLabel ?? key.textContent) === name)!.click();

  press('删除');
  ['0', '0', '7', '删除'].forEach(press);
  keys[0].dispatchEvent(new KeyboardEvent('keydown', { key: '5', bubbles: true }));
  expect(seen).toEqual(['', '0', '00', '007', '00']);
});
