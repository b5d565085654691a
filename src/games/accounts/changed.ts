import { DataEvent } from '../../core/data/data-item';

/** The player's accounts in a game have changed; tells the game's id. */
export const gameUsersChanged = new DataEvent<number>();
