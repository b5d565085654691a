/*
 * Shows what was collected in a popup: `open` takes a resource text, has it matched to named rows,
 * and makes both the tiles and the line of text from them before the popup opens.
 */
import { Component, viewChild } from '@angular/core';
import { cityGameMethod } from '../../data';
import { CgGainTiles, CgPopup, type Gain, gainOf } from '../../kit';

/** What has just come into the warehouse from a line. */
@Component({
  selector: 'company-collected',
  imports: [CgGainTiles, CgPopup],
  template: `
    <cg-popup title="收取成功">
      <div class="stack">
        <p>产出：{{ collectResDesc }}</p>
        <cg-gain-tiles [gains]="showProdRes" />
        <div class="actions"><button type="button" class="btn yes" (click)="box().close()">确认</button></div>
      </div>
    </cg-popup>
  `,
})
export class CompanyCollected {
  showProdRes: Gain[] = [];
  collectResDesc = '';
  protected readonly box = viewChild.required(CgPopup);

  /** Takes a resource text, waste included. */
  async open(collected: string) {
    // When the lookup fails there are no rows, and the popup still opens, with nothing listed.
    const rows = await cityGameMethod.matchResUsual(cityGameMethod.parseResStr(collected)).catch(() => []);
    this.showProdRes = rows.map(gainOf);
    this.collectResDesc = rows.map(({ resName, remainNum }) => `${resName}*${remainNum}`).join('，');
    this.box().open();
  }
}
