/*
 * Offers its template the fixed guild rules and the level table, which is read when the page
 * starts. The read goes through `reading`, and its result lands in `guild_config`.
 */
import { Component } from '@angular/core';
import type { GuildLevelConfig } from '../../core/api/guild';
import type { DeepReadonly } from '../../core/data/data-item';
import { GuildData } from '../../core/data/guild-data';
import { BLKComponent } from '../../framework/blk-component';
import { pageParams } from '../../framework/pages';
import { CalculateQxtPipe } from '../../framework/pipes/calculate-qxt.pipe';
import { Reading } from '../../framework/reading';
import { BlkHeaderComponent } from '../../framework/widgets/blk-header.component';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';
import { StateComponent } from '../../framework/widgets/state.component';
import { guildRules } from './rules';

/** The rules of guilds, and what each level brings. */
@Component({
  selector: 'page-guild-help',
  imports: [BlkHeaderComponent, CalculateQxtPipe, PageWrapComponent, StateComponent],
  templateUrl: './guild-help.page.html',
  styles: `
    .list {
      overflow-x: auto; /* with large type the table is wider than a small phone */
    }
    .ladder {
      --cols: repeat(6, auto);
    }
    .ladder > .tr {
      text-align: center;
      white-space: nowrap;
    }
  `,
})
export class GuildHelpPage extends BLKComponent {
  override pageName = 'GuildHelpPage';
  /**
   * The page may be opened without parameters, so this can be undefined.
   */
  readonly params = pageParams<{ gameId?: number } | undefined>();
  protected readonly rules = guildRules;
  /**
   * Undefined until the levels have come; an empty list means that there was an answer without
   * levels. Read-only, because the data comes from the shared `GuildData` and isn't the page's to
   * change.
   */
  guild_config?: DeepReadonly<GuildLevelConfig[]>;
  readonly reading = new Reading();

  protected override onInit() {
    void this.initGuildRule();
  }
  /**
   * Gives the promise back, so a caller can wait for the end of the read; `onInit` doesn't.
   */
  initGuildRule() {
    return this.reading.run(
      () => GuildData.inst.guildLevel.getData(),
      levels => (this.guild_config = levels ?? []),
    );
  }
}
