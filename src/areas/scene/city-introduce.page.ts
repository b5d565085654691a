import { Component } from '@angular/core';
import { DrawnGuideComponent } from '../../framework/widgets/drawn-guide.component';

/** How the cities' mines work. */
@Component({
  selector: 'page-city-introduce',
  imports: [DrawnGuideComponent],
  template: `<drawn-guide title="城市矿场介绍" picture="assets/imgs/area/cityRule.webp" words="城市矿场怎么玩" />`,
})
export class CityIntroducePage {}
