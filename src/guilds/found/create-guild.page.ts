import { Component } from '@angular/core';
import { api } from '../../core/api';
import { CommonData } from '../../core/data/common-data';
import { GuildData } from '../../core/data/guild-data';
import { TokenData } from '../../core/data/token-data';
import { CheckTypeCode } from '../../core/enums/guild';
import { TokenType } from '../../core/enums/token-type';
import { pictureData } from '../../core/media/picture-data';
import { failureText } from '../../core/rpc/failure';
import { safeSub, worthOf } from '../../core/util/decimals';
import { textOf } from '../../core/util/numbers';
import { cutText } from '../../core/util/texts';
import { BLKComponent } from '../../framework/blk-component';
import { ignoreSecondTap } from '../../framework/box/second-tap';
import { CommonAlert } from '../../framework/common-alert';
import { Deed } from '../../framework/deed';
import { draftFor, storeDrafts } from '../../framework/draft';
import { modalAnswer } from '../../framework/nav-stack';
import { markup, pageHelp } from '../../framework/page-help';
import { pageParams } from '../../framework/pages';
import { CalculateQxtPipe } from '../../framework/pipes/calculate-qxt.pipe';
import { atSeenPrice } from '../../framework/seen-price';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';
import { myGuildId } from '../my-guild-id';
import { type Logo, LogoPanelComponent, presets } from './logo-panel.component';

const title = '温馨提示';
/** Code of a refusal: the balance is too low. */
const tooLittle = 3;

const emptyForm = () => ({
  guildName: '',
  /** Whoever wants to may join; the server's record says it the other way round. */
  isExamine: true,
  logo: presets[0],
});

/** Founds a guild for a game. Opened as a sheet, which ends with the new guild's id. */
@Component({
  selector: 'page-create-guild',
  imports: [CalculateQxtPipe, LogoPanelComponent, PageWrapComponent],
  templateUrl: './create-guild.page.html',
  styleUrl: './create-guild.page.css',
})
export class CreateGuildPage extends BLKComponent {
  override pageName = 'CreateGuildPage';
  readonly params = pageParams<{ gId: number }>({ gId: '游戏' });
  readonly done = modalAnswer<number>();
  readonly gid = this.params.gId;
  /** A tap beside the sheet closes it, and who lacks QXS goes to buy some: it waits for him. */
  readonly form = draftFor(`guild of ${this.gid}`, emptyForm);
  showImgPanel = false;
  /** In QXS. Until it is known there is nothing to buy. */
  create_expense?: number;
  cny_money?: number;
  token_coin?: number;
  failure = '';
  readonly creating = new Deed({ name: 'createGuild', inForm: true, payment: 'guild', what: '创建公会' });
  /** No answer came: before another try the server says whether the guild is there. */
  private isUnsure = false;
  protected readonly pictureOf = ({ picture, icon }: Logo) => picture ?? pictureData.getPicture(icon);

  /** As far as both are known. */
  get isShort() {
    return this.token_coin !== undefined && this.token_coin < (this.create_expense ?? 0);
  }
  /** QXS that were bought before may come only now. */
  protected override onInit() {
    const { onUpdatedEvent } = TokenData.inst.getUserTokenInfoItem(TokenType.QXS);
    this.listenTo(onUpdatedEvent, ({ balance }) => (this.token_coin = balance));
  }
  /** Also on the way back from buying QXS. */
  willEnter() {
    void this.InitUserQXT();
  }
  async InitUserQXT() {
    const isRetry = !!this.failure;
    this.failure = '';
    try {
      await this.readPrice(isRetry);
      this.token_coin = (await TokenData.inst.getUserTokenInfoItem(TokenType.QXS).getData(true))?.balance;
    } catch (error) {
      console.error(error);
      this.failure = failureText(error);
    }
  }
  private async readPrice(isRetry = false) {
    this.create_expense = (await CommonData.inst.commonConfig.getData(true))?.rst?.costGuildQXS;
    if (isRetry) ignoreSecondTap(); // it would found the guild
    const rate = await TokenData.inst.cnyRate(TokenType.QXS).catch(() => undefined);
    this.cny_money = rate && this.create_expense !== undefined ? worthOf(this.create_expense, rate) : undefined;
    return `${textOf(this.create_expense)}${this.NAMES.QXS}`;
  }
  /** A name has no blanks; while an input method composes, the field is its own. */
  disabledSpace(field: HTMLInputElement, event?: Event) {
    if ((event as InputEvent | undefined)?.isComposing) return;
    const name = (this.form.guildName = cutText(field.value.replace(/\s/g, ''), 7));
    if (field.value !== name) field.value = name;
  }
  choose(logo: Logo) {
    this.form.logo = logo;
    this.showImgPanel = false;
  }

  async createGuild() {
    if (this.create_expense === undefined || this.creating.running) return;
    const { guildName: name, logo, isExamine: isFree } = this.form;
    if (!name) return this.tell('请输入公会名称');
    const isExamine = isFree ? CheckTypeCode.CHECK_PASS : CheckTypeCode.CHECK_TO_AUDIT;
    const named = { name, icon: logo.icon, gId: this.gid, isExamine };
    const guild = { ...named, id: null, level: 0 as const, notice: null, manifesto: null };
    const changed = () => TokenData.inst.getUserTokenInfoItem(TokenType.QXS).setModified();
    const price = `${textOf(this.create_expense)}${this.NAMES.QXS}`;
    let known: number | undefined;
    const created = await this.creating.run(async () => {
      if (this.isUnsure && (known = await myGuildId(this.gid))) return { result: { rst: { id: known } } };
      this.isUnsure = false;
      const send = () => api.guild.createGuild({ guild }, { hint: `创建公会：${price}` });
      return atSeenPrice(price, () => this.readPrice(), send);
    }, changed);
    if (created) return this.end(created.result?.rst?.id);
    const { fault, unsure, code } = this.creating;
    if (!fault && !unsure) return; // another one runs, or he has left and heard of it
    if (code === tooLittle) return this.offerRecharge();
    if (!unsure) return pageHelp.toast(`创建公会失败,${fault}`);
    this.isUnsure = true;
    const id = await myGuildId(this.gid).catch(() => undefined);
    if (id) this.end(id);
    else if (fault) this.tell(fault);
  }
  private end(guildId = 0) {
    pageHelp.toast('公会创建成功', 1500);
    Object.assign(this.form, emptyForm());
    storeDrafts();
    GuildData.inst.guildChanged(guildId, 'joined');
    this.done(guildId);
  }
  private tell(message: string) {
    CommonAlert.inst.createAlert({ title, message });
  }
  private offerRecharge() {
    const disparity = safeSub(this.create_expense, this.token_coin ?? 0);
    pageHelp.alertTooLittle({ disparity }, { message: markup`账户余额不足<p>去充值吧</p>` }, '充值');
  }
}
