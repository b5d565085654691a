import { UserData } from '../data/user-data';
import { RpcErrorCode } from '../enums/rpc-error-code';
import { netConfig } from '../settings/net-config';
import { md5 } from '../util/digest';
import { waitForMS } from '../util/promises';
import { isLost } from './error-text';
import { failureText } from './failure';
import { answerOf } from './answer-of';
import type { RpcHelp, RpcRequestBody } from './call';
import { sentIn } from './gaps';
import { rpc, rpcHelpInit } from './rpc';

const refused = (code: number, message = '') => ({ error: { code, message } });

/** A server that gives these replies in turn, and notes what it is sent. A missing reply is a broken connection. */
function server(...replies: unknown[]) {
  const bodies: RpcRequestBody[] = [];
  vi.stubGlobal('fetch', async (_: string, { body }: { body: string }) => {
    bodies.push(JSON.parse(body));
    const reply = replies.shift();
    if (reply === undefined) throw new TypeError('Failed to fetch');
    return new Response(typeof reply === 'string' ? reply : JSON.stringify(reply));
  });
  return bodies;
}
/** What the player types, in turn; nothing more: closes the input. */
function player(...passwords: string[]) {
  const ui = {
    placeOfPlayer: () => () => true,
    payPasswordFromInput: vi.fn(async () => {
      const password = passwords.shift();
      if (password) return password;
      throw { code: -1, message: '取消输入支付密码' };
    }),
    alertMsg: vi.fn(),
    alertNoPayPassword: vi.fn(),
    puzzleVerify: vi.fn(async () => true),
  } satisfies RpcHelp;
  rpcHelpInit(ui);
  return ui;
}
let lines: string[];
beforeEach(() => {
  lines = [];
  vi.spyOn(console, 'log').mockImplementation((...line) => void lines.push(line.join(' ')));
  vi.spyOn(console, 'warn').mockReturnValue();
});
afterEach(() => {
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
  vi.useRealTimers();
});

