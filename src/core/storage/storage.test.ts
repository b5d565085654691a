import { localStorageDefine } from './local-storage';
import { storage } from './storage';

it('remembers for this run what the phone won’t store', async () => {
  vi.spyOn(console, 'warn').mockReturnValue(); // there is no database here
  expect(await storage.get('logTurn')).toBeNull();
  await storage.set('logTurn', false);
  expect(await storage.get('logTurn')).toBe(false);
});

it('keeps each red dot that was seen', () => {
  localStorageDefine.setRedDotOnce('asymmetry', 'true');
  localStorageDefine.setRedDotOnce('other', 'x');
  expect(localStorageDefine.getRedDotOnce('asymmetry')).toBe('true');
  expect(localStorageDefine.getRedDotOnce('never')).toBeUndefined();
});
