import type { AuthTypeCode } from '../core/enums/app';

/** Pages to come, with what those who open them already give. Whoever builds one removes its line. */
declare module '../framework/pages' {
  interface Planned {
    AuthCorePage: { authTypeVal: AuthTypeCode };
    RechargePage: { isRecharge?: boolean; disparity?: number; currencyType?: number };
    ShareQxoraPage: { type?: string; typeId?: string; shareInto?: unknown };
  }
}
