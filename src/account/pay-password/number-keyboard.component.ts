import { Component, output } from '@angular/core';
import { Icon } from '../../theme/icon';
import { BLKComponent } from '../../framework/blk-component';

/** A digit pad for the foot of a page. It sets no limit: the host decides when the text is complete. */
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

  inputNumber(digit: number) {
    this.value += digit;
    this.keydown.emit(this.value);
  }
  backspace() {
    this.value = this.value.slice(0, -1);
    this.keydown.emit(this.value);
  }
}
