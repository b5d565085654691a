import type { BankListItem, BankUser } from '../../../core/api/city-game-company';
import { safeAdd, safeDiv, safeMul, percent } from '../../../core/util/decimals';
import { momentOf } from '../../../core/util/format-date';
import { numberToComputeString, textOf } from '../../../core/util/numbers';
import { numberCutByLength } from '../../../core/util/texts';

/** What a transfer costs in percent of the amount: within the bank, and to another one. */
interface Fees {
  transferFeeRate: string;
  crossBankTransferFeeRate: string;
}

/** A bank that takes deposits. Rates are in percent. */
export interface BankRow extends Fees {
  id: number;
  bankName: string;
  rate: string;
  people: string;
  num: string;
}

/** The player's account at a bank. */
export interface BankCardRow extends Fees {
  /** The bank's: a player has one card at each. */
  id: number;
  bankName: string;
  /** The day on which it was opened. */
  starTtime: string;
  cardId: string;
  creditIds: string[];
  restNum: number;
  restNumStr: string;
  interest: string;
  rate: string;
  /** An announced rate, and the moment when it begins. */
  nextRate?: string;
  nextRateFrom?: () => number;
  /** A card's face grows with what is on it. */
  face: number;
}

const fees = ({ transferFeeRate, crossBankTransferFeeRate }: BankListItem | BankUser): Fees => ({
  transferFeeRate: percent(transferFeeRate),
  crossBankTransferFeeRate: percent(crossBankTransferFeeRate),
});

export const bankRow = (bank: BankListItem): BankRow => ({
  ...fees(bank),
  id: bank.playerCompanyId,
  bankName: bank.companyName,
  rate: percent(bank.rate),
  people: textOf(bank.customerNum),
  num: numberToComputeString(bank.totalAmount),
});

const balance = ({ amount, justSaveAmount }: BankUser) => safeAdd(amount ?? 0, justSaveAmount ?? 0);
const faces = [1000, 10_000, 100_000, 1_000_000];

/** `nowS` is the server's time, by which rates change. */
export function bankCardRow(user: BankUser, nowS: number): BankCardRow {
  const restNum = balance(user);
  const announced = user.nextRateExecuteTimeS > nowS;
  return {
    ...fees(user),
    id: user.playerCompanyId,
    bankName: user.companyName,
    starTtime: momentOf(user.createTimeS, 'yyyy-MM-dd'),
    cardId: user.bankCardIdStr,
    creditIds: numberCutByLength(user.bankCardIdStr, 4),
    restNum,
    restNumStr: numberToComputeString(restNum),
    interest: numberToComputeString(user.totalInterest),
    rate: percent(user.rate),
    ...(announced && {
      nextRate: percent(user.nextRate),
      nextRateFrom: () => user.nextRateExecuteTimeS * 1000,
    }),
    face: faces.filter(least => restNum >= least).length,
  };
}

/** What the card's bank takes for a transfer; "--" without an amount. */
export function transferFee(card: BankCardRow, to: Pick<BankUser, 'playerCompanyId'>, amount: number | null): string {
  if (!(amount! > 0)) return '--';
  const rate = to.playerCompanyId === card.id ? card.transferFeeRate : card.crossBankTransferFeeRate;
  return textOf(safeDiv(safeMul(amount, rate), 100));
}
