/*
 * Lists the employed robots of the local city page by page and lets a general manager bid for one.
 * A change of order starts the list again from the top. A bid goes from the tapped card to the
 * wage box and from there to the server; the robot is kept in between, as the box hands back
 * nothing but a wage.
 */
import { Component, input, viewChild } from '@angular/core';
import { api } from '../../../core/api';
import { answerOf } from '../../../core/rpc/answer-of';
import { Deed } from '../../../framework/deed';
import { pageHelp } from '../../../framework/page-help';
import { PagedList, type PageQuery } from '../../../framework/paged-list';
import { PagedScrollComponent } from '../../../framework/widgets/paged-scroll.component';
import { CityGameData, type RobotRow, RoviVora, cityGameMethod } from '../../data';
import { CgPopupS } from '../../kit';
import { CgEmployeeItem } from '../staff/employee-item';
import { canPoach, firstOffer } from '../staff/poach';
import { WageBox } from '../staff/wage-box';
import { worded } from '../worded';
import { SortBar, type SortOrder } from './sort-bar';

type RobotKey = 'level' | 'attr_1' | 'attr_2' | 'attr_3' | 'dailyWage';

/** Who works in the city's companies, best first. A general manager may win some of them over. */
@Component({
  selector: 'talent-employees',
  imports: [CgEmployeeItem, CgPopupS, PagedScrollComponent, SortBar, WageBox],
  template: `
    <sort-bar [keys]="keys" [(order)]="order" (orderChange)="updateRank()" />
    <paged-scroll [list]="robots">
      <div class="cards">
        @for (robot of robots.rows; track robot.id) {
          <cg-employee-item
            [info]="robot"
            rank
            [digem]="canPoach(robot, playerCompanyId())"
            (sap)="sapHandle(robot)"
            (tocompany)="toCompany(robot)"
          />
        }
      </div>
    </paged-scroll>
    <wage-box [busy]="poaching.running" (done)="digRobot($event)" />
    <cg-popup-s />
  `,
})
export class EmployeeRank {
  readonly playerCompanyId = input.required<number>();
  /**
   * A template reaches only members of its class, so the imported function is repeated here.
   */
  readonly canPoach = canPoach;
  readonly keys: { key: RobotKey; label: string }[] = [
    { key: 'level', label: '等级' },
    { key: 'attr_1', label: '智力' },
    { key: 'attr_2', label: '力量' },
    { key: 'attr_3', label: '耐力' },
    { key: 'dailyWage', label: '钻石薪资' },
  ];
  order: SortOrder<RobotKey> = { key: 'level', sort: 'DESC' };
  /**
   * The callback reads the order at each request, so a restart is enough to apply a new one.
   */
  readonly robots = new PagedList(15, page => this.getRank(page));
  readonly poaching = new Deed({ inForm: true, what: '挖人' });
  /**
   * Set by sapHandle before the wage box opens; digRobot relies on it.
   */
  private curRobot?: RobotRow;
  private readonly scroll = viewChild.required(PagedScrollComponent);
  private readonly offer = viewChild.required(WageBox);
  private readonly notice = viewChild.required(CgPopupS);

  /**
   * The first page can be asked for this early because getRank doesn't read playerCompanyId: a
   * required input has no value yet in the constructor.
   */
  constructor() {
    void this.robots.more();
  }
  /**
   * In the template the two-way binding stands before orderChange, so the new order is already
   * stored when this runs.
   */
  updateRank() {
    this.scroll().toTop();
    void this.robots.restart();
  }
  private async getRank(page: PageQuery) {
    const { robotDetails } = await answerOf(
      api.cityGameCompany.searchRobots({
        ...page,
        cityId: CityGameData.inst.userCity.getLocalCityId(),
        isEnterCompany: true,
        order: [this.order],
        // Wages in 金币 and in 钻石 can't be compared.
        ...(this.order.key === 'dailyWage' && { companyMode: RoviVora.CompanyMode.PVP }),
      }),
    );
    return cityGameMethod.assemblyRobotDesc(robotDetails ?? []);
  }

  toCompany({ playerCompanyId = 0 }: RobotRow) {
    void pageHelp.push('CityGameFactoryVisitorPage', { playerCompanyId, fromId: this.playerCompanyId() });
  }
  /**
   * The present wage goes along as the bound that an offer must exceed, together with the text for
   * one that doesn't.
   */
  sapHandle(robot: RobotRow) {
    this.curRobot = robot;
    const { dailyWage: above } = robot;
    this.offer().open({ title: '设置薪资', wage: firstOffer(above), above, refusal: '薪资为大于原始薪资的数值' });
  }
  async digRobot(dailyWage: number) {
    // Put together before anything is awaited, so the request keeps this robot and wage even if
    // another card is tapped meanwhile.
    const offer = { robotId: this.curRobot!.id, dailyWage, playerCompanyId: this.playerCompanyId() };
    const done = await this.poaching.run(
      () => worded('digRobot', api.cityGameCompany.digRobot(offer)),
      () => this.updateRank(),
    );
    // On failure the box stays open and shows the reason, so that the player can try another wage.
    if (!done) return void (this.offer().errsalary = this.poaching.faultOf('操作失败！'));
    if (this.poaching.isHere) this.offer().close();
    this.notice().openNoticeMsg('挖人成功！');
  }
}
