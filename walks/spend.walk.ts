import { expect, it } from 'vitest';
import { Phone, usePhones } from './phone';
import { hold } from './slow-answers';

const openPhone = usePhones();
const giftId = 9601;

/** A gift for a friend, one tap away; the server's answer to it is on its way until `answer` is called. */
async function giftInHand({ page, sandbox, signIn }: Phone) {
  await signIn('13812345678');
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  await button('好友').tap();
  await page.locator('cg-friend-item').filter({ hasText: '林溪' }).getByLabel('聊天').tap();
  await page.locator('chat-log').getByRole('button', { name: '林溪', exact: true }).last().tap();
  await button('道具').tap();
  const { answer } = await hold(page, 'cityGameCompany.useProps', { early: true });
  const row = page.locator('cg-prop-item').filter({ hasText: '伴手礼盒' });
  const { house } = sandbox.world.cityGame.people.citizen(10001);
  return { answer, use: row.getByRole('button', { name: '使用' }), left: () => house.stock.get(giftId) };
}

it('gives one gift however late the answer comes', async () => {
  const phone = await openPhone();
  const { answer, use, left } = await giftInHand(phone);
  await use.tap();
  await phone.page.waitForTimeout(11_000); // the page is free again, the call isn't over
  await use.tap({ force: true });
  answer();
  await phone.page.getByText('使用成功').waitFor();
  expect(left()).toBe(3);
});

it('says that nobody knows when the answer is lost, and looks what is left', async () => {
  const phone = await openPhone();
  const { answer, use, left } = await giftInHand(phone);
  const looked = phone.page.waitForRequest(request => !!request.postData()?.includes('getPlayerResources'));
  answer(true);
  await use.tap();
  await phone.page.getByText('没有收到回复').waitFor();
  expect(left()).toBe(3);
  await looked;
});

it('comes at once however slow the server is, can be left, and claims a reward once for three taps', async () => {
  const { page, signIn } = await openPhone();
  await signIn('13812345678');
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  await button('任务').waitFor();
  await page.getByRole('status', { name: '加载中' }).waitFor({ state: 'detached' });
  const all = await hold(page);
  await button('任务').tap();
  await page.getByRole('heading', { name: '任务' }).waitFor();
  await page.waitForTimeout(600); // were the page dimmed, its way back would be dead by now
  await button('返回').tap();
  await page.getByRole('heading', { name: '任务' }).waitFor({ state: 'detached' });
  expect(all.calls).not.toEqual([]);
  all.answer();

  const claims = await hold(page, 'cityGameMission.gainMissionAwards');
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
  expect(claims.calls).toHaveLength(1);
});
