import { api } from '../../core/api';
import type { BankInfo } from '../../core/api/city-game-company';
import { Failure } from '../../core/rpc/failure';
import { answerOf } from '../../core/rpc/answer-of';
import { Reading } from '../../framework/reading';

/** A bank's figures for its owner. Without them he neither lends nor changes a rate. */
export class BankFigures {
  info?: BankInfo;
  readonly reading = new Reading();
  constructor(private readonly playerCompanyId: number) {}

  load(): Promise<void> {
    return this.reading.run(
      () => answerOf(api.cityGameCompany.getBankInfo({ playerCompanyId: this.playerCompanyId })),
      ({ bankInfo }) => {
        if (!bankInfo) throw new Failure('没有收到银行的资金情况');
        this.info = bankInfo;
      },
    );
  }
}
