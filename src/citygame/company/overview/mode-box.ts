/*
 * Switches a company's mode at a price the player has seen. `changeModeHandle` finds out whether
 * there is another mode, sets `target`, opens the box and has the price read; `changeModeSend`
 * reads it once more and sends only if it is unchanged. `target`, `modeCostList` and `fault`
 * belong together, and readings may overlap, so a result is kept only if its mode is still the
 * target. While the box is open, `stocked` has the price reckoned again.
 */
import { Component, inject, viewChild } from '@angular/core';
import { api } from '../../../core/api';
import { failureText } from '../../../core/rpc/failure';
import { answerOf } from '../../../core/rpc/answer-of';
import { Deed } from '../../../framework/deed';
import { atSeenPrice } from '../../../framework/seen-price';
import { Icon } from '../../../theme/icon';
import { type CostRow, RoviVora, cityGameMethod, costText } from '../../data';
import { CgCostList, CgPopup } from '../../kit';
import { CompanyFrame, type CompanyHooks } from '../company-frame';
import { CompanyLoader } from '../company-loader';

const { PVE, PVP } = RoviVora.CompanyMode;
const names = { [PVE]: '普通', [PVP]: '拓市' };

/** Changes a company from the normal mode to the competitive one, and back. */
@Component({
  selector: 'company-mode-box',
  imports: [CgCostList, CgPopup, Icon],
  templateUrl: './mode-box.html',
})
export class CompanyModeBox implements CompanyHooks {
  readonly frame = inject(CompanyFrame);
  readonly names = names;
  /** The mode to change to, and what that costs; nothing while it isn't known. */
  target = PVP;
  modeCostList?: CostRow[];
  fault = '';
  readonly switching = new Deed({ inForm: true, payment: 'companyMode', what: '模式切换', pageTells: true });
  private readonly loader = inject(CompanyLoader);
  private readonly box = viewChild.required(CgPopup);

  constructor() {
    this.frame.join(this);
  }
  async changeModeHandle() {
    if (!this.frame.may('switchMode')) return;
    const { source, companyMode } = this.frame;
    // A failed lookup ends in the same notice as a company without another mode.
    const offered = await cityGameMethod.getCompanyModeType(source.id, source.level).catch(() => undefined);
    // Both enums call the normal mode 0 and the competitive one 1.
    if (offered === undefined || Number(offered) === Number(companyMode))
      return this.frame.openNoticeMsg('公司没有其他模式可切换，或公司等级不够');
    this.target = companyMode === PVP ? PVE : PVP;
    // The old price may belong to the other mode. Until the new one is there, `changeModeSend`
    // does nothing.
    this.modeCostList = undefined;
    this.box().open();
    await this.getChangeModeCost();
  }
  stocked() {
    // A running switch reads the price itself; a second reading would change list and fault under
    // it.
    if (this.box().show && !this.switching.running) void this.getChangeModeCost();
  }
  private async getChangeModeCost() {
    // Kept, because `target` may change while the answer is on its way.
    const mode = this.target;
    this.fault = '';
    try {
      await this.readCosts(mode);
    } catch (error) {
      // A failure that concerns an abandoned mode mustn't appear beside the new one.
      if (mode === this.target) this.fault = failureText(error);
    }
  }
  private async readCosts(mode: RoviVora.CompanyMode) {
    const { playerCompanyId } = this.frame;
    const answer = await answerOf(api.cityGameCompany.getSwitchCompanyModeCost({ playerCompanyId, mode }));
    const costs = await cityGameMethod.matchResUsual(answer.totalCostRes ?? []);
    const rows = await cityGameMethod.assemblyCostRes(costs, playerCompanyId);
    // A late answer for another mode is left out of the box, though its text is still returned to
    // the caller.
    if (mode === this.target) {
      this.modeCostList = rows;
      this.fault = cityGameMethod.costResEnough(rows) ? '' : '资源不足，无法进行';
    }
    // In the same wording as the seen price, so that `atSeenPrice` can compare the two.
    return costText(rows);
  }
  close() {
    this.box().close();
  }

  async changeModeSend() {
    // Taken before the run, since `readCosts` replaces `modeCostList` during it. With 30 seen and
    // 80 read, comparing the field would set 80 against 80 and send.
    const { modeCostList, target: mode } = this;
    if (!modeCostList) return;
    // Nothing is sent in this round; with enough in the new list, the next tap goes through.
    if (!cityGameMethod.costResEnough(modeCostList)) return void this.getChangeModeCost(); // more may have come since
    const change = { playerCompanyId: this.frame.playerCompanyId, mode };
    const done = await this.switching.run(
      () =>
        atSeenPrice(
          costText(modeCostList),
          () => this.readCosts(mode),
          () => api.cityGameCompany.switchCompanyModel(change),
        ),
      () => void this.loader.updateAll(),
    );
    // Ends without a notice and leaves the box as it is.
    if (this.switching.silent) return;
    if (this.switching.isHere) this.close();
    if (done) this.frame.openNoticeMsg('切换成功', '模式切换');
    else this.frame.tellFault(this.switching, '', '模式切换');
  }
}
