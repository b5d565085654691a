import { expect } from 'vitest';
import { moveFingers, tapAt } from './fingers';
import type { Phone } from './phone';

/** Companies as a player reaches and uses them. */
export function companiesOf({ page }: Phone) {
  const button = (name: string | RegExp) => page.getByRole('button', { name });
  return {
    button,
    ok: () =>
      page
        .getByRole('dialog')
        .getByRole('button', { name: /^(确定|确认)$/ })
        .last()
        .tap(),
    /** Once the city has been drawn. */
    arrived: () => page.getByRole('status', { name: '加载中' }).waitFor({ state: 'detached' }),
    /** Ends when the company is known: before that, it lets nobody do anything. */
    async enter(name: string) {
      await button('公司管理').tap();
      await page.getByRole('dialog').getByRole('button', { name }).tap();
      const chairman = page.locator('company-overview').last().locator('dt', { hasText: '董事长' }).locator('+ dd');
      await expect.poll(() => chairman.textContent()).not.toBe('--');
    },
    /** Brings a building of the city under the finger and taps it. */
    async tapBuilding(name: string) {
      const building = page.locator('home-map').getByRole('button', { name, exact: true });
      // Away from the buttons that lie over the map.
      const within = (at: number, least: number, most: number) => Math.max(least, Math.min(most, at)) - at;
      for (let moves = 0; moves < 12; moves++) {
        const box = (await building.boundingBox())!;
        const [x, y] = [box.x + box.width * 0.45, box.y + box.height * 0.6];
        const [dx, dy] = [within(x, 90, 300), within(y, 220, 600)];
        if (!dx && !dy) return tapAt(page, x, y);
        const step = (way: number) => Math.sign(way) * Math.min(150, Math.abs(way) + 20);
        await moveFingers(page, [{ from: [195, 400], to: [195 + step(dx), 400 + step(dy)] }]);
      }
      throw new Error(`${name} is out of reach`);
    },
  };
}
