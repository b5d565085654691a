import type { AuthTypeCode } from '../core/enums/app';
import type { PayConfirm } from '../framework/page-help';

/** Pages to come, with what those who open them already give. Whoever builds one removes its line. */
declare module '../framework/pages' {
  interface Planned {
    AuthCorePage: { authTypeVal: AuthTypeCode };
    PayConfirmModalPage: PayConfirm;
    RechargePage: { isRecharge?: boolean; disparity?: number };
    ShareQxoraPage: { type?: string; typeId?: string; shareInto?: unknown };
  }
}
