import type { Request } from './contract';
import { LostConnection, Refusal } from './refusal';
import { methods, wireNames } from './methods';
import { Session } from './session';
import type { World } from './world';

/** Answers JSON-RPC requests; a browser is recognised by its session cookie, handed out anew whenever that changes. */
export class RpcEndpoint {
  private readonly sessions = new Map<string, Session>();
  constructor(private readonly world: World) {}

  async answer(request: Request) {
    const sent = request.cookies?.['session'] ?? '';
    const session = this.sessions.get(sent) ?? new Session();
    const reply = await this.replyTo(request, session);
    this.sessions.delete(sent);
    this.sessions.set(session.id, session);
    const newCookies = session.id === sent ? undefined : { session: { value: session.id, path: '/' } };
    return { ...reply, newCookies };
  }

  private async replyTo(request: Request, session: Session) {
    try {
      return { result: (await this.call(request, session)) ?? {} };
    } catch (error) {
      if (error instanceof LostConnection) throw error;
      if (!(error instanceof Refusal)) console.error(request.method, error);
      const { code = 1001, message } = error as Refusal;
      return { error: { code, message } };
    }
  }

  private call(request: Request, session: Session): unknown {
    const { method, params } = request;
    this.world.clock.catchUp();
    const [prefix, name] = String(method).split('.');
    const namespace = methods[wireNames[prefix] ?? (prefix as keyof typeof methods)] as
      Record<string, (params: unknown, call: object) => unknown> | undefined;
    if (!namespace || !Object.hasOwn(namespace, name))
      throw new Refusal(1002, `The sandbox has no answer for "${method}" yet.`);
    return namespace[name](params ?? {}, { world: this.world, session, request });
  }
}
