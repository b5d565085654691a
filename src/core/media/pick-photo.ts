import { loadPicture } from './load-picture';

export const longestSide = 1000;

/** In a browser: a file from the phone as an upright JPEG data URL. Fails when the user cancels. */
export async function pickPhoto(): Promise<string> {
  const input = Object.assign(document.createElement('input'), { type: 'file', accept: 'image/*', hidden: true });
  document.body.append(input); // iPhones clear away one that lies nowhere, and the picture never comes
  const file = await new Promise<File>((resolve, reject) => {
    input.addEventListener('change', () => (input.files?.length ? resolve(input.files[0]) : reject('cancelled')));
    input.addEventListener('cancel', () => reject('cancelled'));
    input.click();
  }).finally(() => input.remove());
  const url = URL.createObjectURL(file);
  try {
    return scaled(await loadPicture(url)); // an image knows which way the phone was held
  } finally {
    URL.revokeObjectURL(url);
  }
}

function scaled(picture: HTMLImageElement) {
  const { naturalWidth, naturalHeight } = picture;
  const scale = Math.min(1, longestSide / Math.max(naturalWidth, naturalHeight));
  const canvas = document.createElement('canvas');
  canvas.width = Math.round(naturalWidth * scale);
  canvas.height = Math.round(naturalHeight * scale);
  const context = canvas.getContext('2d')!;
  context.fillStyle = '#fff'; // JPEG knows no transparency
  context.fillRect(0, 0, canvas.width, canvas.height);
  context.drawImage(picture, 0, 0, canvas.width, canvas.height);
  return canvas.toDataURL('image/jpeg', 1);
}
