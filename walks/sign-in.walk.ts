import { expect, it } from 'vitest';
import { usePhones } from './phone';

const openPhone = usePhones();

it('signs a player in by phone and code, greets them by name and knows them after a reload', async () => {
  const { page, signIn, errors } = await openPhone();
  await signIn('13812345678');
  await page.getByRole('button', { name: '沈知意' }).waitFor();
  await page.reload();
  await page.getByRole('button', { name: '沈知意' }).waitFor();
  expect(errors).toEqual([]);
});
