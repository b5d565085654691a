import { api } from '../../core/api';
import { moneyOrder } from '../../core/data/money-order';
import { UserData } from '../../core/data/user-data';
import { OrderState } from '../../core/enums/wallet';
import { pageHelp } from '../../framework/page-help';

/** Who was away to pay for tokens hears how that ended; who has waited in vain before, only that they have come. */
export async function backFromPayPage(): Promise<boolean> {
  await UserData.inst.userInfo.getData().catch(() => null);
  const order = moneyOrder();
  if (!order) return false;
  const { orderId, purchase, state } = order;
  const hasCome = async () => (await api.pay.getOrderState({ orderId })).result?.rst === OrderState.Completed;
  if (state !== undefined && !(await hasCome())) return false;
  // the way that he came, for his way back
  await pageHelp.openOnRoot('TabsPage');
  pageHelp.selectTab(5);
  await pageHelp.openOnRoot('WalletPage');
  return pageHelp.openOnRoot('RechargePage', { currencyType: purchase.tokenType });
}
