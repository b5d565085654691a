import { expect, it } from 'vitest';
import { Phone, usePhones } from './phone';

const openPhone = usePhones();
const giftId = 9601;

/** A gift for a friend, one tap away; the server's answer to it comes when `answered` says so, or never. */
async function giftInHand({ page, sandbox, signIn }: Phone, answered?: Promise<void>) {
  await signIn('13812345678');
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  await button('好友').tap();
  await page.locator('cg-friend-item').filter({ hasText: '林溪' }).getByLabel('聊天').tap();
  await page.locator('chat-log').getByRole('button', { name: '林溪', exact: true }).last().tap();
  await button('道具').tap();
  const asked: string[] = [];
  await page.route('**/rpc/v0', async (route, request) => {
    const { method } = request.postDataJSON();
    asked.push(method);
    if (method !== 'cityGameCompany.useProps') return route.continue();
    const response = await route.fetch();
    if (!answered) return route.abort();
    await answered;
    await route.fulfill({ response });
  });
  const row = page.locator('cg-prop-item').filter({ hasText: '伴手礼盒' });
  const { house } = sandbox.world.cityGame.people.citizen(10001);
  return { asked, use: row.getByRole('button', { name: '使用' }), left: () => house.stock.get(giftId) };
}

it('gives one gift however late the answer comes', async () => {
  const phone = await openPhone();
  let answer = () => {};
  const { use, left } = await giftInHand(phone, new Promise(resolve => (answer = resolve)));
  await use.tap();
  await phone.page.waitForTimeout(11_000); // the page is free again, the call isn't over
  await use.tap({ force: true });
  answer();
  await phone.page.getByText('使用成功').waitFor();
  expect(left()).toBe(3);
});

it('says that nobody knows when the answer is lost, and looks what is left', async () => {
  const phone = await openPhone();
  const { asked, use, left } = await giftInHand(phone);
  await use.tap();
  await phone.page.getByText('没有收到回复').waitFor();
  expect(left()).toBe(3);
  await expect.poll(() => asked).toContain('cityGameResource.getPlayerResources');
});

it('comes at once however slow the server is, can be left, and claims a reward once for three taps', async () => {
  const { page, signIn } = await openPhone();
  await signIn('13812345678');
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  await button('任务').waitFor();
  await page.getByRole('status', { name: '加载中' }).waitFor({ state: 'detached' });
  /** These methods, or all, are answered only when `answer` is called. `asked` tells how often they were asked. */
  const hold = async (method = '') => {
    const asked: string[] = [];
    let answer = () => {};
    const answered = new Promise<void>(resolve => (answer = resolve));
    await page.route('**/rpc/v0', async (route, request) => {
      if (!request.postDataJSON().method.startsWith(method)) return route.fallback();
      asked.push(method);
      await answered;
      await route.fallback();
    });
    return { asked, answer };
  };
  const all = await hold();
  await button('任务').tap();
  await page.getByRole('heading', { name: '任务' }).waitFor();
  await page.waitForTimeout(600); // were the page dimmed, its way back would be dead by now
  await button('返回').tap();
  await page.getByRole('heading', { name: '任务' }).waitFor({ state: 'detached' });
  expect(all.asked).not.toEqual([]);
  all.answer();

  const claims = await hold('cityGameMission.gainMissionAwards');
  await button('任务').tap();
  const claim = button('领取').first();
  await claim.click({ trial: true }); // the page has come to rest
  const { x, y } = (await claim.boundingBox())!;
  for (let tap = 0; tap < 3; tap++) {
    await page.touchscreen.tap(x + 10, y + 10);
    await page.waitForTimeout(700);
  }
  claims.answer();
  await page.getByText('领取成功').waitFor();
  expect(claims.asked).toHaveLength(1);
});
