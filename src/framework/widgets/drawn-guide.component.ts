import { Component, input } from '@angular/core';
import { PageBarComponent } from './page-bar.component';
import { PageWrapComponent } from './page-wrap.component';

/** A page that explains something in one drawing. */
@Component({
  selector: 'drawn-guide',
  imports: [PageBarComponent, PageWrapComponent],
  template: `
    <page-wrap>
      <page-bar [title]="title()" />
      <main><img [src]="picture()" [alt]="words()" /></main>
    </page-wrap>
  `,
  styles: `
    :host {
      display: contents;
    }
    main {
      padding: 0;
    }
    img {
      display: block;
      width: 100%;
    }
  `,
})
export class DrawnGuideComponent {
  readonly title = input.required<string>();
  readonly picture = input.required<string>();
  /** What the drawing tells, for who can't see it. */
  readonly words = input.required<string>();
}
