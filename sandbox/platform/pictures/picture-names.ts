import type { GameName } from '../../pictures/draw/games';
import type { CoinName, PrivilegeName } from '../../pictures/draw/platform';
import type { TokenName } from '../../pictures/draw/platform/tokens';

/**
 * Pictures that the platform's records name, by their drawings. They lie in "/imgManger/" below the image root.
 * Each game also has a wide one and three of its screen.
 */
export const tokenPicture = (name: CoinName | TokenName) => `token-${name}.png`;
export const privilegePicture = (name: PrivilegeName) => `vip-${name}.png`;
export const gamePicture = (name: GameName) => `game-${name}.png`;
export const gameBannerPicture = (name: GameName) => `game-${name}-wide.jpg`;
export const gameShotPicture = (name: GameName, index: number) => `game-${name}-${index}.jpg`;
