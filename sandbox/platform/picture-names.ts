/**
 * Every picture that the platform's records name; whoever draws the pictures draws these. Bare names lie in
 * "/imgManger/" below the image root of the static content.
 */
export const tokenPictures = ['qxt', 'qxs', 'qxta', 'qxsa', 'cny'].map(name => `token-${name}.png`);
export const vipPictures = ['speed', 'storage', 'invite', 'guild', 'welfare'].map(name => `vip-${name}.png`);
/** Each game has an icon, "game-NAME.png", and a wide picture, "game-NAME-wide.jpg". */
export const gamePictures = ['teahouse', 'mine', 'courier', 'chess', 'island', 'train', 'kitchen', 'marbles'] as const;
