import { StoreHouseType } from '../../src/core/enums/city-game';
import type { Accounts } from '../accounts/accounts';
import type { Clock } from '../clock';
import { Refusal } from '../refusal';
import { Banks } from './bank/banks';
import { Loans } from './bank/loans';
import { ResidentsLoans } from './bank/residents-loans';
import { Cities } from './cities/cities';
import { Companies } from './companies/companies';
import { Posts } from './companies/managers/posts';
import { Productions } from './companies/production';
import { Staff } from './companies/staff/staff';
import { Stories } from './companies/stories/stories';
import { Buffs } from './days/buffs';
import { Events } from './days/events';
import { Contracts } from './contracts/contracts';
import { Exploration } from './days/exploration';
import { Gifts } from './days/gifts';
import { Missions } from './days/missions';
import { Warehouse, Warehouses } from './goods/warehouses';
import { Market } from './market/market';
import { Chat } from './people/chat';
import { Friends } from './people/friends';
import { People } from './people/people';

/** What the city game knows. Each theme keeps its own state; what they share is goods, people and time. */
export class CityBooks {
  readonly cities = new Cities();
  readonly gifts = new Gifts();
  readonly warehouses: Warehouses;
  readonly people: People;
  readonly companies: Companies;
  readonly productions: Productions;
  readonly staff: Staff;
  readonly posts: Posts;
  readonly stories: Stories;
  readonly events: Events;
  readonly buffs: Buffs;
  readonly banks: Banks;
  readonly loans: Loans;
  readonly residentsLoans: ResidentsLoans;
  readonly chat: Chat;
  readonly friends: Friends;
  readonly exploration: Exploration;
  readonly missions: Missions;
  readonly market: Market;
  readonly contracts: Contracts;

  constructor(
    readonly clock: Clock,
    readonly accounts: Accounts,
  ) {
    this.warehouses = new Warehouses(clock);
    this.people = new People(accounts, this.warehouses);
    this.events = new Events(clock);
    this.buffs = new Buffs(clock);
    this.companies = new Companies(clock, this.warehouses);
    this.productions = new Productions(clock, this.warehouses, this.buffs);
    this.staff = new Staff(this.companies);
    this.posts = new Posts(clock, this.companies, this.events, this.people);
    this.stories = new Stories(this.buffs, this.events, this.warehouses);
    this.banks = new Banks(clock, this.warehouses, this.companies, this.people);
    this.loans = new Loans(clock, this.events);
    this.residentsLoans = new ResidentsLoans(this);
    this.chat = new Chat(clock, this.people);
    this.friends = new Friends(this.people);
    this.exploration = new Exploration(clock);
    this.missions = new Missions(clock, { companies: this.companies, friends: this.friends });
    this.market = new Market(this);
    this.contracts = new Contracts(this);
  }

  /** The warehouse of a player or of a company. */
  houseOf(type: StoreHouseType, id: number): Warehouse {
    if (Number(type) === StoreHouseType.Person) return this.people.citizen(id).house;
    const company = this.companies.byId(id);
    if (!company) throw new Refusal(2060, '没有找到该公司');
    return company.house;
  }
}
