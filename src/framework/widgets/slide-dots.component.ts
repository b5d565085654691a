import { Component, input } from '@angular/core';

/** Over the foot of pictures that fill the screen: how many there are, and which one is on show. */
@Component({
  selector: 'slide-dots',
  template: `
    @for (slide of slides(); track $index) {
      <i [class.on]="$index === index()"></i>
    }
  `,
  styles: `
    :host {
      display: flex;
      justify-content: center;
      gap: 8px;
      pointer-events: none;
    }
    i {
      width: 8px;
      height: 8px;
      border-radius: 50%;
      background: rgb(255 255 255 / 0.4);
    }
    .on {
      background: #fff;
    }
  `,
  host: { role: 'img', '[attr.aria-label]': "index() + 1 + ' / ' + slides().length" },
})
export class SlideDots {
  readonly slides = input.required<readonly unknown[]>();
  readonly index = input.required<number>();
}
