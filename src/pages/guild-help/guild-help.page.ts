import { Component } from '@angular/core';
import type { GuildLevelConfig } from '../../core/api/guild';
import type { DeepReadonly } from '../../core/data/data-item';
import { GuildData } from '../../core/data/guild-data';
import { failureText } from '../../core/rpc/failure';
import { BLKComponent } from '../../framework/blk-component';
import { pageParams } from '../../framework/pages';
import { CalculateQxtPipe } from '../../framework/pipes/calculate-qxt.pipe';
import { BlkHeaderComponent } from '../../framework/widgets/blk-header.component';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';
import { StateComponent } from '../../framework/widgets/state.component';
import { guildRules } from '../../guilds/rules/rules';

/** The rules of guilds, and what each level brings. */
@Component({
  selector: 'page-guild-help',
  imports: [BlkHeaderComponent, CalculateQxtPipe, PageWrapComponent, StateComponent],
  templateUrl: './guild-help.page.html',
  styles: `
    .ladder {
      --cols: auto auto auto auto 1fr auto;
      text-align: center;
    }
    .ladder > .tr {
      justify-items: center;
      white-space: nowrap;
    }
  `,
})
export class GuildHelpPage extends BLKComponent {
  override pageName = 'GuildHelpPage';
  readonly params = pageParams<{ gameId?: number } | undefined>();
  protected readonly rules = guildRules;
  guild_config?: DeepReadonly<GuildLevelConfig[]>;
  failure = '';

  protected override onInit() {
    void this.initGuildRule();
  }
  async initGuildRule() {
    this.failure = '';
    try {
      this.guild_config = (await GuildData.inst.guildLevel.getData()) ?? [];
    } catch (error) {
      console.error(error);
      this.failure = failureText(error);
    }
  }
}
