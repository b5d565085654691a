import { Directive } from '@angular/core';
import { api } from '../../core/api';
import type { AreaFacts, AreaInfo, AreaLog } from '../../core/api/area';
import type { PersonName } from '../../core/api/people';
import type { UserInfoRecord } from '../../core/api/user';
import { areaData } from '../../core/data/area-data';
import { UserData } from '../../core/data/user-data';
import { errorText } from '../../core/rpc/error-text';
import { publicName } from '../../core/util/texts';
import { answerOf } from '../../core/rpc/answer-of';
import { BLKComponent } from '../../framework/blk-component';
import { onReturn } from '../../framework/on-return';
import { pageHelp } from '../../framework/page-help';
import { pageParams } from '../../framework/pages';
import { Reading } from '../../framework/reading';

/** What strangers may read of somebody: the nickname, or a part of the number. */
export const nameOf = (person?: PersonName) => person && publicName(person);

/** What all halls of a city know: its record, its last days, and who is looking. Loaded anew on each return. */
@Directive()
export abstract class HallPage extends BLKComponent {
  /** A link of the server opens halls without a city. */
  readonly params = pageParams<{ code?: string; name?: string } | undefined>();
  readonly code = String(this.params?.code ?? '');
  city?: AreaInfo;
  /** The newest first. */
  logs?: readonly AreaLog[];
  logsFailure = '';
  me?: Readonly<UserInfoRecord> | null;
  readonly reading = new Reading();
  /** What the page shows of the city's record. */
  protected abstract readonly facts: AreaFacts[];
  /** How much of the log it shows; unless told, what the server finds enough for a chart. */
  protected readonly days?: { pageNo: number; pageSize: number };

  get name(): string {
    return this.city?.name || this.params?.name || areaData.nameForCode(areaData.cityOf(this.code));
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

  constructor() {
    super();
    onReturn(() => this.load());
  }
  willEnter() {
    void this.load();
  }
  async load() {
    const { code, days, facts } = this;
    if (!code) return;
    await this.reading.run(
      () =>
        Promise.all([
          answerOf(api.area.areasForCodes({ codes: [code], customQueryKeys: facts })),
          api.area.areaLogs({ code, ...days }),
          UserData.inst.userInfo.getData(),
        ]),
      ([{ areas }, logs, me]) => {
        this.me = me;
        if (logs.result) this.logs = logs.result.logs ?? [];
        this.logsFailure = logs.error && !this.logs?.length ? errorText(logs.error) : '';
        this.city = areas?.[0] ?? { code };
        void this.loadMore();
      },
    );
  }
  /** The lord has changed his words: they stand there at once, whatever else is on its way. */
  noticeSaved(desc: string) {
    if (this.city) this.city = { ...this.city, desc };
    void this.load();
  }
  /** What the page needs beside the record. */
  async loadMore(): Promise<void> {}

  toMap() {
    void pageHelp.push('CityMinePage');
  }
}
