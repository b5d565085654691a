import { wechatTrip } from '../../account/outside/wechat-trip';
import { checkIsWXCallback } from './wx-callback';

beforeEach(() => sessionStorage.clear());

it('gives WeChat’s code once, whatever the user reloads', () => {
  const trip = wechatTrip.start();
  history.replaceState(null, '', `/app/?a=b==&trip=${trip}&code=0x1&state=QXORAWX&nojump#/x`);
  expect(checkIsWXCallback()).toEqual({ code: '0x1', state: 'QXORAWX' });
  expect(location.href).toMatch(/\/app\/\?a=b==&nojump#\/x$/);
  expect(checkIsWXCallback()).toBeUndefined();
});

it('takes no code from a link that somebody else has made, and takes it out of the address', () => {
  const open = (trip = '') => {
    history.replaceState(null, '', `/app/?code=theirs&state=QXORAWX${trip}`);
    return checkIsWXCallback();
  };
  expect(open()).toBeUndefined();
  expect(location.search).toBe('');
  const ours = wechatTrip.start(); // and while somebody is on his way
  expect([open(), open(`&trip=${ours}`)]).toEqual([undefined, undefined]);
  wechatTrip.start();
  expect([open('&trip='), open('&trip=true')]).toEqual([undefined, undefined]);
});

it('starts without a code where the browser blocks the store that knows of the trip', () => {
  const block = () => {
    throw new DOMException('blocked', 'SecurityError');
  };
  vi.spyOn(console, 'warn').mockReturnValue();
  vi.spyOn(Storage.prototype, 'getItem').mockImplementation(block);
  vi.spyOn(Storage.prototype, 'setItem').mockImplementation(block);
  history.replaceState(null, '', '/app/?trip=1&code=0x1&state=QXORAWX');
  expect([checkIsWXCallback(), wechatTrip.startsByItself()]).toEqual([undefined, false]);
  vi.restoreAllMocks();
});

it('puts the share link that went along back into its place', () => {
  history.replaceState(null, '', `/app/?trip=${wechatTrip.start()}&code=0x1&state=eyJuIjo3fQ`);
  expect(checkIsWXCallback()).toMatchObject({ code: '0x1' });
  expect(location.search).toBe('?shareinto=eyJuIjo3fQ');
});

it('takes a code without a state for something else', () => {
  history.replaceState(null, '', '/app/?code=7');
  expect(checkIsWXCallback()).toBeUndefined();
  expect(location.search).toBe('?code=7');
});
