import { Component, input, output } from '@angular/core';
import { WheelComponent, WheelOption } from './wheel.component';

/** Columns to turn under a title with "取消" and the word that confirms: what a page opened as a sheet consists of. */
@Component({
  selector: 'x-wheels',
  imports: [WheelComponent],
  template: `
    <header class="bar">
      <div><button type="button" class="link" (click)="cancel.emit()">取消</button></div>
      <h1>{{ title() }}</h1>
      <div>
        <button type="button" class="link" (click)="done.emit()">{{ ok() }}</button>
      </div>
    </header>
    <div class="columns">
      @for (options of columns(); track $index) {
        <x-wheel
          [attr.aria-label]="title()"
          [options]="options"
          [value]="chosen()[$index]"
          (valueChange)="turn.emit([$index, $event])"
        />
      }
    </div>
  `,
  styles: `
    :host {
      display: block;
      height: 100%;
      background: var(--surface);
      color: var(--text);
      font: 400 var(--t-md) / 1.5 var(--font);
    }
    .columns {
      position: relative;
      display: grid;
      grid: auto / auto-flow minmax(0, 1fr);
      padding: 0 var(--s4);
    }
    .columns::before {
      content: '';
      position: absolute;
      inset: calc(2 * var(--tap)) var(--s4);
      border: solid var(--accent);
      border-width: 1px 0;
      pointer-events: none;
    }
  `,
})
export class WheelsComponent {
  readonly title = input('');
  readonly ok = input('确定');
  readonly columns = input.required<WheelOption[][]>();
  /** The value that is chosen in each column. */
  readonly chosen = input.required<string[]>();
  /** A column was turned: its number and the value there. */
  readonly turn = output<[column: number, value: string]>();
  readonly cancel = output();
  readonly done = output();
}
