/*
 * Lays touchable buildings over the picture of a city and passes the city's code and name to the
 * one that is opened. Code and name are settled once, from the page's parameters, and the picture
 * follows from the code.
 */
import { Component } from '@angular/core';
import { areaData } from '../../core/data/area-data';
import { BLKComponent } from '../../framework/blk-component';
import { pageHelp } from '../../framework/page-help';
import { pageParams } from '../../framework/pages';
import { BlkHeaderComponent } from '../../framework/widgets/blk-header.component';
import { Icon } from '../../theme/icon';
import { CityBuilding, buildings, sceneOf } from './buildings';

/** A city's quarter at night. Its halls open at a tap. */
@Component({
  selector: 'page-city-building',
  imports: [BlkHeaderComponent, Icon],
  templateUrl: './city-building.page.html',
  styleUrl: './city-building.page.css',
})
export class CityBuildingPage extends BLKComponent {
  override pageName = 'CityBuildingPage';
  readonly params = pageParams<{ code?: string; name?: string } | undefined>();
  /**
   * Without a code the page shows 500000. String lets a numeric code through as well, since
   * sceneOf calls endsWith on it.
   */
  readonly code = String(this.params?.code || '500000');
  readonly name = this.params?.name || areaData.nameForCode(areaData.cityOf(this.code));
  readonly buildings = buildings;
  readonly scene = sceneOf(this.code);
  /** Where a building stands, in parts of the picture. */
  boxOf({ area: [x, y, width, height] }: CityBuilding) {
    // The picture measures 600 × 800, so one per cent is 6 across and 8 down: the area [228, 164,
    // 167, 124] stands at left 38%, top 20.5%, and is 15.5% high.
    return { left: `${x / 6}%`, top: `${y / 8}%`, width: `${width / 6}%`, height: `${height / 8}%` };
  }

  open(building: CityBuilding) {
    void building.open({ code: this.code, name: this.name });
  }
  goBack() {
    void pageHelp.pop();
  }
  goToShare() {
    void pageHelp.toInvitePage('city', this.code);
  }
  toRulePage() {
    void pageHelp.push('CityIntroducePage');
  }
}
