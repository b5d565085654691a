/*
 * Brings together the company's head, its effects and the boxes for mode, rent and notice, and
 * leads on to upgrade, statement and loans. Changes go through the shared `CompanyFrame`, whose
 * `may` is asked before editing the notice or upgrading. A new notice travels from the name box
 * through `saveNotice` to the server and, once accepted, into the loader's record. When the
 * outcome is unknown, the company is read again instead.
 */
import { Component, inject, viewChild } from '@angular/core';
import { api } from '../../../core/api';
import type { BuffInfo } from '../../../core/api/city-game-company';
import { answerOf } from '../../../core/rpc/answer-of';
import { BLKComponent } from '../../../framework/blk-component';
import { Deed } from '../../../framework/deed';
import { pageHelp } from '../../../framework/page-help';
import { Reading } from '../../../framework/reading';
import { CompanyOpeningType } from '../../data';
import { CgMoneyMark } from '../../kit';
import { CompanyFrame, type CompanyHooks } from '../company-frame';
import { CompanyLoader } from '../company-loader';
import { CompanyStock } from '../company-stock';
import { CompanyNameBox } from '../founding/name-box';
import { CgCompanyTable } from '../header/company-table';
import { worded } from '../worded';
import { CompanyModeBox } from './mode-box';
import { CompanyRentBox } from './rent-box';

/** The first slide: what the company is, what is at work on it, and its figures. */
@Component({
  selector: 'company-overview',
  imports: [CgCompanyTable, CgMoneyMark, CompanyModeBox, CompanyNameBox, CompanyRentBox],
  templateUrl: './overview.html',
})
export class CompanyOverview extends BLKComponent implements CompanyHooks {
  readonly frame = inject(CompanyFrame);
  readonly stock = inject(CompanyStock);
  /** Nothing until they are known. */
  buffList?: BuffInfo[];
  readonly saving = new Deed({ inForm: true, what: '修改公告' });
  private readonly reading = new Reading();
  private readonly loader = inject(CompanyLoader);
  private readonly nameBox = viewChild.required(CompanyNameBox);

  constructor() {
    super();
    // Makes the frame call hooks such as `loaded` on this slide.
    this.frame.join(this);
  }
  loaded() {
    void this.initBuff();
  }
  /** Effects at work; those known before stay when they can't be loaded. */
  private initBuff() {
    const { playerCompanyId } = this.frame;
    // An answer without `buffList` also keeps the effects known before.
    return this.reading.run(
      () => answerOf(api.cityGameCompany.getBuff({ buffRange: 0, playerCompanyId })),
      ({ buffList }) => (this.buffList = buffList ?? this.buffList),
    );
  }
  get isOpen() {
    return this.frame.source.state === CompanyOpeningType.open;
  }

  updateName() {
    const { playerCompanyId, source } = this.frame;
    // A company without a player's record opens the box with empty fields.
    const { name = '', notice = '' } = source.player ?? {};
    // The last argument locks the name. The draft waits under the player's company, such as
    // "company 12", apart from the drafts of foundings.
    if (this.frame.may('editNotice')) this.nameBox().open({ name, notice }, `company ${playerCompanyId}`, true);
  }
  async saveNotice(notice: string) {
    const { playerCompanyId } = this.frame;
    // The second function reads the company again only if the outcome is unsure; a clear refusal
    // has changed nothing, and a success is entered below.
    const done = await this.saving.run(
      () => worded('updateCompanyNotice', api.cityGameCompany.updateCompanyNotice({ playerCompanyId, notice })),
      () => this.saving.unsure && void this.loader.updateAll(),
    );
    // The box stays open with the text, so the player can correct it or send it again.
    if (!done) return void (this.nameBox().errName = this.saving.fault);
    // Enters the accepted notice directly, which saves a new reading.
    this.loader.change({ notice });
    // Matters when the box isn't closed below: the draft ends if it still equals what was sent,
    // while anything written since is kept.
    this.nameBox().taken(notice);
    if (this.saving.isHere) this.nameBox().close();
  }
  upgradeHandle() {
    const { playerCompanyId, source } = this.frame;
    // `configId` is the kind of company and `playerCompanyId` the player's own one; the upgrade
    // page gets both.
    if (this.frame.may('upgrade'))
      void pageHelp.push('CityGameFactoryUpgradePage', { playerCompanyId, configId: source.id });
  }

  toCompanyForm() {
    void pageHelp.push('CityGameCompanyStatement', { id: this.frame.playerCompanyId });
  }
  toLoanRecords() {
    void pageHelp.push('CityGameDebtLogsPage', { id: this.frame.playerCompanyId, type: 'company' });
  }
}
