import { Component, viewChild } from '@angular/core';
import { type CostLists, type ResourceRow, cityGameMethod } from '../../data';
import { CgCostTableComponet, CgPopup } from '../../kit';

/** What has just come into the warehouse from a line. */
@Component({
  selector: 'company-collected',
  imports: [CgCostTableComponet, CgPopup],
  template: `
    <cg-popup title="收取成功">
      <div class="stack">
        <p>产出：{{ collectResDesc }}</p>
        <cg-cost-table [list]="showProdRes" [onlyNum]="true" />
        <div class="actions"><button type="button" class="btn yes" (click)="box().close()">确认</button></div>
      </div>
    </cg-popup>
  `,
})
export class CompanyCollected {
  showProdRes: CostLists<ResourceRow> = { res: [], coin: [] };
  collectResDesc = '';
  protected readonly box = viewChild.required(CgPopup);

  /** Takes a resource text, waste included. */
  async open(collected: string) {
    const rows = await cityGameMethod.matchResUsual(cityGameMethod.parseResStr(collected)).catch(() => []);
    this.showProdRes = cityGameMethod.costLists(rows);
    this.collectResDesc = rows.map(({ resName, remainNum }) => `${resName}*${remainNum}`).join('，');
    this.box().open();
  }
}
