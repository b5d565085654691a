/*
 * Shows a union's spending and leads to the log of each guild in it. The consumption component
 * asks for logs and guilds through the two loaders, while the page itself finds out whether the
 * player leads the union. The loaded guilds stay in `guilds`, from which a picked choice is turned
 * back into a guild.
 */
import { Component } from '@angular/core';
import { api } from '../../core/api';
import type { GuildInfo, GuildUnion } from '../../core/api/guild';
import { UserData } from '../../core/data/user-data';
import { pictureData } from '../../core/media/picture-data';
import { answerOf } from '../../core/rpc/answer-of';
import { BLKComponent } from '../../framework/blk-component';
import { pageHelp } from '../../framework/page-help';
import { pageParams } from '../../framework/pages';
import { BlkHeaderComponent } from '../../framework/widgets/blk-header.component';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';
import { type Choice, ConsumptionComponent } from './consumption.component';
import { figures } from './figures';

/** What is spent in a union of guilds, and the way to each of them. */
@Component({
  selector: 'union-log',
  imports: [BlkHeaderComponent, ConsumptionComponent, PageWrapComponent],
  template: `
    <page-wrap>
      <blk-header [title]="'公会联盟 - ' + (union.name || '--')" />
      <main class="stack">
        <guild-consumption
          unit="个公会"
          [ask]="loadLogs"
          [figures]="figures"
          [picture]="picture"
          [askChoices]="loadGuilds"
          [axisMargin]="2"
          (picked)="toGuildLogPage($event)"
        />
      </main>
    </page-wrap>
  `,
})
export class UnionLogPage extends BLKComponent {
  override pageName = 'UnionLogPage';
  readonly params = pageParams<{ union: GuildUnion }>({ union: '公会联盟' });
  readonly union = this.params.union;
  readonly picture = pictureData.getPicture('guild_logo/union.png');
  guilds: GuildInfo[] = [];
  /**
   * Four figures without earnings, until `initUserInfo` finds that the player leads the union;
   * then six.
   */
  figures = figures.union(false);
  readonly loadLogs = async () =>
    (await answerOf(api.guild.unionLogs({ unionId: this.union.id, pageNo: 1, pageSize: 30 }))).logs ?? [];

  protected override onInit() {
    void this.initUserInfo();
  }
  private async initUserInfo() {
    // A player who can't be read counts as one who doesn't lead: the page still works, only
    // without earnings.
    const me = await UserData.inst.userInfo.getData().catch(() => null);
    this.figures = figures.union(!!me && me.id === this.union.leaderId);
  }
  readonly loadGuilds = async (): Promise<Choice[]> => {
    const { members = [] } = await answerOf(api.guild.unionMembers({ unionId: this.union.id }));
    const guildIds = members.map(({ guildId }) => guildId);
    // Members carry only guild ids, so names and icons take a second request, which a union
    // without members skips. The full guilds are kept because the next page needs `icon`, and a
    // choice has only the finished picture address.
    if (guildIds.length) this.guilds = (await answerOf(api.guild.getGuildInfoByIds({ guildIds }))).guildList ?? [];
    return this.guilds.map(({ id, name, icon }) => ({ id, name, picture: pictureData.getPicture(icon) }));
  };
  toGuildLogPage({ id }: Choice) {
    const guild = this.guilds.find(guild => guild.id === id);
    if (guild) void pageHelp.push('GuildLogPage', { guild });
  }
}
