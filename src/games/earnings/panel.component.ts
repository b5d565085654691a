/*
 * Draws a header in one colour over whatever content the parent projects into it. All that it
 * shows comes from inputs; a tap on the optional button just emits an event, so where it leads is
 * up to the parent.
 */
import { Component, input, output } from '@angular/core';

/** A titled card, with a link in its title line when there is more to see. */
@Component({
  selector: 'panel',
  template: `
    <header [style.--head]="headBgColor()">
      <h2>{{ headText() }}</h2>
      @if (isShowBtn()) {
        <button type="button" (click)="turnPage()">{{ btnText() }}</button>
      }
    </header>
    <ng-content />
  `,
  styles: `
    :host {
      display: block;
      overflow: hidden;
      background: var(--surface);
      border-radius: var(--round);
      box-shadow: var(--shadow);
    }
    header {
      display: flex;
      align-items: center;
      justify-content: space-between;
      min-height: var(--tap);
      padding-left: var(--s4);
      background:
        linear-gradient(var(--head) 0 0) 0 / 4px no-repeat,
        linear-gradient(rgb(255 255 255 / 0.74) 0 0),
        var(--head);
    }
    h2 {
      margin: 0;
      font-size: var(--t-md);
    }
    button {
      min-height: var(--tap);
      padding: 0 var(--s4);
      text-decoration: underline;
    }
  `,
})
export class PanelComponent {
  /**
   * Used twice in the header: pure as a strip of 4px at the left edge, and under a layer of 74 %
   * white as the background behind the title.
   */
  readonly headBgColor = input('#FBD22E');
  readonly isShowBtn = input(false);
  readonly btnText = input('更多');
  readonly headText = input('');
  readonly titleClick = output();

  turnPage() {
    this.titleClick.emit();
  }
}
