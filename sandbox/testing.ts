import { createHash } from 'node:crypto';
import { AuthType } from '../src/core/enums';
import { RpcEndpoint } from './rpc';
import type { World } from './world';

/** Signs a player in at the sandbox's door, for tests. What he asks comes back as over the wire. */
export async function visit(world: World, phone: string) {
  const rpc = new RpcEndpoint(world);
  let cookies: Record<string, string> = {};
  /** With a pay password the call is signed, as the app does when a method asks for it. */
  const call = async (method: string, params: object = {}, payPassword?: string) => {
    const authType = AuthType.OnlyPayPassword;
    const digest = createHash('md5').update(`${JSON.stringify(params)}${payPassword}${authType}`);
    const signature = payPassword ? { authType, digest: digest.digest('hex') } : undefined;
    const answer = await rpc.answer({ method, params, cookies, signature });
    if (answer.newCookies) cookies = { session: answer.newCookies.session.value };
    return answer as { result?: any; error?: { code: number; message: string } }; // eslint-disable-line @typescript-eslint/no-explicit-any
  };
  world.accounts.sendCode(phone);
  const { result } = await call('user.loginOrRegister', { phone, verifyCode: world.accounts.lastCode(phone) });
  const id: number = result.userId;
  const stock = (resId: number) => world.cityGame.people.citizen(id).house.stock.get(resId) ?? 0;
  return { id, call, stock };
}
