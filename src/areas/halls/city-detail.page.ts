import { Component } from '@angular/core';
import type { AreaFacts } from '../../core/api/area';
import { pageHelp } from '../../framework/page-help';
import { CityNoticeComponent } from './notice.component';
import { DaysChartComponent, DaysLine } from './days-chart.component';
import { HallFrameComponent } from './hall-frame.component';
import { HallPage } from './hall-page';
import { Settling, livesElsewhere } from './settling';

/** One city's mine on a single page, for links from outside. */
@Component({
  selector: 'page-city-mine-detail',
  imports: [CityNoticeComponent, DaysChartComponent, HallFrameComponent],
  templateUrl: './city-detail.page.html',
  styleUrl: './city-detail.page.css',
})
export class CityMineDetailPage extends HallPage {
  override pageName = 'CityMineDetailPage';
  protected override readonly facts: AreaFacts[] = [
    'detail',
    'userNumber',
    'guildNumber',
    'auction',
    'lordInfo',
    'totalMine',
  ];
  readonly lines: DaysLine[] = [
    { name: '收益', figure: 'dayMineValue' },
    { name: '人数', figure: 'userNumber' },
  ];
  readonly settling = new Settling();
  readonly reload = () => this.load();

  get activeButton(): 'auction' | 'stayIn' | '' {
    if (this.isLord && !this.city?.auctionInfo) return 'auction';
    return livesElsewhere(this.me, this.city) ? 'stayIn' : '';
  }
  toAuctionPage() {
    void pageHelp.push('CityMineAuctionPage', { code: this.code });
  }
  goToShare() {
    void pageHelp.toInvitePage('city', this.code);
  }
  goToList() {
    void pageHelp.push('CityMineAuctionListPage', { code: this.code, name: this.name });
  }
}
