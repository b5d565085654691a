import { Component } from '@angular/core';
import { api } from '../../../core/api';
import { UserData } from '../../../core/data/user-data';
import { momentOf } from '../../../core/util/format-date';
import { answerOf } from '../../../core/rpc/answer-of';
import { BLKComponent } from '../../../framework/blk-component';
import { type Page, PagedList, pageOf, type PageQuery } from '../../../framework/paged-list';
import { pageParams } from '../../../framework/pages';
import { PagedScrollComponent } from '../../../framework/widgets/paged-scroll.component';
import { PageBarComponent } from '../../../framework/widgets/page-bar.component';
import { RoviVora, cityGameMethod } from '../../data';
import { CgPageWrap, CgThing, type Thing } from '../../kit';

/** Each kind of event has its sign. */
const { EventRecordType: Kind } = RoviVora;
const signs: { [kind: number]: string | undefined } = {
  [Kind.Prop]: 'bag',
  [Kind.ManageCompany]: 'company',
  [Kind.ApplyProManager]: 'people',
  [Kind.EffectChangeLoyalty]: 'people',
  [Kind.AddRes]: 'income',
  [Kind.AddBuff]: 'spark',
  [Kind.ManageCity]: 'city',
  [Kind.ChangeInfluence]: 'ranking',
  [Kind.ChangeIntimacy]: 'contribution',
  [Kind.ReduceRes]: 'spend',
  [Kind.CreateStatistics]: 'output',
  [Kind.Bank]: 'wallet',
};

interface EventRecordRow {
  thing: Thing;
  title: string;
  desc: string;
  time: string;
}

/** What happened to the player, or to one company. */
@Component({
  selector: 'city-game-company-event',
  imports: [CgPageWrap, CgThing, PageBarComponent, PagedScrollComponent],
  templateUrl: './events.page.html',
})
export class cityGameCompanyEventPage extends BLKComponent {
  override pageName = 'cityGameCompanyEventPage';
  readonly params = pageParams<{ playerCompanyId?: number } | undefined>();
  /** 0: the player's own events. */
  readonly playerCompanyId = Math.max(this.params?.playerCompanyId ?? 0, 0);
  readonly list = new PagedList<EventRecordRow>(15, page => this.load(page));

  protected override onInit() {
    void this.list.more();
  }

  private async load(page: PageQuery): Promise<Page<EventRecordRow>> {
    const { Company, Person } = RoviVora.StoreHouseType;
    const objectId = this.playerCompanyId || (await UserData.inst.userInfo.getData())?.id;
    if (!objectId) return { rows: [] };
    const objectType = this.playerCompanyId ? Company : Person;
    const { storyRecordList = [] } = await answerOf(
      api.cityGameCompany.getEventRecord({ ...page, objectType, objectId }),
    );
    return pageOf(storyRecordList, ({ eventType, desc, updateTimeS }) => ({
      thing: { sign: signs[eventType] ?? 'event' },
      title: cityGameMethod.storyRecordTypeToDesc(eventType),
      desc,
      time: momentOf(updateTimeS),
    }));
  }
}
