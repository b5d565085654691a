/*
 * Runs `PhotoProvider` with a fake phone album, first refusing, then handing over data.
 */
import { PhotoProvider } from './photo-provider';

afterEach(() => vi.unstubAllGlobals());

// The first two reasons match the pattern for a cancelled choice and give undefined; the third
// becomes a `Failure` with a text for the player.
it.each([
  ['No Image Selected', undefined],
  ['Selection cancelled.', undefined],
  ['Unable to retrieve path to picture!', '这张图片打不开，请换一张'],
])('takes "%s" of the phone’s album for what it is', async (reason, text) => {
  vi.spyOn(console, 'warn').mockReturnValue();
  const getPicture = (_: unknown, failed: (reason: string) => void) => failed(reason);
  vi.stubGlobal('navigator', { camera: { getPicture } });
  const answer = new PhotoProvider().selectImage();
  if (text) await expect(answer).rejects.toMatchObject({ text });
  else await expect(answer).resolves.toBeUndefined();
});

// Bare data gets the prefix, a whole data URL stays unchanged.
it.each(['/9j/4AAQ', 'data:image/jpeg;base64,/9j/4AAQ'])(
  'makes a picture of what the phone’s album gives: %s',
  async data => {
    const getPicture = (done: (data: string) => void) => done(data);
    vi.stubGlobal('navigator', { camera: { getPicture } });
    expect(await new PhotoProvider().selectImage()).toBe('data:image/jpeg;base64,/9j/4AAQ');
  },
);
