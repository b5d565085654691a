/*
 * Lists the transfers of one warehouse, page by page. onInit asks the PagedList for its first
 * page, and load chooses whose warehouse it is, fetches the logs, looks up the configs of their
 * resources and joins the two by index into rows for display.
 */
import { Component } from '@angular/core';
import { api } from '../../../core/api';
import type { ResourceConfig, TransferLog } from '../../../core/api/city-game-resource';
import { UserData } from '../../../core/data/user-data';
import { formatDate } from '../../../core/util/format-date';
import { textOf, toFixed } from '../../../core/util/numbers';
import { answerOf } from '../../../core/rpc/answer-of';
import { BLKComponent } from '../../../framework/blk-component';
import { PagedList, pageOf, type PageQuery } from '../../../framework/paged-list';
import { pageParams } from '../../../framework/pages';
import { PagedScrollComponent } from '../../../framework/widgets/paged-scroll.component';
import { PageBarComponent } from '../../../framework/widgets/page-bar.component';
import { CityGameData } from '../../data';
import { CgPageWrap, CgThing, type Thing, goodThing } from '../../kit';

interface ResTransferLogRow {
  thing: Thing;
  desc: string;
  resName: string;
  date: string;
  /** The amount left the listed warehouse. */
  isExpend: boolean;
  value: string;
}

/**
 * The direction is judged from the listed warehouse. For houseId 7, a log from 7 to 9 is an
 * expense, one from 9 to 7 is not, and neither is one from 7 to 7, since nothing left the house. A
 * good without a config still gets a row, with an empty name.
 */
const toTransferRow = (log: TransferLog, houseId: number, good?: ResourceConfig | null): ResTransferLogRow => ({
  thing: goodThing(good),
  desc: log.desc,
  resName: good?.name ?? '',
  date: formatDate(new Date(log.createDate), 'yyyy-MM-dd hh:mm:ss'),
  isExpend: log.fromId === houseId && log.toId !== houseId,
  value: textOf(toFixed(log.value, 2)),
});

/** What went in and out of the player's own warehouse, or of a company's. */
@Component({
  selector: 'city-game-logs',
  imports: [CgPageWrap, CgThing, PageBarComponent, PagedScrollComponent],
  templateUrl: './transfers.page.html',
  styleUrl: './transfers.page.css',
})
export class cityGameLogs extends BLKComponent {
  override pageName = 'cityGameLogs';
  /** `id`: a player company's. */
  readonly params = pageParams<{ id?: number } | undefined>();
  readonly list = new PagedList(15, page => this.load(page));

  protected override onInit() {
    void this.list.more();
  }

  private async load(page: PageQuery) {
    const user = await UserData.inst.userInfo.getData();
    // Without a user there is no owner to ask for, so the page comes back empty and no request is
    // sent.
    if (!user) return [];
    // A missing id, or an id of 0, means the player's own warehouse.
    const owner = this.params?.id ? { companyId: this.params.id } : { userId: user.id };
    const { logs = [], houseId = 0 } = await answerOf(api.cityGameResource.getTransferLogs({ ...page, ...owner }));
    // The keys are sent in log order and may repeat. The next line pairs configs[i] with logs[i],
    // so the answer must keep one place for each key, unknown ones included.
    const configs = await CityGameData.inst.resConfigs.getDatasByKeys(logs.map(({ resId }) => String(resId)));
    return pageOf(logs, (log, i) => toTransferRow(log, houseId, configs[i]));
  }
}
