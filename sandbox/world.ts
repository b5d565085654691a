import { Accounts } from './accounts/accounts';
import { Platform } from './platform/platform';

/** Everything that the sandbox server knows, in memory. Each feature keeps its own part. */
export class World {
  readonly accounts = new Accounts();
  readonly platform = new Platform();
}
