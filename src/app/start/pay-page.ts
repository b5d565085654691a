import { moneyOrder } from '../../core/data/money-order';
import { UserData } from '../../core/data/user-data';
import { pageHelp } from '../../framework/page-help';

/** Who was away to pay for tokens hears how that ended. */
export async function backFromPayPage(): Promise<boolean> {
  await UserData.inst.userInfo.getData().catch(() => null);
  const order = moneyOrder();
  if (!order) return false;
  await pageHelp.openOnRoot('WalletPage'); // he came from there, and goes back there
  return pageHelp.openOnRoot('RechargePage', { currencyType: order.purchase.tokenType });
}
