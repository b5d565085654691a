import type { GoodsOrder } from '../../core/api/goods-records';
import { GoodsOrderState as State } from '../../core/enums/market';

export type Action = 'goOn' | 'refund';
/** What a tap on an order's button asks for. */
export interface Step {
  /** Of the box for the message that goes with it. */
  title?: string;
  /** Without a message it moves money at once: asked before. */
  question?: string;
  isRefund?: true;
}

/** The platform's orders have no buttons. */
const officialSeller = 1;
export const isOffice = ({ supplierId }: GoodsOrder) => supplierId === officialSeller;

/** The step that a user may take; nothing where it isn't his turn. Who he is in it, the order tells, not the list. */
export function stepOf({ supplierId, state }: GoodsOrder, userId: number, action: Action): Step | undefined {
  const isRefund = true;
  if (userId !== supplierId) {
    if (action === 'refund') return { title: '申请退款', isRefund };
    return state === State.sent ? { question: '确认已经收到商品吗？确认后货款将付给卖家' } : undefined;
  }
  if (state === State.place) return action === 'refund' ? { title: '直接退款', isRefund } : { title: '确认发货' };
  return action === 'refund' && state === State.interrupt ? { question: '确认退款给买家吗？' } : undefined;
}

/** Whether a button stands out, or is grey as there is nothing for it to do. */
export function isGrey({ state }: GoodsOrder, isSold: boolean, action: Action): boolean {
  if (action === 'refund') return state === (isSold ? State.sent : State.interrupt);
  return [isSold ? State.sent : State.place, State.interrupt].includes(state);
}

/** How an order stands, on its card. */
export const stateTexts: Record<State, string> = {
  [State.checking]: '',
  [State.place]: '已下单',
  [State.sent]: '已发货',
  [State.received]: '已收货',
  [State.cancel]: '已取消',
  [State.interrupt]: '退款中',
};
