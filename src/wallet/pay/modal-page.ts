import type { RpcResult } from '../../core/rpc/call';
import type { TokenType } from '../../core/enums/token-type';
import { pageHelp } from '../../framework/page-help';

/** What is bought. */
export enum ShoppingType {
  /** A slot of the game collection. */
  Slot,
  VipLevel,
  /** The order of a partner game. */
  GameOrder,
  /** A token, for another one. */
  Token,
}
type Ticker = keyof typeof TokenType;

export interface PurchaseConfirmParams {
  shopping_type: ShoppingType;
  shopping_title: string;
  /** QXT when it is missing. */
  payTokenType?: Ticker;
  /** Before the discounts. */
  money: number;
  discount?: { term: string; count: number }[];
  /** Reads the price after the discounts anew, right before it is paid: a new one is shown first. */
  priceNow?: () => Promise<number>;
  /** "upgradeVIP": the title stands over the price. */
  sourceFrom?: string;
  slotNum?: number;
  vip_level?: number;
  /** The player who gets the level as a present. */
  sendId?: number;
  /** The token bought, how much of it, and what one token paid is worth in it. */
  recharegeTokenType?: Ticker;
  qxsMoneyNum?: number;
  exchangeRateAB?: number;
  /** Pays the order of a partner game. While it runs the sheet stays; after a failure it waits for another try. */
  pay?: (hint: string) => Promise<RpcResult<unknown>>;
  /** That order may have been paid already, so that a balance which is too low keeps nobody from asking again. */
  isUnsettled?: boolean;
}

/** Asks the player to confirm a purchase, and makes it. */
export class ModalPage {
  static readonly inst = new ModalPage();
  private purchase?: Promise<boolean>;
  /** The sheet can't be left while a game's order is being paid: the game would hear that it was given up. */
  isHeld = false;

  /** Whether it was bought. One purchase is asked for at a time; a second tap gets the answer of the first. */
  openModal(params: PurchaseConfirmParams): Promise<boolean> {
    this.purchase ??= this.ask(params);
    return this.purchase;
  }
  private async ask(params: PurchaseConfirmParams) {
    const canDismiss = () => Promise.resolve(!this.isHeld);
    const options = { cssClass: 'modal_page', backdropDismiss: false, canDismiss };
    try {
      return (await pageHelp.modal('ModalContentPage', params, options)) ?? false;
    } finally {
      this.purchase = undefined; // here: zone.js reports no failure that has passed `Promise.finally`
    }
  }
}
