import { Injectable, inject } from '@angular/core';
import { failureText } from '../../core/rpc/failure';
import { ClientTradeType, type ResourceRow, type WarehouseCell, cityGameMethod } from '../data';
import { CompanyFrame } from './company-frame';

/** Money by whose it is; what isn't known yet is absent and shows as "--". */
export interface GoldNum {
  /** The player's 金币 and 钻石. */
  person?: number;
  personD?: number;
  /** The company's. */
  company?: number;
  companyD?: number;
}

/** The company's warehouse, and the money in it and in the player's own. */
@Injectable()
export class CompanyStock {
  /** For the grid: the rows and blank cells. Nothing until it was loaded once. */
  resources: WarehouseCell[] = [];
  totalSize = 0;
  curSize = 0;
  goldNum: GoldNum = {};
  /** Why the warehouse couldn't be loaded, in words for the player; what it showed before stays. */
  failed = '';
  private readonly frame = inject(CompanyFrame);
  private run = 0;

  /** The goods and money that are there, without blank cells; nothing until they are known. */
  get held(): ResourceRow[] | undefined {
    if (!this.resources.length) return undefined;
    return this.resources.filter((cell): cell is ResourceRow => !!cell.resId);
  }

  /** After goods or money have moved: everything that shows them follows. */
  async refresh(): Promise<void> {
    cityGameMethod.updateResState();
    await Promise.all([this.initResource(), this.getGold()]);
  }

  /** The company's warehouse with what may be done with each row. */
  async initResource(): Promise<void> {
    const run = ++this.run;
    const { playerCompanyId, source } = this.frame;
    try {
      const { res, house } = await cityGameMethod.getResourcesAndConifgs(playerCompanyId);
      await Promise.all(
        res.map(async row => {
          const limit = await cityGameMethod.getOneTradeLimit(source.id, row.resId, source.level, true);
          row.canSell = limit !== ClientTradeType.None;
        }),
      );
      if (run !== this.run) return; // a later answer is on its way
      const cells: WarehouseCell[] = [...res];
      cityGameMethod.warehouseAddblank(cells, true);
      Object.assign(this, { resources: cells, totalSize: house.totalSize, curSize: house.curSize, failed: '' });
      const { pve: company, pvp: companyD } = cityGameMethod.moneyIn(res);
      Object.assign(this.goldNum, { company, companyD });
    } catch (error) {
      if (run === this.run) this.failed = failureText(error);
    }
    if (run === this.run) this.frame.tell('stocked');
  }

  /** The player's own money. */
  async getGold(): Promise<void> {
    try {
      const { pve: person, pvp: personD } = await cityGameMethod.getGold();
      Object.assign(this.goldNum, { person, personD });
    } catch {
      // the last figures stay
    }
  }
}
