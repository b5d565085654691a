import { expect, it, vi } from 'vitest';
import { LoadProgress, LoadStep } from './progress';

const steps: LoadStep[] = ['style', 'player', 'companies', 'ground', 'build', 'company'];

it('is complete when all has come, whether it came in parts, failed, or was nothing at all', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  const progress = new LoadProgress();
  for (const step of steps) progress.expect(step);
  progress.expect('company', 0); // no companies, no pictures
  progress.expect('build', 3);
  expect(progress.percent).toBe(15);
  progress.arrived('style');
  for (let part = 0; part < 10; part++) progress.arrived('ground', 0.1);
  for (let picture = 0; picture < 4; picture++) progress.arrived('build'); // one of them told twice
  expect(progress.percent).toBe(50);
  expect(await progress.wait('player', Promise.reject(new Error('no connection')))).toBeUndefined();
  expect(await progress.wait('companies', Promise.resolve('farm'))).toBe('farm');
  expect(progress.percent).toBe(90);
});
