import { TestBed } from '@angular/core/testing';
import { NumberKeyboardComponent } from './number-keyboard.component';

it('reports the whole text after every key, of a real keyboard, too, which tells nobody else', () => {
  const fixture = TestBed.createComponent(NumberKeyboardComponent);
  const seen: unknown[] = [];
  const others = vi.fn();
  fixture.componentInstance.keydown.subscribe(value => seen.push(value));
  fixture.nativeElement.addEventListener('keydown', others); // as a host's (keydown) does
  document.addEventListener('keydown', others, true);
  fixture.detectChanges();
  const keys: HTMLButtonElement[] = Array.from(fixture.nativeElement.querySelectorAll('button'));
  const tap = (name: string) => keys.find(key => (key.ariaLabel ?? key.textContent) === name)!.click();
  const press = (key: string, at: Element, more?: KeyboardEventInit) =>
    at.dispatchEvent(new KeyboardEvent('keydown', { key, bubbles: true, ...more }));

  tap('删除');
  ['0', '0', '7', '删除'].forEach(tap);
  press('5', keys[0]);
  press('Backspace', document.body);
  press('6', document.body);
  press('6', document.body, { repeat: true });
  expect(others).not.toHaveBeenCalled();
  press('7', document.body, { ctrlKey: true }); // the browser's own
  press('Enter', document.body);
  expect(others).toHaveBeenCalledTimes(2);
  expect(seen).toEqual(['', '0', '00', '007', '00', '005', '00', '006']);
  document.removeEventListener('keydown', others, true);
});
