/*
 * Shows the rules as a plain page: the text comes from the template, and the class adds nothing
 * but its page name. The inline styles space the headings and the ordered lists, with h3
 * overriding the larger size it shares with h2.
 */
import { Component } from '@angular/core';
import { BLKComponent } from '../../../framework/blk-component';
import { PageBarComponent } from '../../../framework/widgets/page-bar.component';
import { CgPageWrap } from '../../kit';

/** How the early demo of the game is played. */
@Component({
  selector: 'city-game-rule',
  imports: [CgPageWrap, PageBarComponent],
  templateUrl: './rules.page.html',
  styles: `
    h2,
    h3 {
      margin: var(--s4) 0 var(--s2);
      font-size: var(--t-lg);
      color: var(--accent);
    }
    h3 {
      font-size: var(--t-md);
    }
    ol {
      margin: 0;
      padding-left: 1.5em;
    }
    li + li {
      margin-top: var(--s2);
    }
  `,
})
export class cityGameRule extends BLKComponent {
  override pageName = 'cityGameRule';
}