describe('a call', () => {
  it('says where it comes from and carries the cookies that the server handed out', async () => {
    const bodies = server(
      { result: {}, newCookies: { a: { value: '1' }, b: { value: '2' } } },
      {
        result: {},
        newCookies: { b: { value: '3' } },
      },
      { result: {} },
      { result: {} },
    );
    localStorage.setItem('rpcCookie', '{"broken');
    await rpc('user.isLogin');
    expect(bodies[0].cookies).toEqual({});
    await rpc('user.isLogin', {});
    await rpc('user.isLogin', {});
    await rpc('user.isLogin', {}, { noRpcCookie: true });
    expect(Object.keys(bodies[1])).toEqual([
      'jsonrpc',
      'id',
      'method',
      'params',
      'platform',
      'appVer',
      'hotVer',
      'device',
      'productId',
      'cookies',
    ]);
    expect(bodies[0]).not.toHaveProperty('params');
    expect(bodies[2]).toMatchObject({ appVer: 'pc', device: 'unknow', productId: 'browser' });
    expect(bodies.map(({ cookies }) => cookies).slice(1)).toEqual([{ a: '1', b: '2' }, { a: '1', b: '3' }, undefined]);
    expect(Number(bodies[2].id)).toBe(Number(bodies[1].id) + 1);
  });

  it('leaves at once, also the question who plays: nothing else has its turn while the app is being set up', () => {
    const bodies = server({ result: { state: true } });
    void new UserData().isLogin.getData();
    expect(bodies).toMatchObject([{ method: 'user.isLogin' }]);
  });

  it.each([
    ['a broken connection', undefined, /^post error: .*Failed to fetch/],
    ['an empty reply', null, /^post error: /],
    ['a hotspot’s page', '<html>请先登录无线网络</html>', /^post error: /],
    ['half an answer', '{"result":{"list":[', /^post error: /],
    ['JSON of somebody else', { status: 'ok' }, /^post error: /],
  ])('ends %s as an error', async (_, reply, message) => {
    server(...(reply === undefined ? [] : [reply]));
    const { error, result } = await rpc('user.isLogin');
    expect(error).toMatchObject({ code: RpcErrorCode.SYSTEM, message: expect.stringMatching(message) });
    expect(result).toBeUndefined();
  });

  it.each([
    ['names its number', (id: string) => ({ id: Number(id) })],
    ['is one by its form', () => ({ jsonrpc: '2.0', id: null })],
    ['brings a session', () => ({ newCookies: { session: { value: 'x' } } })],
    ['is an empty record', () => ({})],
    ['is empty', () => ''],
  ])('has arrived when the answer %s, also without a result', async (_, reply) => {
    vi.stubGlobal('fetch', async (_: string, { body }: { body: string }) => {
      const sent = reply(JSON.parse(body).id);
      return new Response(sent && JSON.stringify(sent));
    });
    expect(await rpc('cityGameCompany.payRent')).toEqual({ error: undefined, result: undefined });
  });

  it('waits a minute for an answer', async () => {
    vi.useFakeTimers();
    vi.stubGlobal('fetch', () => new Promise(() => undefined));
    const call = rpc('energy.setOneEnergy');
    await vi.advanceTimersByTimeAsync(60_000);
    const { error } = await call;
    expect(error && isLost(error)).toBe(true);
  });

  it('gives a photo the time that it takes on a weak network', async () => {
    vi.useFakeTimers();
    const photo = { fileData: 'x'.repeat(1_250_000) }; // 100 s at 100 kbit/s
    vi.stubGlobal('fetch', () => waitForMS(100_000).then(() => Response.json({ result: { code: 'name' } })));
    const call = rpc('picture.uploadPicture', photo);
    await vi.advanceTimersByTimeAsync(100_000);
    expect((await call).result).toEqual({ code: 'name' });
  });

  it('ends what can’t be sent as an error, too', async () => {
    const endless: Record<string, unknown> = {};
    endless['self'] = endless;
    expect((await rpc('user.x', endless)).error?.code).toBe(RpcErrorCode.SYSTEM);
  });

  it('waits once for an analytics service that doesn’t tell the device’s id, and then goes without', async () => {
    vi.useFakeTimers();
    vi.spyOn(console, 'error').mockReturnValue();
    vi.stubGlobal('analyticsSdk', { init() {}, setExceptionReportEnabled() {}, getDeviceId() {} });
    const bodies = server({ result: { first: true } }, { result: { second: true } });
    const call = rpc('user.isLogin');
    await vi.advanceTimersByTimeAsync(4999);
    expect(bodies).toEqual([]);
    await vi.advanceTimersByTimeAsync(1);
    expect(await call).toMatchObject({ result: { first: true } });
    expect(await rpc('user.isLogin')).toMatchObject({ result: { second: true } });
    await vi.advanceTimersByTimeAsync(5000);
  });

  it('succeeds although the phone’s storage refuses the cookies, and sends them from then on', async () => {
    const bodies = server({ result: { state: true }, newCookies: { full: { value: 'x' } } }, { result: {} });
    vi.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
      throw new DOMException('full', 'QuotaExceededError');
    });
    expect((await rpc('user.isLogin')).result).toEqual({ state: true });
    await rpc('user.isLogin');
    expect(bodies[1].cookies).toMatchObject({ full: 'x' });
  });

  it('keeps the session of a sign-in when a call from before it is answered late', async () => {
    localStorage.clear();
    vi.resetModules();
    const fresh = (await import('../api')).api;
    const answers: ((session: string) => void)[] = [];
    const sent: unknown[] = [];
    vi.stubGlobal('fetch', (_: string, { body }: { body: string }) => {
      sent.push(JSON.parse(body).cookies);
      return new Promise(resolve =>
        answers.push(session =>
          resolve(Response.json({ result: {}, newCookies: session && { session: { value: session } } })),
        ),
      );
    });
    const answer = async (call: Promise<unknown>, session = '') => {
      answers.shift()!(session);
      await call;
    };
    const [early, signIn, late] = [
      fresh.user.isLogin(),
      fresh.user.loginOrRegister({ phone: '138', regionCode: '+86', inviteCode: null }),
      fresh.view.redDot({ groupName: 'home', name: 'task' }),
    ];
    await answer(early, 'nobody');
    await answer(signIn, 'player');
    await answer(late, 'nobody else');
    const next = fresh.user.isLogin();
    await answer(next, 'player, renewed');
    const [one, another] = [fresh.user.isLogin(), fresh.user.isLogin()];
    await answer(one, 'renewed once more');
    await answer(another, 'and again');
    await answer(fresh.user.isLogin());
    expect(sent.slice(3)).toEqual(
      ['player', 'player, renewed', 'player, renewed', 'and again'].map(session => ({ session })),
    );
  });

  it('goes on with the session that another window was quicker to get', async () => {
    localStorage.clear();
    vi.resetModules();
    const { user } = (await import('../api')).api;
    const sent: unknown[] = [];
    vi.stubGlobal('fetch', async (_: string, { body }: { body: string }) => {
      sent.push(JSON.parse(body).cookies);
      localStorage.setItem('rpcCookie', '{"session":{"value":"theirs"}}');
      return Response.json({ result: {}, newCookies: { session: { value: `new ${sent.length}` } } });
    });
    await user.isLogin();
    await user.isLogin();
    expect(sent).toEqual([{}, { session: 'theirs' }]);
  });

  it('shares with the other windows what renews the session, and no other sign-in', async () => {
    localStorage.clear();
    const sent: unknown[] = [];
    vi.stubGlobal('fetch', async (_: string, { body }: { body: string }) => {
      sent.push(JSON.parse(body).cookies.session);
      return Response.json({ result: {}, newCookies: { session: { value: `${sent.length}` } } });
    });
    const openWindow = async () => {
      vi.resetModules();
      return (await import('../api')).api.user;
    };
    const one = await openWindow();
    await one.isLogin();
    await one.isLogin();
    const other = await openWindow();
    for (const user of [other, one, other]) await user.isLogin();
    await one.loginOrRegister({ phone: '138', regionCode: '+86', inviteCode: null });
    for (const user of [one, other, one]) await user.isLogin();
    expect(sent).toEqual([undefined, '1', '2', '3', '4', '5', '6', '5', '7']);
  });

  it('shares no session that it gets after the player was signed out, until somebody signs in again', async () => {
    localStorage.clear();
    vi.resetModules();
    const { user } = (await import('../api')).api;
    const { forgetCookies } = await import('./cookies');
    let sessions = 0;
    vi.stubGlobal('fetch', async () =>
      Response.json({ result: {}, newCookies: { session: { value: `${++sessions}` } } }),
    );
    const shared = () => JSON.parse(localStorage.getItem('rpcCookie')!).session?.value;
    await user.isLogin();
    forgetCookies();
    await user.isLogin();
    expect(shared()).toBeUndefined();
    await user.loginOrRegister({ phone: '138', regionCode: '+86', inviteCode: null });
    expect(shared()).toBe('3');
    await user.isLogin();
    expect(shared()).toBe('4');

    forgetCookies();
    await user.isLogin();
    server({ result: {} }); // a server may keep the stranger's session for the player
    await user.loginOrRegister({ phone: '138', regionCode: '+86', inviteCode: null });
    expect(shared()).toBe('5');
  });

  it('takes null for what is missing, and keeps its place only where the places count', async () => {
    const result = { list: null, users: [null, { nickName: null, id: 7 }], total: 0 };
    server({ result }, { result: { ...result, rows: [[null, 1]] } }, { result: [null] });
    const { users } = (await rpc<{ users: object[] }>('user.x')).result!;
    expect(users).toEqual([{ id: 7 }]);
    expect(sentIn(users)).toBe(2);
    const placed = await rpc('user.x', {}, { inOrder: true });
    expect(placed.result).toEqual({ users: [null, { id: 7 }], total: 0, rows: [[1]] });
    expect((await rpc('user.x')).result).toEqual([]);
  });

  it('drops from all texts what would turn the writing round behind them, or pile up over others', async () => {
    const turned = '月票\u202E\u2067';
    server({ result: { list: [{ name: turned }] } }, { result: { token: turned } });
    expect((await rpc('user.x')).result).toEqual({ list: [{ name: '月票' }] });
    expect((await rpc('user.x', {}, { asSent: true })).result).toEqual({ token: turned });
    server({ result: { content: `a${'\u0301'.repeat(49)}b\u0301` } });
    expect((await rpc('user.x')).result).toEqual({ content: `a${'\u0301'.repeat(5)}b\u0301` });
  });

  it('writes nothing secret to the console', async () => {
    server({ result: { authCode: 'SECRET' }, newCookies: { session: { value: 'SECRET' } } });
    await rpc('user.x', {
      ...{ phone: '138', password: 'SEC"RET', payPassword: 'SECRET', verifyCode: 987654 },
      inner: { appAuthCode: 'SECRET', authCode: 'SECRET' },
    });
    expect(lines).toHaveLength(2);
    expect(lines[0]).toMatch(/^rpc req\(\d+\): method:user\.x params:\{"phone":"138"/);
    expect(lines[1]).toMatch(/^rpc res\(\d+\): \{"result"/);
    expect(lines.join()).not.toMatch(/SEC|RET|987654/);
  });

  it.each([
    ['a card', 'market.userUpdateGoodsOrder', { message: 'SECRET' }, { orders: [{ express: 'SECRET' }] }],
    ['a gift', 'activity.useCDK', { cdk: 'SECRET' }, { key: 'https://gift.example/SECRET' }],
    ['a red packet', 'wallet.getHongbaoListByIds', { code: 'SECRET' }, { hongbaos: [{ id: 7, code: 'SECRET' }] }],
    ['an account', 'user.getWeixinBindCode', undefined, { code: 'SECRET', openId: 'SECRET' }],
    ['a partner game', 'user.loginFor3rdApp', { request: { a: 'SECRET' } }, { result: { token: 'SECRET' } }],
  ])('nor the key to %s', async (_, method, params, result) => {
    server({ result });
    expect((await rpc(method, params)).result).toEqual(result);
    expect(lines).toHaveLength(2);
    expect(lines.join()).not.toContain('SECRET');
  });

  it('shows how a list was sorted and how a call ended', async () => {
    server({ result: { code: 0 } });
    await rpc('game.getGameIdList', { order: [{ key: 'id' }] });
    expect(lines.join()).toMatch(/"key":"id".*"code":0/);
  });
});

