import { checkIsWXCallback } from './wx-callback';

it('gives WeChat’s code once, whatever the user reloads', () => {
  history.replaceState(null, '', '/app/?a=b==&code=0x1&state=QXORAWX&nojump#/x');
  expect(checkIsWXCallback()).toEqual({ code: '0x1', state: 'QXORAWX' });
  expect(location.href).toMatch(/\/app\/\?a=b==&nojump#\/x$/);
  expect(checkIsWXCallback()).toBeUndefined();
});

it('takes a code without a state for something else', () => {
  history.replaceState(null, '', '/app/?code=7');
  expect(checkIsWXCallback()).toBeUndefined();
  expect(location.search).toBe('?code=7');
});
