import { method, namespace } from './method';

export const picture = namespace('picture', {
  uploadPicture: method({ server: 'upload' }),
  getPicture: method(),
  imageLinks: method(),
  puzzleCaptcha: method(),
  verifyPuzzleCaptcha: method(),
  getInviteInfo: method(),
});
