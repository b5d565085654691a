import type { Reply, RpcRequestBody } from './call';
import { post } from './http';

/**
 * Posts a call and gives the server's answer. A method without a result may answer with the call's number alone; a
 * hotspot's page, a gateway's words or half a body are no answer.
 */
export async function postCall(url: string, body: RpcRequestBody): Promise<Reply> {
  const reply = (await post(url, body)) as (Reply & { id?: unknown }) | undefined;
  const isAnswer = reply?.result !== undefined || reply?.error !== undefined || String(reply?.id) === body.id;
  if (!reply || !isAnswer) throw new Error('not an answer of the server');
  return reply;
}
