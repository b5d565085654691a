/** What a partner game gets to know of its order. */
export interface PaidOrder {
  code: 0;
  appId?: string | number;
  cpOrderId?: string;
  orderId: string;
}

/** The partner games' orders that were paid: each one once. */
export class PartnerOrders {
  readonly paid = new Map<string, PaidOrder>();
}
