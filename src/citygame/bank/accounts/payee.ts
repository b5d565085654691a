import { api } from '../../../core/api';
import type { BankUser } from '../../../core/api/city-game-company';
import { failureText } from '../../../core/rpc/failure';
import { answerOf } from '../../../core/rpc/answer-of';

const creditTest = /^6\d{15}$/;

/** Whose card a number is, with what its bank takes by now. */
export async function holderOf(creditId: string): Promise<BankUser | undefined> {
  const keys = [{ key: 'bankCardIdStr' as const, value: creditId }];
  const { bankUsers } = await answerOf(api.cityGameCompany.getBankUserList({ keys, pageNum: 1, pageSize: 1 }));
  return bankUsers?.[0];
}

/** Whose card a typed number is. Every change of the number forgets the last holder at once: money must not go to him. */
export class Payee {
  holder?: BankUser;
  /** Why nobody knows whose card it is. */
  fault = '';
  /** The answer is on its way. */
  looking = false;
  private lookups = 0;

  async look(creditId: string): Promise<void> {
    const lookup = ++this.lookups;
    this.holder = undefined;
    this.fault = '';
    this.looking = creditTest.test(creditId);
    if (!this.looking) return;
    try {
      const holder = await holderOf(creditId);
      if (lookup === this.lookups) this.holder = holder;
    } catch (error) {
      if (lookup === this.lookups) this.fault = failureText(error);
    }
    if (lookup === this.lookups) this.looking = false;
  }
}
