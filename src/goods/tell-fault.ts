import { RpcErrorCode } from '../core/enums/rpc-error-code';
import type { Deed } from '../framework/deed';
import { pageHelp } from '../framework/page-help';

/** Says why an action failed; a short note is enough where nothing was sent, as without a connection. */
export function tellFault(deed: Deed, what: string) {
  const { code, fault, unsure } = deed;
  if (!fault) return;
  if (code === RpcErrorCode.SYSTEM && !unsure) pageHelp.toast(fault);
  else pageHelp.alertMsg(deed.faultOf(what));
}
