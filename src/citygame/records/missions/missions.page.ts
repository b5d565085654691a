import { Component, viewChild } from '@angular/core';
import { api } from '../../../core/api';
import type { Mission } from '../../../core/api/city-game-task';
import { failureText } from '../../../core/rpc/failure';
import { textOf } from '../../../core/util/numbers';
import { answerOf } from '../../../framework/answer-of';
import { BLKComponent } from '../../../framework/blk-component';
import { Deed } from '../../../framework/deed';
import { PageBarComponent } from '../../../framework/widgets/page-bar.component';
import { StateComponent } from '../../../framework/widgets/state.component';
import { cityGameMethod } from '../../data';
import { CgPageWrap, CgPopupS } from '../../kit';

/** "金币*2000，明前茶*20", or "无". Rewards that the game doesn't know are left out. */
async function awardText(awards: string): Promise<string> {
  const rows = await cityGameMethod.matchResUsual(cityGameMethod.parseResStr(awards));
  return rows.map(({ resName, remainNum }) => `${resName}*${textOf(remainNum)}`).join('，') || '无';
}

/** The player's missions and what they bring. */
@Component({
  selector: 'city-game-mission-logs',
  imports: [CgPageWrap, CgPopupS, PageBarComponent, StateComponent],
  templateUrl: './missions.page.html',
  styleUrl: './missions.page.css',
})
export class CityGameMisssionLogsPage extends BLKComponent {
  override pageName = 'CityGameMisssionLogsPage';
  list?: Mission[];
  failure = '';
  readonly claiming = new Deed();
  private readonly notice = viewChild.required(CgPopupS);

  willEnter() {
    void this.init();
  }
  async init() {
    this.failure = '';
    try {
      const { missionList = [] } = await answerOf(api.cityGameTask.getMissionList({}));
      this.list = await Promise.all(
        missionList.map(async mission => ({ ...mission, awards: await awardText(mission.awards) })),
      );
    } catch (error) {
      this.failure = failureText(error);
    }
  }

  async completeTask({ missionId }: Mission) {
    const changed = () => {
      cityGameMethod.updateResState();
      void this.init();
    };
    const done = await this.claiming.run(() => api.cityGameTask.gainMissionAwards({ missionId }), changed, missionId);
    if (done) this.notice().openNoticeMsg('领取成功，奖励将发往个人仓库，请自行查收');
  }
}
