import { Directive } from '@angular/core';
import { api } from '../../core/api';
import type { AreaFacts, AreaInfo, AreaLog } from '../../core/api/area';
import type { PersonName } from '../../core/api/people';
import type { UserInfoRecord } from '../../core/api/user';
import { areaData } from '../../core/data/area-data';
import { UserData } from '../../core/data/user-data';
import { errorText } from '../../core/rpc/error-text';
import { failureText } from '../../core/rpc/failure';
import { publicName } from '../../core/util/texts';
import { answerOf } from '../../core/rpc/answer-of';
import { BLKComponent } from '../../framework/blk-component';
import { pageHelp } from '../../framework/page-help';
import { pageParams } from '../../framework/pages';

/** What strangers may read of somebody: the nickname, or a part of the number. */
export const nameOf = (person?: PersonName) => person && publicName(person);

/** What all halls of a city know: its record, its last days, and who is looking. Loaded anew on each return. */
@Directive()
export abstract class HallPage extends BLKComponent {
  /** A link of the server opens halls without a city. */
  readonly params = pageParams<{ code?: string; name?: string } | undefined>();
  readonly code = this.params?.code ?? '';
  city?: AreaInfo;
  /** The newest first. */
  logs?: readonly AreaLog[];
  logsFailure = '';
  me?: Readonly<UserInfoRecord> | null;
  failure = '';
  /** What the page shows of the city's record. */
  protected abstract readonly facts: AreaFacts[];

  get name(): string {
    return this.city?.name || this.params?.name || areaData.nameForCode(this.code);
  }
  get yesterday(): AreaLog | undefined {
    return this.logs?.[0];
  }
  get isLord(): boolean {
    return !!this.me && this.city?.lordId === this.me.id;
  }
  get lordName(): string {
    return nameOf(this.city?.lordInfo) ?? '暂无城主';
  }

  willEnter() {
    void this.load();
  }
  async load() {
    if (!this.code) return;
    this.failure = '';
    try {
      const [{ areas }, logs, me] = await Promise.all([
        answerOf(api.area.areasForCodes({ codes: [this.code], customQueryKeys: this.facts })),
        api.area.areaLogs({ code: this.code }),
        UserData.inst.userInfo.getData(),
      ]);
      this.me = me;
      if (logs.result) this.logs = logs.result.logs ?? [];
      this.logsFailure = logs.error && !this.logs?.length ? errorText(logs.error) : '';
      this.show(areas?.[0] ?? { code: this.code });
      await this.loadMore();
    } catch (error) {
      console.error(error);
      if (!this.city) this.failure = failureText(error);
    }
  }
  protected show(city: AreaInfo) {
    this.city = city;
  }
  /** What the page needs beside the record. */
  async loadMore(): Promise<void> {}

  toMap() {
    void pageHelp.push('CityMinePage');
  }
}
