/*
 * Shows one guild's spending, with earnings added only for its president. The logs and the
 * player's position are asked for independently, so the chart doesn't wait for the position. Until
 * that is known, the figures are those for a plain member.
 */
import { Component } from '@angular/core';
import { api } from '../../core/api';
import type { GuildInfo } from '../../core/api/guild';
import { GuildPositionCode } from '../../core/enums/guild';
import { pictureData } from '../../core/media/picture-data';
import { answerOf } from '../../core/rpc/answer-of';
import { BLKComponent } from '../../framework/blk-component';
import { pageParams } from '../../framework/pages';
import { BlkHeaderComponent } from '../../framework/widgets/blk-header.component';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';
import { ConsumptionComponent } from './consumption.component';
import { figures } from './figures';

/** What a guild's members spend. Also for who leads its union without being in it. */
@Component({
  selector: 'guild-log',
  imports: [BlkHeaderComponent, ConsumptionComponent, PageWrapComponent],
  template: `
    <page-wrap>
      <blk-header [title]="'公会 - ' + (guild.name || '--')" />
      <main class="stack">
        <guild-consumption [ask]="loadLogs" [figures]="figures" [picture]="picture" />
      </main>
    </page-wrap>
  `,
})
export class GuildLogPage extends BLKComponent {
  override pageName = 'GuildLogPage';
  readonly params = pageParams<{ guild: Pick<GuildInfo, 'id' | 'name' | 'icon'> }>({ guild: '公会' });
  readonly guild = this.params.guild;
  readonly picture = pictureData.getPicture(this.guild.icon);
  /**
   * The bare `figures` is the import, not this field. It starts with four entries; a president
   * gets six.
   */
  figures = figures.guild(false);
  /**
   * An answer without logs becomes an empty list, for which the component shows 0 and not "--".
   */
  readonly loadLogs = async () =>
    (await answerOf(api.guild.logs({ guildId: this.guild.id, pageNo: 1, pageSize: 30 }))).logs ?? [];

  protected override onInit() {
    void this.initUserInfo();
  }
  private async initUserInfo() {
    // Who isn't a member may get no `rst`: the comparison is then false and the earnings stay
    // hidden.
    const { result } = await api.guild.getMyGuildMemberInfo({ guId: this.guild.id });
    this.figures = figures.guild(result?.rst?.position === GuildPositionCode.GUILD_PRESIDENT);
  }
}
