import { Component } from '@angular/core';
import { PageBarComponent } from '../../framework/widgets/page-bar.component';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';

/** How the cities' mines work, as one drawn explanation. */
@Component({
  selector: 'page-city-introduce',
  imports: [PageBarComponent, PageWrapComponent],
  template: `
    <page-wrap>
      <page-bar title="城市矿场介绍" />
      <main><img src="assets/imgs/area/cityRule.webp" alt="城市矿场怎么玩" /></main>
    </page-wrap>
  `,
  styles: `
    main {
      padding: 0;
    }
    img {
      display: block;
      width: 100%;
    }
  `,
})
export class CityIntroducePage {}
