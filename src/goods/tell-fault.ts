import { RpcErrorCode } from '../core/enums/rpc-error-code';
import type { Deed } from '../framework/deed';
import { pageHelp } from '../framework/page-help';

/** Told by the pay password's own input. */
const told = [RpcErrorCode.NOT_SET_AUTH, RpcErrorCode.MAX_RETRY];

/** Says why an action failed; a short note is enough where nothing was sent, as when the password's input was closed. */
export function tellFault(deed: Deed, what: string) {
  const { code, fault, unsure } = deed;
  if (!fault || told.includes(code as RpcErrorCode)) return;
  if (code === RpcErrorCode.SYSTEM && !unsure) pageHelp.toast(fault);
  else pageHelp.alertMsg(deed.faultOf(what));
}
