/*
 * Takes players through the community's posts against a sandbox whose world the walks can reach
 * into. They sign in, open the shared community address and act through `fingersOn`, which
 * addresses the page in front. Several sending buttons are clicked twice on purpose, and the
 * counts of likes, posts and comments then show whether it took effect once. Walks that need
 * trouble make it themselves, by replacing the method that keeps uploads or by moving the page's
 * clock.
 */
import { readFileSync } from 'node:fs';
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { Refusal } from '../sandbox/refusal';
import { usePhones } from './phone';
import { shareLink } from './share-link';

const openPhone = usePhones();
const community = shareLink({ n: 'page-game-detail', p: { onegameId: 1 } });
/** What a player does in the page in front. */
const fingersOn = (page: Page) => ({
  // Pages beneath can stay in the document with buttons of the same name; the last match is taken
  // as the one in front.
  button: (name: string) => page.getByRole('button', { name, exact: true }).last(),
  words: page.getByPlaceholder('写下你的想法...').last(),
  async choose(moment: string, place: number) {
    // Listens before the tap, since the event could otherwise be missed. Not awaited here, as that
    // tap is what brings it about.
    const chooser = page.waitForEvent('filechooser');
    await page.getByRole('button', { name: '相机/相册' }).last().tap();
    const buffer = readFileSync(`sandbox/pictures/imgs/imgManger/post-${moment}.webp`);
    await (await chooser).setFiles({ name: `${moment}.webp`, mimeType: 'image/webp', buffer });
    await page.getByAltText(`图片 ${place}`, { exact: true }).last().waitFor();
  },
});

it('reads, likes and answers posts, and another player sees it', async () => {
  const { page, sandbox, signIn, errors } = await openPhone();
  const { button, words, choose } = fingersOn(page);
  const { accounts } = sandbox.world;
  await signIn(accounts.all[0].phone);
  await button('任务').waitFor();
  await page.goto(sandbox.url + community);
  await button('社区').tap();
  await page.getByText('全部帖子 12').waitFor();
  await button('回复时间').tap();
  await button('发帖时间').tap();
  await page.locator('paged-end.over').waitFor({ state: 'detached' }); // a like would go with the old rows
  const rainy = page.locator('post-item', { hasText: '雨天茶客少' });
  // Two clicks have to make one like, so that the count settles at 17.
  await rainy.getByRole('button', { name: '赞' }).dblclick();
  await rainy.getByText('17', { exact: true }).waitFor();

  const guide = page.locator('post-item', { hasText: '三天开到五号馆' });
  await guide.getByRole('heading').tap();
  await page.getByText('全部评论 9').waitFor();
  await button('图片 2').tap();
  await page.locator('image-full').waitFor();
  await button('返回').tap();
  await button('回复 楼主').tap();
  await words.fill('照着做，真的开起来了');
  await choose('teahouse', 1);
  await button('回 帖').dblclick();
  await page.getByText('回贴成功').waitFor();
  await button('确定').tap();
  await page.getByText('全部评论 10').waitFor();
  await page.locator('comment-item', { hasText: '照着做，真的开起来了' }).waitFor();

  await page.getByText('水井这条太关键了').tap();
  await words.fill('井水真甜');
  await button('回 复').dblclick();
  await page.getByText('回复 @江雨薇 成功').waitFor();
  await button('确定').tap();
  await page.getByText('共12条回复').tap();
  await page.getByText('全部回复 12').waitFor();
  await button('返回').tap();
  await button('返回').tap();
  await guide.getByText('10', { exact: true }).waitFor();
  expect(errors).toEqual([]);

  // The same sandbox, so the second player meets the world that the first has changed.
  const other = await openPhone('', { sandbox });
  await other.signIn(accounts.all[1].phone);
  await fingersOn(other.page).button('任务').waitFor();
  await other.page.goto(sandbox.url + community);
  await fingersOn(other.page).button('社区').tap();
  await other.page.locator('post-item', { hasText: '三天开到五号馆' }).getByRole('heading').tap();
  await other.page.getByText('全部评论 10').waitFor();
  const comment = other.page.locator('comment-item', { hasText: '照着做，真的开起来了' });
  await expect
    .poll(async () => {
      // The list may hold more than it shows at first, so each round of the poll scrolls to the
      // end until the comment turns up.
      await other.page.locator('post-detail main').evaluate(box => box.scrollTo(0, box.scrollHeight));
      return comment.count();
    })
    .toBe(1);
  await comment.getByText('展开').tap();
  await comment.getByRole('button', { name: '图片 1' }).waitFor();
  expect(other.errors).toEqual([]);
});