describe('a call that needs the pay password', () => {
  const params = { toPhone: '13900000001', message: '生日快乐' };

  it('is sent again with a proof of it until it is right', async () => {
    const ui = player('111111', '222222');
    const bodies = server(
      { ...refused(RpcErrorCode.NO_SIGNATURE, '需要'), newCookies: { c: { value: 'first' } } },
      { ...refused(RpcErrorCode.DIGEST_MISMATCH, '还可以输入4次'), newCookies: { c: { value: 'later' } } },
      { result: { done: true } },
      { result: {} },
    );
    const paid = await rpc('wallet.transferAccount', params, { hint: '转账 100 QXT' });
    expect(paid).toEqual({ error: undefined, result: { done: true } });
    expect(ui.payPasswordFromInput.mock.calls).toEqual([
      [false, '转账 100 QXT', undefined],
      [false, '转账 100 QXT', '还可以输入4次'],
    ]);
    const [asked, wrong, right] = bodies;
    expect(right).toEqual({
      ...asked,
      signature: { authType: 'OnlyPayPassword', digest: md5(`${JSON.stringify(params)}222222OnlyPayPassword`) },
    });
    expect(wrong.signature?.digest).not.toBe(right.signature?.digest);
    expect(JSON.stringify(bodies) + lines.join()).not.toMatch(/111111|222222/);
    await rpc('user.isLogin');
    expect(bodies[3].cookies).toMatchObject({ c: 'first' });
  });

  it.each([
    ['is given up when the input is closed', [refused(3001)], { code: -1, message: '取消输入支付密码' }, undefined],
    ['leads to the settings when there is none', [refused(3003, 'x')], { code: 3003 }, 'alertNoPayPassword'],
    ['says when it was wrong too often', [refused(3005, '明天再试')], { code: 3005 }, 'alertMsg'],
  ] as const)('%s', async (_, replies, error, alert) => {
    const ui = player();
    server(...replies);
    expect((await rpc('wallet.transferAccount', params)).error).toMatchObject(
      alert ? { ...error, isTold: true } : error,
    );
    expect(ui.alertMsg.mock.calls).toEqual(alert === 'alertMsg' ? [['明天再试']] : []);
    expect(ui.alertNoPayPassword).toHaveBeenCalledTimes(alert === 'alertNoPayPassword' ? 1 : 0);
  });

  it('is given up when the player has left the page that it began on', async () => {
    const ui = player('111111', '222222');
    let page = 'transfer';
    rpcHelpInit({
      ...ui,
      placeOfPlayer:
        (begun = page) =>
        () =>
          page === begun,
    });
    const bodies = server(refused(3001), refused(3100), refused(3001), { result: {} });
    const call = rpc('wallet.transferAccount', params);
    page = 'auction';
    const cancelled = { error: { code: -1, message: '您已离开，没有扣款' } };
    expect(await call).toEqual(cancelled);
    ui.puzzleVerify.mockImplementation(async () => !!(page = 'wallet'));
    expect(await rpc('wallet.transferAccount', params)).toEqual(cancelled);
    expect(ui.payPasswordFromInput).not.toHaveBeenCalled();
    expect(bodies).toHaveLength(3);

    server(refused(3003));
    page = 'transfer';
    const unset = rpc('wallet.transferAccount', params);
    page = 'city';
    expect(await unset).toEqual(cancelled);
    expect(ui.alertNoPayPassword).not.toHaveBeenCalled();

    server(refused(3100), { result: {} });
    page = 'transfer';
    const other = rpc('wallet.transferAccount', params, { hint: '转账 5 QXT' });
    page = 'city';
    expect(await other).toEqual(cancelled);
    expect(ui.puzzleVerify).toHaveBeenCalledOnce();
  });

  it('is refused when the app made it by itself', async () => {
    const ui = player('111111');
    server(refused(3001, '需要'), refused(3003, '没有'));
    const ask = async () => (await rpc('vipSystem.buyVip', { level: 1 }, { byItself: true })).error;
    expect([await ask(), await ask()]).toEqual([refused(3001, '需要').error, refused(3003, '没有').error]);
    expect(ui.payPasswordFromInput).not.toHaveBeenCalled();
    expect(ui.alertNoPayPassword).not.toHaveBeenCalled();
  });

  it.each([
    ['the connection breaks', undefined],
    ['a hotspot answers', '<html>'],
  ])('ends as an error when %s after the password', async (_, reply) => {
    player('111111');
    server(refused(3001), reply);
    const { error } = await rpc('wallet.transferAccount', params);
    expect(error && isLost(error)).toBe(true); // nobody knows whether the money has gone
  });

  it('waits a minute for the answer to a payment', async () => {
    player('111111');
    vi.useFakeTimers();
    const silence = new Promise<Response>(() => undefined);
    const fetch = vi
      .fn()
      .mockResolvedValueOnce(Response.json(refused(3001)))
      .mockReturnValue(silence);
    vi.stubGlobal('fetch', fetch);
    const paid = rpc('wallet.transferAccount', params);
    await vi.waitFor(() => expect(fetch).toHaveBeenCalledTimes(2));
    await vi.advanceTimersByTimeAsync(60_000);
    const { error } = await paid;
    expect(error && isLost(error)).toBe(true);
  });
});

