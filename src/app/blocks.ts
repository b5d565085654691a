import type { Type } from '@angular/core';
import { auctionBlocks } from '../auctions/blocks';
import { gameBlocks } from '../games/blocks';
import { guildBlocks } from '../guilds/blocks';
import { homeBlocks } from '../home/blocks';
import { walletBlocks } from '../wallet/blocks';

/** Every component that the server may place on the home tab, by its selector. A feature lists its own in its blocks.ts. */
export const blocks: Record<string, () => Promise<Type<unknown>>> = {
  ...auctionBlocks,
  ...gameBlocks,
  ...guildBlocks,
  ...homeBlocks,
  ...walletBlocks,
};
