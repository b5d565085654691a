import type { EventRecord } from '../../../src/core/api/city-game-company';
import { EventRecordType, StoreHouseType } from '../../../src/core/enums/city-game';
import type { Clock } from '../../clock';
import type { Company } from '../companies/companies';

/** What happened to a player or to a company. */
interface Happening extends EventRecord {
  owner: string;
  read: boolean;
}
const key = (type: StoreHouseType, id: number) => `${Number(type)} ${Number(id)}`;

export class Events {
  private readonly all: Happening[] = [];
  constructor(private readonly clock: Clock) {}

  add(type: StoreHouseType, id: number, eventType: EventRecordType, desc: string, updateTimeS = this.clock.nowS) {
    this.all.unshift({ owner: key(type, id), eventType, desc, updateTimeS, read: false });
  }
  /** Something that a company's chairman has to know wherever he is: he finds it among his own events, too. */
  tellBoss({ id, bossId }: Company, eventType: EventRecordType, desc: string) {
    this.add(StoreHouseType.Company, id, eventType, desc);
    this.add(StoreHouseType.Person, bossId, eventType, desc);
  }
  /** Newest first. */
  of(type: StoreHouseType, id: number) {
    return this.all.filter(({ owner }) => owner === key(type, id)).sort((a, b) => b.updateTimeS - a.updateTimeS);
  }
  hasUnread(type: StoreHouseType, id: number) {
    return this.of(type, id).some(({ read }) => !read);
  }
  markRead(type: StoreHouseType, id: number) {
    for (const event of this.of(type, id)) event.read = true;
  }
}
