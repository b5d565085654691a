/** What other features may tell the game's page that the player was on last, as long as it is there. */
export interface OpenGame {
  /** He has asked a guild of the game to take him in. */
  updateAskAfter(): void;
}
export const gameDetail: { lastEnterPage?: OpenGame } = {};
