/*
 * Drives the city map in a browser page by touch, mouse and keys, and checks what a player would
 * see. Each walk opens its own phone, signs in, waits with `stands` until the loading sign is
 * gone, and works through the helpers of `cityOf`, which look elements up afresh when used.
 * Positions are read from the boxes of building buttons, moving things are compared as whole
 * canvas images. Troubles with the connection are staged by routes, which have to be in place
 * before the action whose requests they are to catch.
 */
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { moveFingers, tapAt } from './fingers';
import { usePhones } from './phone';
import { hold } from './slow-answers';

const openPhone = usePhones();
const player = '13812345678';

/** How a player sees and uses the city: buildings are found by the names on their signs. */
function cityOf(page: Page) {
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  const building = (name: string) => page.locator('home-map').getByRole('button', { name, exact: true });
  return {
    button,
    building,
    async stands() {
      await page.locator('page-city-game-home').waitFor();
      await page.getByRole('status', { name: '加载中' }).waitFor({ state: 'detached' });
    },
    place: async (name: string) => (await building(name).boundingBox())!,
    // Touches a spot instead of the button, so Playwright doesn't check what lies on top. A box at
    // 100, 200 that is 80 wide and 50 high is touched at 136, 230.
    async tap(name: string) {
      const { x, y, width, height } = (await building(name).boundingBox())!;
      await tapAt(page, x + width * 0.45, y + height * 0.6);
    },
    async choose(name: string) {
      await page.locator('.town').tap();
      await page.getByRole('radio', { name }).tap();
    },
    /** Gives up an open box. */
    tapBeside: () => tapAt(page, 195, 830),
    /** What moves, as it is drawn at the moment. */
    life: () => page.locator('#cityCanvas').evaluate((canvas: HTMLCanvasElement) => canvas.toDataURL()),
    /** The same in the first frame after the page above has made way. */
    firstSight: () =>
      page.locator('#cityCanvas').evaluate(async (canvas: HTMLCanvasElement) => {
        const frame = () => new Promise(requestAnimationFrame);
        // A canvas on a hidden page has no layout and an `offsetWidth` of 0, so this ends with the
        // first frame in which the page shows again. One more frame lets what is drawn then reach
        // the canvas before it is read.
        while (!canvas.offsetWidth) await frame();
        await frame();
        return canvas.toDataURL();
      }),
  };
}
/**
 * A request without a body counts as `{}` and gives undefined, so callers need `?.` before they
 * look at the name.
 */
const methodOf = (request: { postData(): string | null }) =>
  (JSON.parse(request.postData() ?? '{}') as { method?: string }).method;

it('pans, zooms, opens buildings, and finds the city where it was after another page', async () => {
  const { page, signIn, errors } = await openPhone();
  const { button, building, stands, place, tap, tapBeside, life, firstSight } = cityOf(page);
  await signIn(player);
  await stands();
  const before = await place('市政厅');
  await moveFingers(page, [{ from: [200, 500], to: [160, 440] }]);
  // The finger goes from 200, 500 to 160, 440, so the map has to follow by 40 and 60, to within
  // half a pixel.
  await expect.poll(async () => (await place('市政厅')).x).toBeCloseTo(before.x - 40, 0);
  expect((await place('市政厅')).y).toBeCloseTo(before.y - 60, 0);

  // A swipe goes on by itself.
  const pushed = await place('市政厅');
  // Lifted without a rest after 100 pixels; more than 150 are asked for, which the finger alone
  // can't give.
  await moveFingers(page, [{ from: [300, 400], to: [200, 400] }], 0);
  await expect.poll(async () => (await place('市政厅')).x).toBeLessThan(pushed.x - 150);
  await moveFingers(page, [{ from: [300, 400], to: [80, 460] }]);
  await tap('超市');
  await page.getByRole('heading', { name: '超市' }).waitFor();
  await page.getByRole('dialog').getByRole('button', { name: '服装店' }).waitFor();
  await tapBeside();
  await page.getByRole('heading', { name: '超市' }).waitFor({ state: 'hidden' });

  // What lies between two fingers stays there, and under the mouse, too.
  const [x, y] = [195, 500];
  const turnsAround = async (zoom: () => Promise<unknown>) => {
    const old = await place('市政厅');
    await zoom();
    // First the change, then the standstill: a map that hasn't begun to zoom is stable as well,
    // and would be measured too early.
    await expect.poll(async () => (await place('市政厅')).width).not.toBe(old.width);
    await (await building('市政厅').elementHandle())!.waitForElementState('stable');
    const now = await place('市政厅');
    const scale = now.width / old.width;
    // The point x, y is fixed and distances from it are multiplied by the scale: with x at 195, an
    // edge at 95 and a scale of 0.5, the edge has to land at 195 - 50 = 145.
    expect(now.x).toBeCloseTo(x + (old.x - x) * scale, 0);
    expect(now.y).toBeCloseTo(y + (old.y - y) * scale, 0);
    return scale;
  };
  const pinch = [
    { from: [x - 100, y], to: [x - 30, y] },
    { from: [x + 100, y], to: [x + 30, y] },
  ] as const;
  expect(await turnsAround(() => moveFingers(page, pinch))).toBeLessThan(0.9);
  await page.mouse.move(x, y);
  expect(await turnsAround(() => page.mouse.wheel(0, -100))).toBeGreaterThan(1);

  const left = await place('市政厅');
  await button('任务').tap();
  await page.locator('page-city-game-home.ion-page-hidden').waitFor({ state: 'attached' });
  const still = await life();
  await page.waitForTimeout(500);
  expect(await life()).toBe(still);
  // Started before the tap and not awaited, since it must already be watching in the page when the
  // city returns. Awaited here, it would block the very tap it waits for.
  const first = firstSight();
  await button('返回').tap();
  expect(await first).toBe(still); // cars and neon are there before they move on
  await expect.poll(life).not.toBe(still);
  await expect.poll(() => place('市政厅')).toEqual(left);
  expect(errors).toEqual([]);
});

