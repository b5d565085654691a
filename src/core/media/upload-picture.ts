import { api } from '../api';

/** Gives a picture (a data URL) to the upload server; `code` of the result is its name from then on. */
export function uploadPicture(fileData: string, fileName = '') {
  const [, fileType = '', content = ''] = /^data:image\/(\w+);base64,(.*)$/s.exec(fileData) ?? [];
  const bytes = (content.replace(/=+$/, '').length * 3) >> 2;
  return api.picture.uploadPicture({ fileName, fileData, fileSize: String(bytes), fileType, type: 1 });
}
