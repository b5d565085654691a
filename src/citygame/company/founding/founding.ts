/*
 * Shows what founding a company costs and carries the founding out, from the tap on the button to
 * the closing notice. The price is read first; `createBtnHandle` opens the name box only if the
 * player can pay, and `createBtn` then takes the text through the name check and the price check
 * to the server. Whether the founding worked is judged by the company's state in the shared
 * `CompanyFrame` after the loader has read it again, not by the answer alone. `createCostList` is
 * both what the player sees and what the price check compares with.
 */
import { Component, inject, viewChild } from '@angular/core';
import { api } from '../../../core/api';
import { pictureData } from '../../../core/media/picture-data';
import { errorText, isLost } from '../../../core/rpc/error-text';
import type { RpcResult } from '../../../core/rpc/call';
import { BLKComponent } from '../../../framework/blk-component';
import { Deed } from '../../../framework/deed';
import { atSeenPrice } from '../../../framework/seen-price';
import { CityGameData, CompanyOpeningType, type CostRow, cityGameMethod, costText } from '../../data';
import { CgCostList } from '../../kit';
import { CompanyFrame, type CompanyHooks, type FoundingRoom } from '../company-frame';
import { CompanyLoader } from '../company-loader';
import { CompanyNameBox, type NameAndNotice } from './name-box';

/** The empty room of a company that is still to be founded, and what founding it costs. */
@Component({
  selector: 'company-founding',
  imports: [CgCostList, CompanyNameBox],
  templateUrl: './founding.html',
  styleUrl: './founding.css',
})
export class CompanyFounding extends BLKComponent implements FoundingRoom, CompanyHooks {
  readonly frame = inject(CompanyFrame);
  /** Against what the player owns; nothing until it is known. */
  createCostList?: CostRow[];
  failed = false;
  readonly creating = new Deed({ inForm: true, payment: 'company', what: '创建公司', pageTells: true });
  private readonly loader = inject(CompanyLoader);
  /**
   * Required: reading it before the view is built throws.
   */
  private readonly nameBox = viewChild.required(CompanyNameBox);
  /** Stays when the founding fails. */
  private text: NameAndNotice = { name: '', notice: '' };

  constructor() {
    super();
    this.frame.founding = this;
    this.frame.join(this);
  }
  get unawareBg() {
    const { detailBg } = this.frame.source;
    return detailBg && pictureData.getPicture(`cityGame/other/${detailBg}.jpg`);
  }

  loaded() {
    // A company in another state needs no founding price.
    if (this.frame.source.state === CompanyOpeningType.unaware) void this.getCreateList();
  }
  async getCreateList() {
    this.failed = false;
    try {
      await this.readCosts();
    } catch {
      // A list read before stays on show when reading again fails; only without one is there
      // nothing to display.
      this.failed = !this.createCostList;
    }
  }
  private async readCosts() {
    const costs = await cityGameMethod.matchResUsual(this.frame.source.resCosts ?? []);
    this.createCostList = await cityGameMethod.assemblyCostRes(costs);
  }

  async createBtnHandle() {
    if (this.creating.running) return;
    // The last founding may have gone through, and a second company would cost the same again.
    if (this.loader.isUnread) await this.loader.updateAll();
    // The reading above may have shown that the company stands already.
    if (this.frame.isFounded) return;
    if (this.loader.isUnread) return this.frame.openNoticeMsg('公司列表加载失败，请稍后再试');
    const { createCostList } = this;
    if (!createCostList || !cityGameMethod.costResEnough(createCostList)) {
      cityGameMethod.updateResState(); // more may have come since
      // Not awaited, so the notice comes at once; the next tap is judged by the fresh list.
      void this.getCreateList();
      return this.frame.openNoticeMsg('当前资源不足，无法创建。');
    }
    // The draft is kept per company, for 1031 under "found 1031".
    this.nameBox().open(this.text, `found ${this.frame.source.id}`);
  }
  async createBtn(text: NameAndNotice) {
    if (this.creating.running) return; // Enter in the name's field sends once more
    // Closing the box ends its draft, so this copy is what the next attempt starts from.
    this.text = text;
    const done = await this.creating.run(
      () => this.create({ name: text.name.trim(), notice: text.notice.trim() }),
      () => cityGameMethod.updateResState(),
    );
    if (this.creating.isHere) this.nameBox().close();
    // Without an answer the company may stand all the same: the player's list knows.
    if (done || this.creating.unsure) await this.loader.createSuccess();
    // Founded according to the server, but the new reading doesn't show it: saying "failed" would
    // invite the player to pay twice.
    if (!this.frame.isFounded && done)
      return this.frame.openNoticeMsg('公司已经创建，但暂时无法打开，请稍后再试', '创建成功');
    if (!this.frame.isFounded) return this.frame.tellFault(this.creating, '', '创建失败');
    // Without a tutorial, or when it doesn't congratulate, the notice is given here.
    if (!(await this.frame.tutorial?.congratulates()))
      this.frame.openNoticeMsg('公司创建成功，赶快进行生产、售卖吧！', '创建成功');
  }
  private async create(text: NameAndNotice): Promise<RpcResult> {
    const { error, result } = await api.cityGameCompany.checkCompanyName(text);
    // Gives a refusal the shape of a failed answer, so that `creating` treats it like one from the
    // server.
    const refuse = (message: string) => ({ error: { code: 0, message } });
    // A lost answer says nothing about the name and keeps its own text; other errors are put down
    // to the name.
    if (error) return refuse(isLost(error) ? errorText(error) : '名称错误或不符合要求。');
    if (!result?.checked) return refuse('该名称已存在，请为公司换个名称。');
    const cityId = CityGameData.inst.userCity.getLocalCityId();
    const send = () => api.cityGameCompany.createCompany({ cityId, companyId: this.frame.source.id, ...text });
    // `this.cost` is evaluated before `costNow` runs and so holds the price the player saw. If
    // that was 300 and it is 800 now, `send` isn't called.
    return atSeenPrice(this.cost, () => this.costNow(), send);
  }
  private get cost() {
    return costText(this.createCostList);
  }
  /**
   * The loader goes first, since `readCosts` here works from the costs in `frame.source`. The new
   * list replaces the shown one, so a second attempt compares with the new price.
   */
  private async costNow() {
    await this.loader.readCosts();
    await this.readCosts();
    return this.cost;
  }
}
