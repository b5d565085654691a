import { AuthTypeCode } from '../../core/enums/app';
import { fakeServer } from '../../core/rpc/fake-server';
import { PartnerRequest } from './partner-request';

const lost = () => {
  throw { code: -1, message: 'post error: connection lost' };
};
const unsigned = () => {
  throw { code: 3001, message: '需要验证支付密码' };
};
const paid = () => ({ result: { code: 0 } });

it.each<[string, (() => object)[], object[]]>([
  ['was never begun', [], [{ code: 1 }]],
  ['is still being paid', [paid], [{ code: 0 }]],
  ['was paid by a call whose answer was lost', [lost, lost, paid], [{ code: 0 }]],
  ['was not paid by a call that was lost', [lost, unsigned], [{ code: 1 }]],
])('says the truth to the game of an order that %s', async (name, replies, told) => {
  vi.useFakeTimers();
  for (const method of ['log', 'warn'] as const) vi.spyOn(console, method).mockReturnValue();
  const heard: object[] = [];
  const exec = (done: () => void, _: unknown, plugin: string, method: string, [text]: [string]) => {
    if (method === 'endWith3rdResultBy3rdApp') heard.push(JSON.parse(text).data);
    done();
  };
  vi.stubGlobal('cordova', { exec });
  const left = [...replies];
  fakeServer({ 'user.payFor3rdApp': () => left.shift()!() });
  const request = PartnerRequest.of(AuthTypeCode.RechargeToken, { appId: 5, cpOrderId: name, qxt: 100 })!;
  if (replies.length) void request.pay('');
  const gone = request.abandon();
  void request.abandon();
  await vi.advanceTimersByTimeAsync(20_000);
  await gone;
  expect(heard).toMatchObject(told);
  expect(left).toEqual([]);
  vi.useRealTimers();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

it('answers on an iPhone once the network tells how the game is called', async () => {
  vi.useFakeTimers();
  for (const method of ['log', 'warn', 'error'] as const) vi.spyOn(console, method).mockReturnValue();
  vi.spyOn(navigator, 'userAgent', 'get').mockReturnValue('iPhone');
  const told = vi.fn();
  const exec = (done: () => void, _: unknown, plugin: string, method: string, args: string[]) => {
    if (method === 'endWith3rdResultBy3rdApp') told(...args); // the app asks other things by itself
    done();
  };
  vi.stubGlobal('cordova', { exec });
  let isDown = true;
  fakeServer({
    'game.getGameActivateDataByGameIds': () =>
      isDown ? lost() : { gameActivateDatas: [{ schemeUrls: ['game6://'] }] },
  });
  const answered = PartnerRequest.of(AuthTypeCode.Login, { appId: 6 })!.answer({ code: 0 });
  await vi.advanceTimersByTimeAsync(20_000);
  expect(told).not.toHaveBeenCalled();
  isDown = false;
  await vi.advanceTimersByTimeAsync(20_000);
  await answered;
  expect(told.mock.calls).toEqual([[expect.stringMatching(/^game6:/)]]);
  vi.useRealTimers();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});
