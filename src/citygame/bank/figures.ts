import { api } from '../../core/api';
import type { BankInfo } from '../../core/api/city-game-company';
import { Failure, failureText } from '../../core/rpc/failure';
import { answerOf } from '../../framework/answer-of';

/** A bank's figures for its owner. Without them he neither lends nor changes a rate. */
export class BankFigures {
  info?: BankInfo;
  failure = '';
  private loads = 0;
  constructor(private readonly playerCompanyId: number) {}

  async load(): Promise<void> {
    const load = ++this.loads;
    this.failure = '';
    try {
      const call = api.cityGameCompany.getBankInfo({ playerCompanyId: this.playerCompanyId });
      const { bankInfo } = await answerOf(call);
      if (!bankInfo) throw new Failure('没有收到银行的资金情况');
      if (load === this.loads) this.info = bankInfo;
    } catch (error) {
      if (load === this.loads) this.failure = failureText(error);
    }
  }
}
