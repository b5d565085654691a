import { base64Decode, base64Encode } from '../util/base64';
import { endWith3rdPayResultBy3rdApp, get3rdLoginRequestBy3rdApp, get3rdPayRequestBy3rdApp } from './partner-bridge';

const payment = { reqType: 2, data: { appId: '7', cpOrderId: 'A1', qxt: 3, note: '一把剑' } };

/** A phone whose native side answers like this, and notes what it is sent. */
function phone(userAgent: string, request: () => unknown) {
  const sent: unknown[] = [];
  vi.stubGlobal('navigator', { userAgent });
  vi.stubGlobal('cordova', {
    exec(done: (answer: unknown) => void, _: unknown, service: string, action: string, args: unknown[]) {
      expect(service).toBe('qxoraSdkFor3rd');
      if (action === 'get3rdRequestBy3rdApp') return done(request());
      sent.push(action, ...args);
      done(true);
    },
  });
  return sent;
}
afterEach(() => vi.unstubAllGlobals());

it.each([
  ['keeps the request', () => JSON.stringify(payment)],
  [
    'hands it out only once',
    (
      texts => () =>
        texts.pop()
    )([JSON.stringify(payment)]),
  ],
])('finds a payment after asking for a sign-in, when the phone %s', async (_, request) => {
  phone('Android', request);
  expect(await get3rdLoginRequestBy3rdApp()).toBeNull();
  expect(await get3rdPayRequestBy3rdApp()).toEqual(payment.data);
});

it('takes no request that is missing or broken', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  for (const text of [undefined, '{', 'null', '{"reqType":2}']) {
    phone('Android', () => text);
    expect(await get3rdPayRequestBy3rdApp()).toBeNull();
  }
  vi.unstubAllGlobals();
  expect(await get3rdPayRequestBy3rdApp()).toBeNull();
});

it('speaks Base64 behind scheme addresses on iOS', async () => {
  const sent = phone('iPhone', () => `qxora://${base64Encode(JSON.stringify(payment))}`);
  expect(await get3rdPayRequestBy3rdApp()).toEqual(payment.data);
  await endWith3rdPayResultBy3rdApp({ code: 1, errMsg: '返回原游戏' }, 'game7://');
  const [action, address] = sent as string[];
  expect(action).toBe('endWith3rdResultBy3rdApp');
  expect(address.startsWith('game7://')).toBe(true);
  expect(JSON.parse(base64Decode(address.slice(8)))).toEqual({
    reqType: 2,
    data: { code: 1, errMsg: '返回原游戏' },
  });
});

it('sends no answer on iOS to a game without a scheme address', async () => {
  const error = vi.spyOn(console, 'error').mockReturnValue();
  const sent = phone('iPhone', () => undefined);
  await endWith3rdPayResultBy3rdApp({ code: 0 });
  expect(sent).toEqual([]);
  expect(error).toHaveBeenCalled();
});
