import { Accounts } from './accounts/accounts';

/** Everything that the sandbox server knows, in memory. Each feature keeps its own part. */
export class World {
  readonly accounts = new Accounts();
}
