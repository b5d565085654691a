/*
 * Exchanges one token for another at the system's rate, for a fixed service charge. All checks
 * come before the first booking, and then three wallet changes follow: the charge, what is given
 * and what is received.
 */
import { BusinessReturnCode, TokenType, TransferEventCode } from '../../../src/core/enums';
import { decimal } from '../../../src/core/util/decimals';
import { needPayPassword } from '../../accounts/proofs';
import type { Methods } from '../../contract';
import { Refusal } from '../../refusal';
import { exchangeRate } from './tokens';

/** In the token that the player names for it. */
const serviceCharge = 0.1;
const refuse = (text: string) => new Refusal(BusinessReturnCode.BuyFail, text);

export const exchangeMethods: Methods<'wallet'> = {
  exchangeTokenByToken({ typeA, typeB, valueA, valueB, exchangeRateAB, serviceChargeType }, call) {
    const { world, session } = call;
    const { id } = session.me;
    needPayPassword(session.me, call);
    const rate = exchangeRate(typeA, typeB);
    // A negative rate stands for a pair that can't be exchanged.
    if (rate < 0) throw refuse('不支持这种兑换');
    // Written as a negation so that NaN is refused too.
    if (!(valueA > 0)) throw refuse('兑换数量不正确');
    if (rate !== exchangeRateAB) throw refuse('汇率已变化，请按新汇率兑换');
    // Allows a difference below 0.000001 between the app's result and the exact product.
    if (!decimal(valueA).times(rate).minus(valueB).abs().lt(1e-6)) throw refuse('兑换数量不正确');
    // Giving 10 of `typeA` needs 10.1 if the charge is in that token too.
    const charge = serviceChargeType === typeA ? serviceCharge : 0;
    if (decimal(valueA).plus(charge).gt(world.wallets.balance(id, typeA)))
      throw new Refusal(BusinessReturnCode.InsufficientBalance, `${TokenType[typeA]}余额不足`);
    const { TOKEN_EXCHANGE_WITH_SYSTEM: event, TOKEN_EXCHANGE_WITH_SYSTEM_SERVICE_CHARGE } = TransferEventCode;
    const desc = `${TokenType[typeA]}兑换${TokenType[typeB]}`;
    // The charge goes first, so if the wallet refuses it, neither side of the exchange has been
    // booked.
    world.wallets.change(id, serviceChargeType, -serviceCharge, {
      event: TOKEN_EXCHANGE_WITH_SYSTEM_SERVICE_CHARGE,
      desc: `${desc}手续费`,
    });
    world.wallets.change(id, typeA, -valueA, { event, desc });
    world.wallets.change(id, typeB, valueB, { event, desc });
    return { serviceCharge };
  },
};