it('visits another city: only the one that is confirmed, also after a restart, without what comes late from the last', async () => {
  const { page, signIn, errors } = await openPhone();
  const { button, building, stands, choose, tapBeside } = cityOf(page);
  await signIn(player);
  await stands();
  await choose('南京市');
  await tapBeside();
  await page.getByRole('radio', { name: '南京市' }).waitFor({ state: 'hidden' });
  await page.locator('.town').tap();
  expect(await button('确定').isDisabled()).toBe(true);
  await tapBeside();
  await page.getByRole('radio', { name: '南京市' }).waitFor({ state: 'hidden' });

  // The companies of the first city are still on their way when the player moves on.
  const { answer } = await hold(page, 'cityGameCompany.getPlayerCompanys', { once: true });
  await button('任务').tap();
  await page.getByRole('heading', { name: '任务' }).waitFor();
  await button('返回').tap();
  await choose('云栖镇');
  await button('确定').tap();
  await stands();
  answer();
  await page.locator('.town', { hasText: '云栖镇' }).waitFor();
  await building('银行').waitFor();
  // Time for the late reply to do its harm: taken for the new city's, it would put companies where
  // there must be none.
  await page.waitForTimeout(500);
  await button('公司管理').tap();
  await page.getByText('还没创办任何企业').waitFor();

  await page.reload();
  await stands();
  await page.locator('.town', { hasText: '云栖镇' }).waitFor();
  expect(errors).toEqual([]);
});

it('shows what it has when pictures fail, or may only be shown and not read', async () => {
  const { page, signIn } = await openPhone();
  const { building, stands, life, tap, button } = cityOf(page);
  const crashes: Error[] = [];
  page.on('pageerror', error => crashes.push(error));
  await page.route(/\/(dynamics|company)\/|bank|car1/, route => route.abort());
  // Handlers set later run first, and `fallback` passes on to the earlier one. So scripts can't
  // fetch these pictures while `img` elements may load them, except for those the route above
  // aborts.
  await page.route('**/imgs/common/**', route =>
    ['xhr', 'fetch'].includes(route.request().resourceType()) ? route.abort() : route.fallback(),
  );
  await signIn(player);
  await stands();
  await building('市政厅').waitFor();
  expect(await building('银行').count()).toBe(0);
  const ground = page.locator('home-map .scenery img').first();
  expect(await ground.evaluate((image: HTMLImageElement) => image.naturalWidth)).toBeGreaterThan(1000);
  const first = await life();
  await expect.poll(life).not.toBe(first);
  await tap('服装店');
  await expect.poll(() => button('返回').or(page.getByText('敬请期待')).count()).toBeGreaterThan(0);
  expect(crashes).toEqual([]);
});

it('ends the loading without a connection, says so, and goes on when asked to', async () => {
  const { page, signIn } = await openPhone();
  const { button, building, stands, choose } = cityOf(page);
  // Cuts off just the calls whose method begins with `cityGame`. It has a name because `unroute`
  // needs the same function again to lift it.
  const lost = (route: {
    request(): { postData(): string | null };
    abort(): Promise<void>;
    fallback(): Promise<void>;
  }) => (methodOf(route.request())?.startsWith('cityGame') ? route.abort() : route.fallback());
  await page.route('**/rpc/v0', lost);
  await signIn(player);
  await page.getByText('城市加载失败，请检查网络').waitFor();
  await stands();
  await page.unroute('**/rpc/v0', lost);
  await button('重新加载').tap();
  await stands();
  await building('市政厅').waitFor();
  await page.locator('.town', { hasText: '上海市' }).waitFor();

  // A known city is drawn from memory.
  await choose('南京市');
  // Cut between the choice and its confirmation, so that the load which 确定 starts finds no
  // connection.
  await page.route('**/rpc/v0', lost);
  await button('确定').tap();
  await stands();
  expect(await page.getByText('城市加载失败').count()).toBe(0);
  await building('市政厅').waitFor();
});

it('leads from the lighthouse to the platform, and back into the city', async () => {
  const { page, signIn, errors } = await openPhone();
  const { button, stands, tap } = cityOf(page);
  await signIn(player);
  await stands();
  await tap('启明星港');
  await button('挖矿').waitFor();
  await page.goBack();
  await button('仓库').tap();
  await page.getByRole('heading', { name: '仓库' }).waitFor();
  expect(errors).toEqual([]);
});

it('opens a building for who has only keys, says where he is, and takes him back to it', async () => {
  const { page, signIn, errors } = await openPhone();
  const { building, button, stands } = cityOf(page);
  await signIn(player);
  await stands();
  await building('矿场').press('Enter');
  await page.locator('h1:focus', { hasText: '矿场' }).waitFor();
  // From the focused heading, one step back in the tab order has to reach the control that leads
  // back to the map.
  await page.keyboard.press('Shift+Tab');
  await page.keyboard.press('Enter');
  await page.locator('home-map img:focus').waitFor();
  expect(await page.locator('home-map img:focus').getAttribute('alt')).toBe('矿场');

  await button('聊天').press('Enter');
  await page.locator('home-chat section:focus').waitFor();
  await page.keyboard.press('Escape');
  await expect.poll(() => button('聊天').evaluate(chat => chat === document.activeElement)).toBe(true);
  expect(errors).toEqual([]);
});
