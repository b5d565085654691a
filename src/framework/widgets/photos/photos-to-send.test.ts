/*
 * Runs the upload queue against a fake server: its order, what a refused picture does to the
 * others, and its patience with a slow answer. Each picture has its own size in bytes, which
 * serves as its name in the requests and in the codes.
 */
import { fakeServer } from '../../../core/rpc/fake-server';
import { PhotosToSend } from './photos-to-send';

const picture = (bytes: number) => `data:image/jpeg;base64,${btoa('x'.repeat(bytes))}`;

it('sends pictures one by one, says which one is missing, and sends only that one again', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  let [running, most, refuse] = [0, 0, '2'];
  const { asked } = fakeServer({
    'picture.uploadPicture': async ({ fileSize }: { fileSize: string }) => {
      // Counts uploads under way at the same moment; the highest count must stay 1.
      most = Math.max(most, ++running);
      await new Promise(resolve => setTimeout(resolve));
      running--;
      // `upload()` catches this and marks the picture as failed, so the queue goes on to 3 and 4.
      if (fileSize === refuse) throw { code: 1001, message: '太大了' };
      return { code: `${fileSize}.jpeg` };
    },
  });
  const sizes = () => asked('picture.uploadPicture').map(call => (call as { fileSize: string }).fileSize);
  const photos = new PhotosToSend();
  for (const bytes of [1, 2, 3, 4]) photos.add(picture(bytes));
  await expect(photos.codes()).rejects.toMatchObject({ text: '有图片没有上传成功，请重新上传或删除它' });
  expect(photos.all.map(({ state }) => state)).toEqual(['sent', 'failed', 'sent', 'sent']);
  expect(most).toBe(1);

  photos.remove(photos.all[2]);
  refuse = '';
  expect(await photos.codes()).toEqual(['1.jpeg', '2.jpeg', '4.jpeg']);
  // The second call sends only picture 2 again, because 1 and 4 have their codes and 3 was
  // removed.
  expect(sizes()).toEqual(['1', '2', '3', '4', '2']);
});

it('waits for a large picture as long as a weak network needs', async () => {
  vi.useFakeTimers();
  fakeServer({
    'picture.uploadPicture': () => new Promise(done => setTimeout(done, 100_000, { code: 'a.jpeg' })),
  });
  const photos = new PhotosToSend();
  photos.add(picture(900_000));
  // Not awaited yet: the answer comes only once the fake clock has moved on by 100 seconds.
  const codes = photos.codes();
  await vi.advanceTimersByTimeAsync(100_000);
  vi.useRealTimers();
  expect(await codes).toEqual(['a.jpeg']);
});
