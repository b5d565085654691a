import type { Accounts } from '../accounts/accounts';
import type { Clock } from '../clock';
import { CityBooks } from './city-books';
import { ResidentsContracts } from './contracts/residents-contracts';
import { CityCounts } from './days/city-counts';
import { watchNights } from './days/nights';
import { resItems } from './goods/goods';
import { ResidentsTrade } from './market/residents-trade';
import { settleBanks } from './past/banks-past';
import { settleContracts } from './past/contracts-past';
import { settlePlayers } from './past/players-past';
import { settleResidents } from './past/residents-past';
import { Neighbours } from './people/neighbours';

/** The city game's part of the world: its books with a past in them, and the residents who go on from there. */
export class CityGame extends CityBooks {
  readonly cityCounts: CityCounts;
  readonly neighbours: Neighbours;
  readonly residentsTrade: ResidentsTrade;
  readonly residentsContracts: ResidentsContracts;

  constructor(clock: Clock, accounts: Accounts) {
    super(clock, accounts);
    this.welcomeWith('2,500');
    settleResidents(this);
    this.residentsContracts = new ResidentsContracts(this);
    settlePlayers(this);
    settleContracts(this);
    settleBanks(this);
    this.neighbours = new Neighbours(this);
    this.residentsTrade = new ResidentsTrade(this);
    watchNights(this);
    this.cityCounts = new CityCounts(this);
    // The tutorial lets every new player found a farm.
    this.welcomeWith('2,1500;9201,5');
  }
  private welcomeWith(goods: string) {
    this.people.onArrival = ({ house }) =>
      this.warehouses.move(this.warehouses.system, house, resItems(goods), '新手启动资金');
  }
}
