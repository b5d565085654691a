import { RpcEndpoint } from '../rpc';
import type { World } from '../world';

/** Signs a player in at the sandbox's door, for tests. What he asks comes back as over the wire. */
export async function visit(world: World, phone: string) {
  const rpc = new RpcEndpoint(world);
  let cookies: Record<string, string> = {};
  const call = async (method: string, params: object = {}) => {
    const answer = await rpc.answer({ method, params, cookies });
    if (answer.newCookies) cookies = { session: answer.newCookies.session.value };
    return answer as { result?: any; error?: { code: number; message: string } }; // eslint-disable-line @typescript-eslint/no-explicit-any
  };
  world.accounts.sendCode(phone);
  const { result } = await call('user.loginOrRegister', { phone, verifyCode: world.accounts.lastCode(phone) });
  const id: number = result.userId;
  const stock = (resId: number) => world.cityGame.people.citizen(id).house.stock.get(resId) ?? 0;
  return { id, call, stock };
}
