import type { TokenType } from '../../src/core/enums';

/** For what an inviter gets something: energy, spending in games and on the platform, mined QXT, spent QXS. */
export type Stream = 'energy' | 'game' | 'platform' | 'mining' | 'spending';
/** What somebody did that those above him get a share of. */
export interface Act {
  friendId: number;
  stream: Stream;
  amount: number;
  tokenType: TokenType;
  desc: string;
  gameId?: number;
  timeMS: number;
}
