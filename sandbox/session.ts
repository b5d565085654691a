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
  id = randomUUID();
  player?: Player;
  /** The slider puzzle that this browser was last given. */
  puzzle?: Puzzle;

  /** Under a new id: whoever has noted the old one isn't in the player's account. */
  signIn(player: Player) {
    this.player = player;
    this.id = randomUUID();
  }
  /** The signed-in player; refuses the call when there is none. */
  get me(): Player {
    if (!this.player) throw new Refusal(1001, '请先登录');
    return this.player;
  }
}
