import { Component, input, linkedSignal, output } from '@angular/core';
import { Icon } from '../../theme/icon';
import { BLKComponent } from '../../framework/blk-component';
import { WayBack } from '../../framework/box/way-back.directive';

/** A filter icon that drops down one list of choices. */
@Component({
  selector: 'blk-picker',
  imports: [Icon, WayBack],
  template: `
    <button type="button" class="open" aria-label="筛选" [attr.aria-expanded]="picking" (click)="switchPicker()">
      <x-icon name="filter" />
    </button>
    @if (picking) {
      <div class="list" role="listbox" (wayBack)="switchPicker()">
        @for (option of options(); track $index) {
          <button
            type="button"
            role="option"
            [class.on]="$index === active()"
            [attr.aria-selected]="$index === active()"
            (click)="dealPick($index)"
          >
            {{ option.text }}
          </button>
        }
      </div>
    }
  `,
  styles: `
    :host {
      position: relative;
      display: grid;
      justify-items: end;
    }
    .open {
      display: grid;
      place-items: center;
      width: var(--tap);
      height: var(--tap);
    }
    .list {
      position: absolute;
      z-index: 10;
      top: 100%;
      right: var(--s2);
      min-width: 120px;
      max-width: calc(100vw - 2 * var(--s4));
      max-height: 60vh;
      overflow-y: auto;
      border: 1px solid var(--line);
      box-shadow: 0 8px 24px rgb(0 0 0 / 0.25);
    }
    .list button {
      display: block;
      width: 100%;
      min-height: var(--tap);
      padding: 0 var(--s4);
      overflow: hidden;
      white-space: nowrap;
      text-overflow: ellipsis;
      text-align: left;
    }
    .on {
      color: var(--accent);
      font-weight: 600;
    }
  `,
})
export class BlkPickerComponent<T extends { text: string }> extends BLKComponent {
  override pageName = 'BlkPickerComponent';
  readonly options = input<T[]>([]);
  /** Position of the choice; -1 for none. */
  readonly activeIndex = input(-1);
  readonly pick = output<T>();
  readonly active = linkedSignal(() => this.activeIndex());
  picking = false;

  switchPicker() {
    this.picking = !this.picking;
  }
  dealPick(index: number) {
    this.active.set(index);
    this.pick.emit(this.options()[index]);
    this.picking = false;
  }
}
