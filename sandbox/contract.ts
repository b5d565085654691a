import type { Api } from '../src/core/api';
import type { ParamsOf, ResultOf } from '../src/core/api/method';
import type { Session } from './session';
import type { World } from './world';

/** A call as it came over the wire. */
export interface Request {
  id?: string;
  method: string;
  params?: unknown;
  cookies?: Record<string, string>;
  /** Of the device: "android", "ios" … */
  platform?: string;
  /** The proof of a pay password that is never sent itself. */
  signature?: { authType: string; digest: string };
}

/** What a method's answer can be made from. */
export interface Call {
  world: World;
  /** The browser that asks; knows who is signed in there. */
  session: Session;
  request: Request;
}

type Answer<M> = (params: NonNullable<ParamsOf<M>>, call: Call) => ResultOf<M> | Promise<ResultOf<M>>;
/** The methods of one namespace that the sandbox answers, typed by the app's own catalogue. */
export type Methods<N extends keyof Api> = { [M in keyof Api[N]]?: Answer<Api[N][M]> };
