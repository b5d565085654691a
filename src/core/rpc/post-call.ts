import type { Reply, RpcRequestBody } from './call';
import { post } from './http';

/** Posts a call and gives the server's answer. A hotspot's page, a gateway's words or half a body are none. */
export async function postCall(url: string, body: RpcRequestBody): Promise<Reply> {
  const reply = (await post(url, body)) as Reply | undefined;
  if (reply?.result === undefined && reply?.error === undefined) throw new Error('not an answer of the server');
  return reply;
}
