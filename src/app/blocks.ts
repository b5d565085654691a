import type { Type } from '@angular/core';
import { auctionBlocks } from '../auctions/blocks';
import { gameBlocks } from '../games/blocks';
import { guildBlocks } from '../guilds/blocks';
import { walletBlocks } from '../wallet/blocks';

/**
 * Every component that the server may name, by its selector. A feature lists its own in its blocks.ts:
 * `'hot-game': () => import('./hot-game/hot-game.component').then(m => m.HotGameComponent)`
 */
export const blocks: Record<string, () => Promise<Type<unknown>>> = {
  ...auctionBlocks,
  ...gameBlocks,
  ...guildBlocks,
  ...walletBlocks,
};
