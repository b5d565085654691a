import { Component, booleanAttribute, input, output } from '@angular/core';
import { faceUrl } from '../../../core/media/picture-data';
import { type RobotRow, RoviVora } from '../../data';
import { isDisloyal } from './poach';

/**
 * An employee: in the company's own list as it stands; just hired (`newRobot`), when there is nothing to tell of his
 * time here yet; or among the people of all companies (`rank`), where another company may win him over (`digem`).
 */
@Component({
  selector: 'cg-employee-item',
  host: { class: 'panel card num', role: 'article' },
  templateUrl: './employee-item.html',
})
export class CgEmployeeItem {
  readonly pageName = 'CgEmployeeItem';
  readonly info = input.required<RobotRow>();
  readonly newRobot = input(false, { transform: booleanAttribute });
  readonly rank = input(false, { transform: booleanAttribute });
  readonly digem = input(false);
  readonly adjustment = output<void>();
  readonly dismiss = output<void>();
  readonly sap = output<void>();
  readonly tocompany = output<void>();

  get picture() {
    const { headImg } = this.info();
    return faceUrl(headImg && `cityGame/employee/${headImg}.jpg`);
  }
  get isPvp() {
    return this.info().companyMode === RoviVora.CompanyMode.PVP;
  }
  get isDisloyal() {
    return isDisloyal(this.info());
  }
  get attributes() {
    const { attr_1, attr_2, attr_3, maximum } = this.info();
    return [
      ['智力', attr_1],
      ['力量', attr_2],
      ['耐力', attr_3],
    ].map(([name, value], index) => ({ name, value, best: index + 1 === maximum }));
  }
}
