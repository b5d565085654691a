import { api } from '../../core/api';
import type { GoodsAddress } from '../../core/api/goods-records';
import { UserData } from '../../core/data/user-data';
import type { GoodsType } from '../../core/enums/market';
import { answerOf } from '../../core/rpc/answer-of';
import { type Delivery, deliveryOf } from './address-text';

/** The address that a goods page shows. Of several questions only the last one's answer counts. */
export class DeliveryChoice {
  /** None chosen, or none there yet. */
  chosen?: Delivery;
  failed = false;
  loading = false;
  private question = 0;
  private answer: Promise<void> = Promise.resolve();

  /** `otherwise` is the type of an address that tells none. */
  constructor(private readonly otherwise: GoodsType) {}

  /** The player's default address. */
  readDefault(): Promise<void> {
    return this.read(uId => answerOf(api.market.getDefaultUserGoodsAddress({ uId })));
  }
  /** One of his addresses; when it is gone, what is shown stays. */
  readOne(id: number): Promise<void> {
    return this.read(uId => answerOf(api.market.getGoodsAddressByUid({ uId, id })), true);
  }
  private read(ask: (uId: number) => Promise<{ list?: GoodsAddress[] }>, keeps = false): Promise<void> {
    const question = ++this.question;
    const isLast = () => question === this.question;
    const run = async () => {
      this.loading = true;
      this.failed = false;
      try {
        const user = await UserData.inst.userInfo.getData();
        const [address] = (user && (await ask(user.id)).list) ?? [];
        if (isLast() && (address || !keeps)) this.chosen = address && deliveryOf(address, this.otherwise);
      } catch (error) {
        console.error(error);
        if (isLast()) this.failed = true;
      }
      if (isLast()) this.loading = false;
    };
    return (this.answer = run());
  }
  /** When the answer to the last question is there. */
  async settled(): Promise<void> {
    let answer: Promise<void>;
    do await (answer = this.answer);
    while (answer !== this.answer);
  }
}
