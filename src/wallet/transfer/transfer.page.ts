import { Component, viewChild } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { api } from '../../core/api';
import type { CommonConfig } from '../../core/api/system-x';
import { CommonData } from '../../core/data/common-data';
import { TokenData } from '../../core/data/token-data';
import { VIPData } from '../../core/data/vip-data';
import { TokenType } from '../../core/enums/token-type';
import { Failure } from '../../core/rpc/failure';
import { decimal, percent } from '../../core/util/decimals';
import { textOf } from '../../core/util/numbers';
import { BLKComponent } from '../../framework/blk-component';
import { Deed } from '../../framework/deed';
import { pageHelp } from '../../framework/page-help';
import { pageParams } from '../../framework/pages';
import { Reading } from '../../framework/reading';
import { atSeenPrice } from '../../framework/seen-price';
import { BlkHeaderComponent } from '../../framework/widgets/blk-header.component';
import { PageWrapComponent } from '../../framework/widgets/page-wrap.component';
import { StateComponent } from '../../framework/widgets/state.component';
import { Icon } from '../../theme/icon';
import { Recipient } from './recipient';
import { TransferLogComponent } from './transfer-log.component';
import { sumWithFee } from '../amounts';
import { checkAmount, feeOf, transferHours } from './transfer-rules';

interface Token {
  type: TokenType;
  name: string;
}
const GOLD_VIP = 2;

/** Sends tokens to another player, who is named by his phone number. */
@Component({
  selector: 'page-transfer',
  imports: [...[FormsModule, Icon, TransferLogComponent], ...[BlkHeaderComponent, PageWrapComponent, StateComponent]],
  templateUrl: './transfer.page.html',
  styleUrl: './transfer.page.css',
})
export class TransferPage extends BLKComponent {
  override pageName = 'TransferPage';
  readonly params = pageParams<{ tokenType: TokenType } | undefined>();
  readonly transferHours = transferHours;
  readonly textOf = textOf;
  readonly percent = percent;

  /** None until it is loaded: without the rules nothing is sent. */
  config?: CommonConfig['transfer'];
  readonly reading = new Reading();
  /** Those that can be sent. */
  tokens: Token[] = [];
  activeToken = tokenOf(this.params?.tokenType ?? TokenType.QXT);
  showTokenPickList = false;
  balance?: number | null;
  /** The player's contribution points. */
  QXTA?: number | null;

  toPhone = '';
  readonly recipient = new Recipient();
  value = '';
  readonly sending = new Deed({ payment: 'transfer' });
  private readonly logList = viewChild(TransferLogComponent);

  protected override onInit() {
    void this.initConfig();
    void this.initUserTokenData();
  }
  initConfig() {
    return this.reading.run(
      async () => {
        const { transfer } = (await CommonData.inst.commonConfig.getData(true)) ?? {}; // it has the fee
        const types = transfer?.tokens?.map(({ tokenType }) => tokenType) ?? [];
        const infos = await Promise.all(types.map(type => TokenData.inst.getTokenInfoData(type).catch(() => null)));
        const tokens = types.map((type, i) => ({ ...tokenOf(type), ...(infos[i]?.name && { name: infos[i].name }) }));
        return { transfer, tokens };
      },
      ({ transfer, tokens }) => {
        this.tokens = tokens;
        this.activeToken = tokens.find(({ type }) => type === this.activeToken.type) ?? this.activeToken;
        this.config = (structuredClone(transfer) as CommonConfig['transfer']) ?? {};
      },
    );
  }
  /** Unknown until the answer is there: nothing is sent against an old balance. */
  async initUserTokenData() {
    const { type } = this.activeToken;
    this.balance = undefined;
    const held = (type: TokenType) =>
      TokenData.inst
        .getUserTokenInfoItem(type)
        .getData(true)
        .catch(() => null);
    const [token, points] = await Promise.all([held(type), held(TokenType.QXTA)]);
    if (type !== this.activeToken.type) return;
    this.balance = token?.balance ?? null;
    this.QXTA = points?.balance ?? null;
  }

  get rule() {
    return this.config?.tokens?.find(({ tokenType }) => tokenType === this.activeToken.type);
  }
  get amount() {
    return checkAmount(this.value, this.activeToken.name, this.rule, this.balance);
  }
  get vipName() {
    return VIPData.inst.nameForLevel(this.config?.minVipLevel ?? GOLD_VIP);
  }
  /** Only a warning: the server decides. */
  get contributionDes() {
    return this.QXTA != null && decimal(this.value).gt(this.QXTA) ? '贡献分不足' : '';
  }

  pickToken(token: Token) {
    this.showTokenPickList = false;
    if (token.type === this.activeToken.type) return;
    this.activeToken = token;
    void this.initUserTokenData();
  }
  clearInput(field: 'toPhone' | 'value') {
    this[field] = '';
    if (field === 'toPhone') void this.recipient.look('');
  }

  async tranfer() {
    const { phone: toPhone, nickName } = this.recipient;
    const { value } = this.amount;
    const { rule } = this;
    if (!value && this.balance != null) void this.initUserTokenData(); // more may have come since
    if (!toPhone || !value || !rule) return;
    const { type: tokenType, name } = this.activeToken;
    const order = { tokenType, value, toPhone, timeMS: Date.now() };
    const sum = sumWithFee(value, feeOf(value, rule), name);
    const done = await this.sending.run(
      () =>
        atSeenPrice(
          sum,
          () => this.sumNow(order, name),
          () => api.wallet.transferAccount(order, { hint: `转账给${nickName}：${sum}` }),
        ),
      () => this.changed(),
    );
    if (done) pageHelp.alertMsg('转账成功');
  }
  private async sumNow({ value, tokenType }: { value: number; tokenType: TokenType }, name: string) {
    await this.initConfig();
    const rule = this.config?.tokens?.find(rule => rule.tokenType === tokenType);
    if (this.reading.failure || !rule) throw this.reading.failure || new Failure('该币种暂不支持转账');
    return sumWithFee(value, feeOf(value, rule), name);
  }
  private changed() {
    this.value = ''; // the button would send it once more
    void TokenData.inst.setAllUserTokenModified();
    void this.initUserTokenData();
    this.logList()?.initLogs();
  }
}

const tokenOf = (type: TokenType): Token => ({ type, name: TokenType[type] ?? '' });