it('starts anew after a solved puzzle, and gives up when it is closed', async () => {
  const ui = player();
  const bodies = server(refused(3100), { result: 'sent' }, refused(3100));
  expect((await rpc('user.setVerifyCode', { phone: '138' })).result).toBe('sent');
  expect(bodies[0].params).toEqual(bodies[1].params);
  expect(bodies[0].id).not.toBe(bodies[1].id);
  ui.puzzleVerify.mockResolvedValue(false);
  expect((await rpc('user.setVerifyCode')).error?.code).toBe(3100);
});

it.each([
  [5, '余额不足', '余额不足'],
  [-1, '取消输入支付密码', '取消输入支付密码'],
  [-1, 'Permission denied', '没有权限'],
  [-1, 'No such company', 'No such company'],
  [-1, 'post error: TypeError: 网络连接已中断。', '网络连接失败，请检查网络后重试'],
  [5, undefined, '操作失败，请稍后再试'],
])('tells a player of failure %i, "%s": %s', async (code, message, text) => {
  const call = Promise.resolve({ error: { code, message: message as string } });
  const failure = await answerOf(call, 'test err: ').catch((caught: unknown) => caught);
  expect(failure).toMatchObject({ text, error: { code, message }, message: `test err: ${code} ${message}` });
  expect(failureText(failure)).toBe(text);
  expect(failureText(new TypeError('x is undefined'))).toBe('获取数据失败');
});

