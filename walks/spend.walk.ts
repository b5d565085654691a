import { expect, it } from 'vitest';
import { Phone, usePhones } from './phone';

const openPhone = usePhones();
const giftId = 9601;

/** A gift for a friend, one tap away; the server's answer to it comes late or never. */
async function giftInHand({ page, sandbox, signIn }: Phone, answerAfterMS?: number) {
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
    if (answerAfterMS === undefined) return route.abort();
    await page.waitForTimeout(answerAfterMS);
    await route.fulfill({ response });
  });
  const row = page.locator('cg-prop-item').filter({ hasText: '伴手礼盒' });
  const { house } = sandbox.world.cityGame.people.citizen(10001);
  return { asked, use: row.getByRole('button', { name: '使用' }), left: () => house.stock.get(giftId) };
}

it('gives one gift however late the answer comes', async () => {
  const phone = await openPhone();
  const { use, left } = await giftInHand(phone, 13_000);
  await use.tap();
  await phone.page.waitForTimeout(11_000); // the loading has gone by itself
  await use.tap();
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
