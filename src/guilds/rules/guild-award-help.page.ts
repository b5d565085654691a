/*
 * Shows the ranking rules as a numbered list, with nothing to load. The numbers come from the
 * position, so the order in `rankingRules` decides them: the first, at index 0, is shown as 1.
 */
import { Component } from '@angular/core';
import { BLKComponent } from '../../framework/blk-component';
import { BlkHeaderComponent } from '../../framework/widgets/blk-header.component';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';
import { rankingRules } from './rules';

/** How the award that a guild may expect comes about. */
@Component({
  selector: 'page-guild-award-help',
  imports: [BlkHeaderComponent, PageWrapComponent],
  template: `
    <page-wrap>
      <blk-header title="帮助信息" />
      <main class="stack">
        <section class="card guide">
          <h2>奖励说明</h2>
          @for (item of rankingRules; track $index) {
            <p>{{ $index + 1 }}、{{ item }}</p>
          }
        </section>
      </main>
    </page-wrap>
  `,
})
export class GuildAwardHelpPage extends BLKComponent {
  override pageName = 'GuildAwardHelpPage';
  /**
   * A template sees only members of its class, so the import is passed on here.
   */
  protected readonly rankingRules = rankingRules;
}
