import { expect, it } from 'vitest';
import { RpcEndpoint } from '../rpc';
import { World } from '../world';

it('gives each sign-in a session of its own: whoever knew the one before is nobody', async () => {
  const world = new World();
  const rpc = new RpcEndpoint(world);
  const ask = (method: string, session?: string, params = {}) =>
    rpc.answer({ method, params, cookies: session ? { session } : {} });
  const noted = (await ask('user.isLogin')).newCookies!.session.value;
  const signIn = { phone: '13812345678', password: 'xinghuo' };
  const own = (await ask('user.loginOrRegister', noted, signIn)).newCookies!.session.value;
  expect(await ask('user.isLogin', own)).toEqual({ result: { state: true } });
  expect(await ask('user.isLogin', noted)).toMatchObject({ result: { state: false } });
});