it('tells of a picture that is missing, and posts once what was written', async () => {
  const { page, sandbox, signIn } = await openPhone();
  const { button, words, choose } = fingersOn(page);
  await signIn(sandbox.world.accounts.all[0].phone);
  await button('任务').waitFor();
  await page.goto(sandbox.url + community);
  await button('社区').tap();
  await button('发 帖').tap();
  await page.getByPlaceholder('标题...').fill('一路的风景');
  await words.fill('五张都在这里');
  for (const [index, moment] of ['teahouse', 'kitchen', 'courier', 'island', 'train'].entries())
    await choose(moment, index + 1);

  const { uploads } = sandbox.world.platform;
  // Bound, because the method is called later without its object.
  const keep = uploads.keep.bind(uploads);
  let sent = 0;
  // The third call is refused, once. Five kept pictures and that refusal make 6 calls; sending a
  // kept picture again, or uploading for the second click too, would give more.
  uploads.keep = (...picture) => {
    if (++sent === 3) throw new Refusal(1001, '存储空间不足');
    return keep(...picture);
  };
  await button('发 布').dblclick();
  await page.getByText('有图片没有上传成功').waitFor();
  await button('确定').tap();
  await button('返回').tap();
  await button('发 帖').tap(); // what he wrote is still there
  await button('发 布').dblclick();
  await page.getByText('发帖成功').waitFor();
  await button('确定').tap();
  expect(sent).toBe(6);
  await page.getByText('全部帖子 13').waitFor();
  const own = page.locator('post-item', { hasText: '一路的风景' });
  expect(await own.getByRole('button', { name: /^图片/ }).count()).toBe(5);
});

it('keeps a half-written post, with its picture, over an hour away', async () => {
  const { page, sandbox, signIn } = await openPhone();
  const { button, words, choose } = fingersOn(page);
  await signIn(sandbox.world.accounts.all[0].phone);
  await button('任务').waitFor();
  const write = async () => {
    await page.goto(sandbox.url + community);
    await button('社区').tap();
    await button('发 帖').tap();
  };
  await write();
  await page.getByPlaceholder('标题...').fill('一路的风景');
  await words.fill('写到一半，电话来了');
  await choose('train', 1);
  // Has to be waiting before the page resumes, as the app loads anew then.
  const started = page.waitForEvent('load');
  await page.evaluate(() => {
    document.dispatchEvent(new Event('freeze'));
    const { now } = Date;
    // 3,700,000 ms are 1 hour, 1 minute and 40 seconds. The shift lies between the two events, so
    // that on resuming the page finds more than an hour gone. It ends with the reload, which
    // brings a fresh `Date`.
    Date.now = () => now() + 3_700_000;
    document.dispatchEvent(new Event('resume'));
  });
  await started;
  await write();
  await expect.poll(() => words.inputValue()).toBe('写到一半，电话来了'); // once the server has said who plays
  await page.getByAltText('图片 1').waitFor();
  await button('发 布').tap();
  await page.getByText('发帖成功').waitFor();
  await button('确定').tap();
  // Once the post is out, nothing of the draft may come back.
  await write();
  expect(await words.inputValue()).toBe('');
});
