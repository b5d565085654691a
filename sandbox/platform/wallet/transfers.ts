import { BusinessReturnCode, TokenType, TransferEventCode } from '../../../src/core/enums';
import { decimal, safeAdd } from '../../../src/core/util/decimals';
import { HourPeriod, formatValidPeriods, hourInPeriods } from '../../../src/core/util/hour-periods';
import { timeHour } from '../../../src/core/util/time';
import { needPayPassword } from '../../accounts/proofs';
import { page } from '../../list-query';
import type { Methods } from '../../contract';
import { Refusal } from '../../refusal';
import type { LedgerEntry } from './ledger';
import { profileOf } from '../profile';

/** Who may send tokens to other players, when, and what it costs. Before six the day's books are closed. */
const validPeriods: HourPeriod[] = [[6, 5]];
const minVipLevel = 1;
const rules = [TokenType.QXT, TokenType.QXS].map(tokenType => ({
  tokenType,
  maxDecimal: 2,
  minValue: 1,
  maxValue: 10_000,
  feeRate: 0.01,
  minFeeValue: 0.1,
}));
export const transferConfig = { minVipLevel, startTimeH: 6, endTimeH: 5, validPeriods, tokens: rules };

const refuse = (text: string) => new Refusal(BusinessReturnCode.BuyFail, text);
/** Rich text that shows this one as it stands, names and greetings of players included. */
const toHtml = (text: string) => text.replace(/&/g, '&amp;').replace(/</g, '&lt;');

export const transferMethods: Methods<'wallet'> = {
  getUserTransferLogs({ tokenType, transferType, events, payloads, pageNo, pageSize }, { world, session }) {
    const { id } = session.me;
    const phoneOf = (id: number) => world.accounts.all.find(player => player.id === id)?.phone ?? '';
    const wanted = world.wallets
      .ledger(id, tokenType)
      .filter(({ toId }) => !transferType || (transferType === 1) === (toId === id))
      .filter(({ event }) => events?.includes(event) ?? true)
      .filter(({ payload }) => payloads?.includes(payload) ?? true);
    const logs = page(wanted, pageNo, pageSize);
    const phones = ({ fromId, toId }: LedgerEntry) => ({ fromPhone: phoneOf(fromId), toPhone: phoneOf(toId) });
    return { logs: logs.map(log => ({ ...log, ...phones(log), desc: toHtml(log.desc) })) };
  },

  transferAccount({ tokenType, value, toPhone }, call) {
    const { world, session } = call;
    const { me } = session;
    needPayPassword(me, call);
    const { accounts, clock, wallets } = world;
    const rule = rules.find(rule => rule.tokenType === tokenType);
    if (!rule) throw refuse('该币种不支持转账');
    if ((profileOf(me, world).vipLevel ?? 0) < minVipLevel) throw refuse('您的VIP等级不足，还不能转账');
    if (!hourInPeriods(timeHour(clock.nowS), validPeriods))
      throw refuse(`只能在${formatValidPeriods(validPeriods)}时间段进行转账`);
    const to = accounts.byPhone(toPhone);
    if (!to) throw refuse('该手机未注册QXORA账号');
    if (to === me) throw refuse('不能给自己转账');
    if (to.frozen) throw refuse('对方账号已冻结，不能收款');
    const amount = decimal(value);
    if (!(value >= rule.minValue && value <= rule.maxValue) || amount.decimalPlaces()! > rule.maxDecimal)
      throw refuse(`转账金额须在${rule.minValue}到${rule.maxValue}之间，最多${rule.maxDecimal}位小数`);

    const fee = Math.max(rule.minFeeValue, amount.times(rule.feeRate).decimalPlaces(rule.maxDecimal).toNumber());
    if (wallets.balance(me.id, tokenType) < safeAdd(value, fee))
      throw new Refusal(BusinessReturnCode.InsufficientBalance, `${TokenType[tokenType]}余额不足`);
    const payload = new Date(clock.nowMS + 8 * 3_600_000).toISOString().replace(/\D/g, '');
    const desc = `${me.nickName || me.phone} 转给 ${to.nickName || to.phone}`;
    const { TRANSFER_ACCOUNT, TRANSFER_ACCOUNT_FEE } = TransferEventCode;
    wallets.change(me.id, tokenType, -fee, { event: TRANSFER_ACCOUNT_FEE, payload, desc });
    wallets.change(to.id, tokenType, value, { event: TRANSFER_ACCOUNT, from: me.id, payload, desc });
    return {};
  },
};

export const recipientMethods: Methods<'user'> = {
  getUserInfoListByPhones({ phones }, { world }) {
    if (phones.some(phone => typeof phone !== 'number')) throw refuse('手机号格式不正确');
    const users = phones.map(phone => {
      const player = world.accounts.byPhone(String(phone));
      if (!player) return null;
      const { nickName, vipLevel } = profileOf(player, world);
      return { nickName, vipLevel };
    });
    return { users };
  },
};
