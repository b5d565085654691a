/*
 * Plays on the mining tab with real touches: one walk empties the energy balls on the canvas and
 * filters the records, the other scrolls and swipes through the ranking boards. Both sign in
 * through toMine and take their expected numbers from the sandbox's collections and wallets. Since
 * the balls are drawn on a canvas, no locator can find them, and tapBalls sweeps a grid until the
 * sandbox's log says that all are empty.
 */
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { TokenType } from '../src/core/enums';
import { companiesOf } from './companies';
import { moveFingers } from './fingers';
import { toMine } from './mine';
import { usePhones } from './phone';

const openPhone = usePhones();

/** Balls roll where they like, and may lie on each other: taps from the floor up, beside the icons, until all have been hit. */
async function tapBalls(page: Page, isDone: () => boolean) {
  // The icons must be there before they are measured, or the sweep would not know where to keep
  // away.
  await page.locator('page-mining .lift').getByText('幸运转盘').waitFor();
  const box = (await page.locator('energy-box canvas').boundingBox())!;
  // A canvas 400 wide gives a step of 25 and 15 columns, from x = 25 to 375.
  const step = box.width / 16;
  // a finger near an icon means the icon
  const icons = (await page.locator('page-mining .lift').boundingBox())!;
  // Free means more than a step to the left of, to the right of, or below the icons. A point
  // straight above them counts as taken.
  const isFree = (x: number, y: number) =>
    x < icons.x - step || x > icons.x + icons.width + step || y > icons.y + icons.height + step;
  await expect
    .poll(
      async () => {
        // With a height of 500 and a step of 25, rows run from 475 up to 325. Both loops ask
        // isDone before each tap, so the sweep ends with the last ball; if any is left, the poll
        // starts again at the floor.
        for (let y = box.height - step; y > 0.6 * box.height && !isDone(); y -= step)
          for (let x = step; x < box.width && !isDone(); x += step)
            if (isFree(box.x + x, box.y + y)) await page.touchscreen.tap(box.x + x, box.y + y);
        return isDone();
      },
      { timeout: 300_000 },
    )
    .toBe(true);
}

it('empties the full balls with a tap each, and finds what a game gave among its records', async () => {
  const phone = await openPhone();
  const { page, sandbox, errors } = phone;
  const { button } = companiesOf(phone);
  const { id } = await toMine(phone);
  const { energyLog, stored } = sandbox.world.collections.playerOf(id);
  const before = energyLog.length;
  // Relies on energyLog being the live list that grows by one record for each emptied ball.
  await tapBalls(page, () => energyLog.length === before + stored.length);
  // New records stand at the front of the log. The order in which the balls were hit is open, so
  // only the presence of each game is checked.
  expect(energyLog.slice(0, stored.length).map(({ gId }) => gId)).toEqual(expect.arrayContaining(stored));
  await button('一键收取').tap();
  await page.getByText('还没有可以收取的活力值').waitFor();

  await page.locator('user-balances').getByText('活力值').tap();
  const rows = page.locator('energy-record .tr');
  // This game must be listed before the filter is set, or its absence afterwards would prove
  // nothing.
  await rows.filter({ hasText: '星港快递' }).first().waitFor();
  await button('筛选').tap();
  await page.getByRole('option', { name: '云上茶馆' }).tap();
  await rows.filter({ hasText: '星港快递' }).first().waitFor({ state: 'detached' });
  // The log runs from new to old, so find gives the latest record of game 1, which the filtered
  // list must show in its first row.
  const { energy } = energyLog.find(({ gId }) => gId === 1)!;
  await rows.first().getByText(String(energy), { exact: true }).waitFor();
  await rows.first().getByText('云上茶馆').waitFor();
  expect(errors).toEqual([]);
});

it('swipes and taps through the boards, and finds the player’s own place', async () => {
  const phone = await openPhone();
  const { page, sandbox, errors } = phone;
  const { id } = await toMine(phone);
  const { wallets, collections } = sandbox.world;
  await page.locator('app-center').getByText('众筹').waitFor(); // it lies above the boards
  const own = page.locator('rank-board:visible .own');
  await own.getByText(wallets.balance(id, TokenType.QXT).toFixed(2)).waitFor();
  await page.locator('rank nav').getByText('累计游戏等级').tap();
  const levels = [...collections.of(id).values()].map(({ level }) => level);
  // The board shows the sum of all levels, so 2 and 3 would give 5. Without a start value, reduce
  // throws on an empty list: the player needs at least one game.
  await own.getByText(String(levels.reduce((sum, level) => sum + level)), { exact: true }).waitFor();
  // Centring the row leaves room for the finger to travel 150 pixels down from it.
  await own.evaluate(row => row.scrollIntoView({ block: 'center' }));
  const middle = async () => {
    const { y, height } = (await own.boundingBox())!;
    return y + height / 2;
  };
  const before = await middle();
  await moveFingers(page, [{ from: [190, before], to: [190, before + 150] }]);
  await expect.poll(middle).toBeGreaterThan(before + 100); // the page moves, whatever lies under the finger
  // Measured again because the page has just moved; a swipe at the old height could miss the row.
  const now = await middle();
  await moveFingers(page, [{ from: [320, now], to: [60, now] }]);
  await page.locator('rank nav [aria-current]').getByText('拉新榜').waitFor();
  await page.locator('rank-board:visible').getByText('上周邀请人数').waitFor();
  expect(errors).toEqual([]);
});