it('answers from the cache while it may, for the same player only', async () => {
  vi.useFakeTimers();
  const bodies = server(
    { result: { a_b: 1 } },
    { result: 2 },
    { result: 3 },
    { result: 4, newCookies: { who: { value: 'else' } } },
    { result: 5 },
    { result: 6 },
  );
  const ask = async (params: object) => (await rpc('test.ab', params, { cacheMS: 1000 })).result;
  expect([await ask({ x: 1 }), await ask({ x: 1 }), await ask({ x: 2 })]).toEqual([{ a_b: 1 }, { a_b: 1 }, 2]);
  await vi.advanceTimersByTimeAsync(1000);
  expect(await ask({ x: 1 })).toEqual({ a_b: 1 });
  await vi.advanceTimersByTimeAsync(1);
  expect(await ask({ x: 1 })).toBe(3);
  await rpc('user.isLogin');
  expect(await ask({ x: 1 })).toBe(5);
  vi.setSystemTime(Date.now() - 1); // the clock was set back: who knows how old the entry is
  expect(await ask({ x: 1 })).toBe(6);
  expect(bodies).toHaveLength(6);
});

it('takes made-up answers only while they are switched on, and only where there are some', async () => {
  netConfig.openMock = true;
  try {
    const bodies = server({ result: 'server' }, { result: 'server' });
    expect((await rpc('user.isLogin')).result).toEqual({ state: true });
    expect((await rpc('user.getUserInfo')).result).toBe('server');
    netConfig.openMock = false;
    expect((await rpc('user.isLogin')).result).toBe('server');
    expect(bodies).toHaveLength(2);
  } finally {
    netConfig.openMock = false;
  }
});
