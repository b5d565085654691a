import type { CityBooks } from '../city-books';
import type { Company } from '../companies/companies';
import type { Order } from '../contracts/contracts';
import { resItems } from '../goods/goods';

const dayMS = 86_400_000;

/** Contracts of the first player's companies: one fulfilled, one that she pays for, one that she delivers on. */
export function settleContracts(game: CityBooks) {
  const { accounts, clock, companies, warehouses } = game;
  const [farm, restaurant] = companies.of(accounts.all[0].id, 1);
  const resident = (companyId: number) => companies.all.find(company => company.companyId === companyId)!;
  const order = (resId: number, orderNum: number, orderPrice: number, timeLimit: number): Order => {
    return { resId, orderNum, orderPrice, timeLimit, margin: orderPrice * 3 };
  };
  agreed(game, restaurant, resident(1061), order(9124, 4, 60, 3), 3);
  agreed(game, restaurant, resident(1032), order(9405, 2, 95, 14), 5);
  clock.at(clock.nowMS - 5 * dayMS, () =>
    warehouses.move(warehouses.system, farm.house, resItems('9104,140'), '收取产出：种植时蔬'),
  );
  agreed(game, resident(1052), farm, order(9104, 10, 55, 14), 4);
}

function agreed(
  { clock, contracts }: CityBooks,
  publisher: Company,
  signer: Company,
  order: Order,
  deliveries: number,
) {
  const day = (ago: number, run: () => void) => clock.at(clock.nowMS - ago * dayMS, run);
  const contract = contracts.publish(publisher, order);
  contracts.sign(signer, contract);
  for (let ago = deliveries; ago > 0; ago--) day(ago, () => contracts.deliver(contract));
}
