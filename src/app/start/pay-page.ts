import { orderOnWebPage } from '../../core/data/order-on-web-page';
import { UserData } from '../../core/data/user-data';
import { pageHelp } from '../../framework/page-help';

/** Who was away to pay for tokens on a web page hears how that ended. */
export async function backFromPayPage(): Promise<boolean> {
  await UserData.inst.userInfo.getData().catch(() => null);
  const order = orderOnWebPage();
  if (!order) return false;
  await pageHelp.openOnRoot('WalletPage'); // he came from there, and goes back there
  return pageHelp.openOnRoot('RechargePage', { currencyType: order.purchase.tokenType });
}
