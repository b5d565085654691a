/*
 * Shows the player's level, the number of guilds he is in and the number he may still join, above
 * a list of his guilds. The level and its limit are read here once at the start, while the count
 * comes from the embedded GuildComponent, which learns it with its own list. The two arrive
 * independently, so each number shows as dashes until it is known.
 */
import { Component, viewChild } from '@angular/core';
import { UserData } from '../../core/data/user-data';
import { VIPData } from '../../core/data/vip-data';
import { VIPPermissionTypeCode } from '../../core/enums/vip';
import { BLKComponent } from '../../framework/blk-component';
import { pageHelp } from '../../framework/page-help';
import { BlkHeaderComponent } from '../../framework/widgets/blk-header.component';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';
import { GuildComponent } from './guild.component';

/** The player's guilds in all games, and how many more he may join. */
@Component({
  selector: 'page-my-guild',
  imports: [BlkHeaderComponent, GuildComponent, PageWrapComponent],
  template: `
    <page-wrap>
      <blk-header title="我的公会">
        <button type="button" class="link" (click)="goToHelp()">公会攻略</button>
      </blk-header>
      <main class="stack">
        <section class="purse plaque city">
          <p>
            您已是<b>{{ vip_now }}</b
            >，已加入<b class="num">{{ hasGuild ?? '--' }}</b
            >个公会，还可加入<b class="num">{{ can_have_num ?? '--' }}</b
            >个公会
          </p>
        </section>
        <guild [isShowMyGuild]="true" />
      </main>
    </page-wrap>
  `,
})
export class MyGuildPage extends BLKComponent {
  override pageName = 'MyGuildPage';
  /**
   * Stays on show while the level is being read, if that fails, or if the level has no name.
   */
  vip_now = '普通会员';
  /** How many the player's level allows. */
  max_guild?: number;
  /**
   * The template holds the list without a condition, so the query finds it as soon as the view is
   * created; reading it earlier throws.
   */
  private readonly child1 = viewChild.required(GuildComponent);

  protected override onInit() {
    void this.readLevel();
  }
  private async readLevel() {
    try {
      const user = await UserData.inst.userInfo.getData();
      this.vip_now = VIPData.inst.nameForLevel(user?.vipLevel ?? 0) ?? this.vip_now;
      // One permission is asked for, so the first value is the limit. If this call fails, the
      // level's name is already set and only the limit stays unknown.
      [this.max_guild] = await VIPData.inst.getCurVipPermissionValues([VIPPermissionTypeCode.GUILD_JOIN_VIP]);
    } catch (error) {
      console.error(error);
    }
  }
  get hasGuild() {
    return this.child1().myGuildCount;
  }
  /** Who has more guilds than his level allows, as levels may end, can join none. */
  get can_have_num() {
    // Compared with undefined because 0 is a real count: a limit of 3 with 0 guilds gives 3, not
    // dashes.
    if (this.max_guild === undefined || this.hasGuild === undefined) return undefined;
    // A limit of 3 with 1 guild leaves 2; a limit of 2 with 5 guilds would give -3 and shows 0.
    return Math.max(0, this.max_guild - this.hasGuild);
  }
  goToHelp() {
    void pageHelp.push('GuildHelpPage');
  }
}
