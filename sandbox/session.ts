import { randomUUID } from 'node:crypto';
import type { Player } from './accounts/players';
import { Refusal } from './refusal';

/** Where the piece belongs, and whether the player has put it there. */
interface Puzzle {
  x: number;
  solved: boolean;
}

/** One browser's conversation with the server, known by the cookie that it sends with every call. */
export class Session {
  readonly id = randomUUID();
  player?: Player;
  /** The slider puzzle that this browser was last given. */
  puzzle?: Puzzle;

  /** The signed-in player; refuses the call when there is none. */
  get me(): Player {
    if (!this.player) throw new Refusal(1001, '请先登录');
    return this.player;
  }
}
