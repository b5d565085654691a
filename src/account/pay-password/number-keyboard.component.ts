import { Component, output } from '@angular/core';
import { Icon } from '../../theme/icon';
import { BLKComponent } from '../../framework/blk-component';
import { isOnShow } from '../../framework/box/focus';
import { frontBox } from '../../framework/box/open-boxes';

/**
 * A digit pad for the foot of a page. A real keyboard types on it, too, wherever the focus is in that page. It sets no
 * limit: the host decides when the text is complete.
 */
@Component({
  selector: 'number-keyboard',
  imports: [Icon],
  templateUrl: './number-keyboard.component.html',
  styleUrl: './number-keyboard.component.css',
})
export class NumberKeyboardComponent extends BLKComponent {
  override pageName = 'NumberKeyboardComponent';
  /** The digits entered so far, in order. */
  value = '';
  /** The whole of `value` after each key. */
  readonly keydown = output<string>();
  readonly digits = [1, 2, 3, 4, 5, 6, 7, 8, 9];

  protected override onInit() {
    this.addEventListener('keydown', event => this.typed(event as KeyboardEvent), { capture: true });
  }
  inputNumber(digit: number) {
    this.value += digit;
    this.keydown.emit(this.value);
  }
  backspace() {
    this.value = this.value.slice(0, -1);
    this.keydown.emit(this.value);
  }
  private typed(event: KeyboardEvent) {
    const { key, repeat, ctrlKey, altKey, metaKey } = event;
    const isOurs = /^(\d|Backspace)$/.test(key) && !ctrlKey && !altKey && !metaKey;
    if (!isOurs || !this.isInFront) return;
    event.preventDefault();
    event.stopImmediatePropagation(); // nobody else reads a password
    if (repeat) return;
    if (key === 'Backspace') this.backspace();
    else this.inputNumber(Number(key));
  }
  private get isInFront() {
    return isOnShow(this.host) && (frontBox()?.element.contains(this.host) ?? true);
  }
}
