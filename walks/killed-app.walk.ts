import { mkdtempSync, readlinkSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import process from 'node:process';
import { afterAll, expect, it } from 'vitest';
import { type Phone, usePhones } from './phone';
import { toPlatform } from './platform';

const openPhone = usePhones();
const profile = mkdtempSync(join(tmpdir(), 'phone-'));
/** The browser names itself there, and leads a group of processes. */
const kill = () => process.kill(-readlinkSync(join(profile, 'SingletonLock')).split('-').at(-1)!, 'SIGKILL');
afterAll(() => rmSync(profile, { recursive: true, maxRetries: 9 }));

it('still knows the player and what he was writing after the phone has ended the app', async () => {
  const words = async (phone: Phone) => {
    await toPlatform(phone, '个人');
    await phone.page.locator('page-contact .entry', { hasText: '设置' }).tap();
    await phone.page.getByText('问题反馈').tap();
    return phone.page.getByLabel('请输入详细问题和意见');
  };
  const phone = await openPhone('', { profile });
  const { page, sandbox, signIn } = phone;
  await signIn(sandbox.world.accounts.all[0].phone);
  await (await words(phone)).fill('写到一半，手机没电了');
  await page.waitForTimeout(5000); // by then a browser hasn't saved its local storage yet
  kill();
  const again = await openPhone('', { profile, sandbox });
  expect(await (await words(again)).inputValue()).toBe('写到一半，手机没电了');
});

it('starts also where the browser forgets at each start what was put back', async () => {
  const { page } = await openPhone();
  const field = page.getByLabel('手机号', { exact: true });
  await field.waitFor();
  await page.context().addInitScript(() => localStorage.clear());
  await page.reload();
  await field.waitFor();
});
