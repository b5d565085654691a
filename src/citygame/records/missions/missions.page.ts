/*
 * Loads the player's missions together with the goods they award, and claims a mission's reward on
 * request. Each entry of the page goes through init, which runs load inside a Reading and stores
 * the rows in list. completeTask sends the claim through a Deed, then reloads the list and opens
 * the gains popup. The rows hold no claim state of their own, so what the page shows after a claim
 * comes from a new read.
 */
import { Component, viewChild } from '@angular/core';
import { api } from '../../../core/api';
import type { Mission } from '../../../core/api/city-game-task';
import { answerOf } from '../../../core/rpc/answer-of';
import { BLKComponent } from '../../../framework/blk-component';
import { Deed } from '../../../framework/deed';
import { onReturn } from '../../../framework/on-return';
import { Reading } from '../../../framework/reading';
import { PageBarComponent } from '../../../framework/widgets/page-bar.component';
import { Progress } from '../../../framework/widgets/progress.directive';
import { StateComponent } from '../../../framework/widgets/state.component';
import { type ResourceRow, cityGameMethod } from '../../data';
import { CgGains, CgPageWrap, CgWarehouseSolt } from '../../kit';

interface MissionRow extends Mission {
  /** Rewards that the game doesn't know are left out. */
  rewards: ResourceRow[];
}

/** The player's missions and what they bring. */
@Component({
  selector: 'city-game-mission-logs',
  imports: [CgGains, CgPageWrap, CgWarehouseSolt, PageBarComponent, Progress, StateComponent],
  templateUrl: './missions.page.html',
  styleUrl: './missions.page.css',
})
export class CityGameMisssionLogsPage extends BLKComponent {
  override pageName = 'CityGameMisssionLogsPage';
  list?: MissionRow[];
  readonly reading = new Reading();
  readonly claiming = new Deed();
  private readonly gains = viewChild.required(CgGains);

  constructor() {
    super();
    onReturn(() => this.init());
  }
  willEnter() {
    void this.init();
  }
  init() {
    return this.reading.run(
      () => this.load(),
      list => (this.list = list),
    );
  }
  private async load(): Promise<MissionRow[]> {
    const { missionList = [] } = await answerOf(api.cityGameTask.getMissionList({}));
    // One array of awards for each mission, at the mission's own index. That index is needed below
    // to divide the flat goods among the missions again.
    const awards = missionList.map(mission => cityGameMethod.parseResStr(mission.awards));
    const goods = await cityGameMethod.matchResUsual(awards.flat()); // in order; one call for each takes long for many
    const known = new Set(goods.map(({ resId }) => String(resId)));
    // Cuts the flat goods back into missions from the front. With awards [a, b], [x], [c] and x
    // unknown, goods is [a, b, c] and the counts are 2, 0 and 1, so the third mission gets c.
    // Counting unknown ids too would shift the rewards of later missions.
    return missionList.map((mission, index) => {
      const count = awards[index].filter(({ id }) => known.has(String(id))).length;
      // splice removes what it returns, so this map has to run in mission order and once for one
      // set of goods.
      return { ...mission, rewards: goods.splice(0, count) };
    });
  }

  async completeTask({ missionId, awards }: Mission) {
    const changed = () => {
      cityGameMethod.updateResState();
      void this.init();
    };
    const done = await this.claiming.run(() => api.cityGameTask.gainMissionAwards({ missionId }), changed, missionId);
    if (done) void this.gains().open('领取成功，奖励将发往个人仓库，请自行查收', cityGameMethod.parseResStr(awards));
    else if (!this.claiming.unsure) void this.init(); // claimed elsewhere, it is no longer in the list
  }
}
