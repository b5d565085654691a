import { api } from '../../../core/api';
import type { BankUser } from '../../../core/api/city-game-company';
import { failureText } from '../../../core/rpc/failure';
import { answerOf } from '../../../core/rpc/answer-of';

const creditTest = /^6\d{15}$/;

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
    const keys = [{ key: 'bankCardIdStr' as const, value: creditId }];
    try {
      const { bankUsers = [] } = await answerOf(api.cityGameCompany.getBankUserList({ keys, pageNum: 1, pageSize: 1 }));
      if (lookup === this.lookups) this.holder = bankUsers[0];
    } catch (error) {
      if (lookup === this.lookups) this.fault = failureText(error);
    }
    if (lookup === this.lookups) this.looking = false;
  }
}
