/*
 * Gives one set of bounds for QXS and one for QXT, alike except that the countdown after a bid may
 * last two hours with QXS and one with QXT.
 */
import type { AuctionTokenConfig } from '../../../src/core/api/system-x';
import { TokenType } from '../../../src/core/enums';

const hourS = 3600;
const rules = (tokenType: TokenType): AuctionTokenConfig => ({
  tokenType,
  maxDurationS: 72 * hourS,
  minReduceIntervalS: 600,
  maxReduceIntervalS: hourS,
  maxReduceRate: 0.07,
  metaMinIncreaseRate: 0.01,
  metaMaxIncreaseRate: 1,
  minBidCountTimeS: 600,
  maxBidCountTimeS: tokenType === TokenType.QXS ? 2 * hourS : hourS,
});

/** The limits of auctions that players start. */
export const auctionConfig = { items: [TokenType.QXS, TokenType.QXT].map(rules) };
