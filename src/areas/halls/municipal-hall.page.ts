/*
 * Shows who rules a city and how its mine pits are spread over their owners. The fields facts and
 * days tell the base page what to ask for, while loadMore reads the whole list of pits page by
 * page and showOwners turns it into one row per owner. The lord's pits are told apart by the
 * loaded city's lordId, so the split depends on the city being there when the pits arrive.
 */
import { Component } from '@angular/core';
import { api } from '../../core/api';
import type { AreaFacts, MinePit } from '../../core/api/area';
import { answerOf } from '../../core/rpc/answer-of';
import { CalculateQxtPipe } from '../../framework/pipes/calculate-qxt.pipe';
import { Reading } from '../../framework/reading';
import { HallFrameComponent } from './hall-frame.component';
import { HallPage, nameOf } from './hall-page';
import { CityNoticeComponent } from './notice.component';

const pitsAtOnce = 100;

/** A city's hall: the lord's notice, who rules, and who owns the mine pits. */
@Component({
  selector: 'page-city-mine-municipal-hall',
  imports: [CalculateQxtPipe, CityNoticeComponent, HallFrameComponent],
  templateUrl: './municipal-hall.page.html',
  styleUrl: './municipal-hall.page.css',
})
export class CityMineMunicipalHallPage extends HallPage {
  override pageName = 'CityMineMunicipalHallPage';
  protected override readonly facts: AreaFacts[] = [
    'detail',
    'userNumber',
    'guildNumber',
    'guildUnionsNumber',
    'auction',
    'lordInfo',
    'deputyLordInfo',
    'totalMine',
    'totalProfit',
  ];
  protected override readonly days = { pageNo: 1, pageSize: 1 }; // yesterday
  /** All but the lord, in the order of their first pit. */
  pitOwners?: { ownerId: number; owner: string; num: number }[];
  /** The lord's own. */
  minePitsNum = 0;
  readonly readingPits = new Reading();

  get deputyName() {
    return nameOf(this.city?.deputyLordInfo) ?? '暂无副城主';
  }
  /**
   * The lord's pits are counted apart from pitOwners, so a city where only the lord owns pits has
   * an empty list and still counts as having some.
   */
  get isHavePit() {
    return this.minePitsNum > 0 || !!this.pitOwners?.length;
  }

  override loadMore() {
    return this.readingPits.run(
      () => this.allPits(),
      pits => this.showOwners(pits),
    );
  }
  /**
   * With lord 3, pits owned by 7, 3 and 7 give one row for 7 with num 2, and minePitsNum becomes
   * 1.
   */
  private showOwners(pits: MinePit[]) {
    const owners = new Map<number, { ownerId: number; owner: string; num: number }>();
    for (const { ownerId, owner } of pits) {
      if (ownerId === this.city?.lordId) continue;
      const entry = owners.get(ownerId) ?? { ownerId, owner: nameOf(owner) ?? '', num: 0 };
      entry.num++;
      owners.set(ownerId, entry);
    }
    this.pitOwners = [...owners.values()];
    this.minePitsNum = pits.filter(({ ownerId }) => ownerId === this.city?.lordId).length;
  }
  private async allPits(): Promise<MinePit[]> {
    const all: MinePit[] = [];
    for (let pageNo = 1; ; pageNo++) {
      const query = { pageNo, pageSize: pitsAtOnce, filter: { areaCodes: [this.code] } };
      const { ids = [], total = 0 } = await answerOf(api.area.minePitIds(query));
      if (ids.length) all.push(...((await answerOf(api.area.minePitsForIds({ ids }))).pits ?? []));
      // With a total of 250, pages 1 and 2 reach 100 and 200, and page 3 reaches 300 and ends the
      // loop. A page without ids ends it too, so a total that is too high can't keep it running.
      if (!ids.length || pageNo * pitsAtOnce >= total) return all;
    }
  }
}
