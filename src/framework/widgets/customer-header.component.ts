/*
 * Draws a title bar with a back button, and with close and help buttons where their flags are set.
 * The host hands in an emitter for each button, and a tap emits on it. A button without an emitter
 * does nothing when tapped.
 */
import { Component, EventEmitter, input } from '@angular/core';
import { Icon } from '../../theme/icon';

/** A title bar whose buttons tell their host instead of navigating. */
@Component({
  selector: 'customer-header',
  imports: [Icon],
  template: `<header class="bar">
    <div>
      <button type="button" aria-label="返回" (click)="backEvent()?.emit()"><x-icon name="back" /></button>
      @if (showClose()) {
        <button type="button" aria-label="关闭" (click)="closeEvent()?.emit()"><x-icon name="close" /></button>
      }
    </div>
    <h1>{{ title() }}</h1>
    @if (showHelp()) {
      <div>
        <button type="button" class="help" (click)="helpEvent()?.emit()">{{ helpTitle() }}</button>
      </div>
    }
  </header>`,
  styles: `
    :host {
      display: contents;
    }
    .bar .help {
      width: auto;
      padding: 0 var(--s3);
      color: var(--accent);
    }
  `,
})
export class CustomerHeaderComponent {
  readonly title = input<string>();
  readonly helpTitle = input<string>();
  readonly showClose = input(false);
  readonly showHelp = input(false);
  /**
   * An input that carries an emitter, not an output: the host makes it and subscribes to it,
   * instead of binding an event.
   */
  readonly backEvent = input<EventEmitter<void>>();
  readonly closeEvent = input<EventEmitter<void>>();
  readonly helpEvent = input<EventEmitter<void>>();
}
