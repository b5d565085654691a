/*
 * Plays two money-spending features on a phone page, a prize turntable and a crowd-funding
 * project, against a sandbox whose world the test reads and steers directly. Each walk notes the
 * state of the world first, taps through the page, and then compares the page's words with
 * balances, logs or ledger entries. Spending buttons are often tapped twice in quick succession,
 * so a doubled charge shows up as a wrong number. The notes taken before a step have to be read
 * before its first tap, or the differences mean nothing.
 */
import { expect, it } from 'vitest';
import { TokenType, TransferEventCode } from '../src/core/enums';
import { toMine } from './mine';
import { usePhones } from './phone';
import { pay } from './sign-in';

const openPhone = usePhones();

it('spins the turntable for nothing, then for QXT: charged once, though a finger is fast and an answer gets lost', async () => {
  const phone = await openPhone();
  const { page, sandbox, errors } = phone;
  const { turntable, wallets } = sandbox.world;
  const { id } = await toMine(phone);
  // Reads both balances anew on each call, in the fixed order QXT, QXS, which the comparisons
  // below rely on.
  const held = () => [TokenType.QXT, TokenType.QXS].map(type => wallets.balance(id, type));
  const won = page.locator('win-card');
  const start = page.getByRole('button', { name: '抽奖' });
  await page.locator('.lift').getByText('幸运转盘').tap();
  await page.getByText('今日还有3次机会(1次免费)').waitFor();

  const [qxt, qxs] = held();
  const before = turntable.logs(id).length;
  // Fixes the draw: 0.3 lands on 50 QXS here, and 0.9 further down lands on 88 钻石.
  turntable.luck = () => 0.3;
  await start.dblclick();
  await won.getByText('50 QXS').waitFor();
  // Measures the wheel as drawn: bounding boxes include any CSS rotation, so the prize at the top
  // is found by position, not by its order in the markup.
  const top = await page.locator('.prizes').evaluate(wheel => {
    const { left, width } = wheel.getBoundingClientRect();
    const middle = ({ left, width }: DOMRect) => left + width / 2;
    const heights = [...wheel.children].map(prize => prize.querySelector('img')!.getBoundingClientRect());
    // Keeps the index of the smallest top edge; on a tie the earlier prize stays. Tops of 120, 80
    // and 80 give index 1.
    const highest = heights.reduce((best, box, i) => (box.top < heights[best].top ? i : best), 0);
    return { name: wheel.children[highest].textContent, aside: middle(heights[highest]) - (left + width / 2) };
  });
  expect(top.name).toBe('50 QXS');
  // Allows under 2 pixels between the middle of the prize and the middle of the wheel.
  expect(Math.abs(top.aside)).toBeLessThan(2);
  // The first spin is free, so QXT is unchanged, and the double tap may add only one prize and one
  // log entry.
  expect(held()).toEqual([qxt, qxs + 50]);
  expect(turntable.logs(id)).toHaveLength(before + 1);
  await won.getByRole('button', { name: '确定' }).tap();
  await page.getByText('今日还有2次机会(10QXT1次)').waitFor();

  turntable.luck = () => 0.9;
  // Lets the play request reach the server but drops its answer, so the spin has happened while
  // the page hears nothing of it. The route stays in place, so a repeated request loses its answer
  // as well.
  await page.route('**/rpc/v0', async (route, request) => {
    if (request.postDataJSON().method !== 'activity.playLuckyTurntable') return route.continue();
    await route.fetch();
    await route.abort();
  });
  // The card of the first spin has to be gone before the next tap on the start button.
  await won.waitFor({ state: 'detached' });
  await start.tap();
  await won.getByText('88 钻石').waitFor();
  // One charge of 10 QXT, however often the page asked; the diamonds change neither balance.
  expect(held()).toEqual([qxt - 10, qxs + 50]);
  await won.getByRole('button', { name: '关闭' }).tap();
  await page.getByText('今日还有1次机会(10QXT1次)').waitFor();
  await page.getByRole('button', { name: '我的奖品' }).tap();
  await page.locator('x-box').getByText('奖品:88 钻石').first().waitFor();
  // The aborted requests leave ERR_FAILED messages of their own; any other error still fails the
  // walk.
  expect(errors.filter(text => !/ERR_FAILED/.test(text))).toEqual([]);
});

it('backs a package twice: ledger, packages and the project’s progress agree', async () => {
  const phone = await openPhone();
  const { page, sandbox, errors } = phone;
  const { funding, wallets } = sandbox.world;
  const { id, payPassword } = await toMine(phone);
  await page.getByRole('button', { name: '众筹' }).tap();
  await page.locator('page-crowd-funding').getByText('月台便当').tap();
  const detail = page.locator('page-crowd-funding-detail');
  await detail.getByText('未参与众筹').waitFor();
  const project = funding.items.find(({ name }) => name === '月台便当')!;
  const { fundTotalNumber } = funding.statistics(project.id);
  await detail.getByRole('button', { name: '立即众筹' }).tap();

  const gear = page.locator('page-crowd-funding-pay .tier', { hasText: '双人便当' });
  // The count is the total expected after each round: one package after the first, two after the
  // second.
  for (const count of [1, 2]) {
    await gear.getByRole('button', { name: '去支持' }).dblclick();
    await page.getByRole('button', { name: '确认' }).dblclick();
    await pay(page, payPassword!);
    await page.getByText('支持成功').waitFor();
    await page.getByRole('button', { name: '确定' }).tap();
    await gear.getByText(`我已支持${count}份`).waitFor();
  }
  // Exactly two entries of 60 may exist, one for each round; a double tap that got through would
  // add a third.
  const paid = wallets.ledger(id, TokenType.QXS).filter(({ desc }) => desc.startsWith('月台便当'));
  expect(paid.map(({ value, event }) => [value, event])).toEqual([
    [60, TransferEventCode.CROWD_FUNDING],
    [60, TransferEventCode.CROWD_FUNDING],
  ]);
  await page.locator('page-crowd-funding-pay').getByRole('button', { name: '返回' }).tap();
  await detail.getByText('已参与众筹').waitFor();
  // residents back it, too
  const shown = async () => Number(/已支持(\d+)份/.exec(await detail.innerText())?.[1]);
  // Until the text matches, the number is NaN, which fails the comparison and lets the poll go on.
  await expect.poll(shown).toBeGreaterThanOrEqual(fundTotalNumber + 2);
  expect(errors).toEqual([]);
});
