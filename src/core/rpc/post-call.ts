import { post } from '../util/http';
import type { Reply, RpcRequestBody } from './call';

/** Only an answer of the server has one of these. */
const marks = ['result', 'error', 'newCookies', 'jsonrpc'];

/**
 * Posts a call and gives the server's answer. A method without a result may answer with the call's number alone, or with
 * nothing; a hotspot's page, a gateway's words or half a body are no answer.
 */
export async function postCall(url: string, body: RpcRequestBody): Promise<Reply> {
  const reply = (await post(url, body)) as (Reply & { id?: unknown }) | string | null;
  if (reply === '') return {};
  if (reply && typeof reply === 'object') {
    const members = Object.keys(reply);
    if (!members.length || marks.some(mark => mark in reply) || String(reply.id) === body.id) return reply;
  }
  throw new Error('not an answer of the server');
}
