import { keepForPlayer } from '../storage/local-storage';
import { patiently } from '../util/promises';
import type { Reply, RpcRequestBody } from './call';
import { postCall } from './post-call';

/**
 * Every start begins with the question who plays, in the words of the last time. So index.html posts them anew while the
 * app's scripts are still on their way (tools/first-page.mjs), and the answers wait for the app to ask.
 */
const questions = ['user.isLogin', 'user.getUserInfo'];
const storageKey = 'whoPlays';
/** By what was posted. */
type Answers = Record<string, Promise<Reply | undefined> | undefined>;

let asked: [url: string, text: string][] | undefined;

/** For the app's first question alone: who signs in later isn't the one of whom index.html has asked. */
export async function askWhoPlays(question: () => Promise<unknown>) {
  asked = [];
  await question().catch(() => undefined); // asked again when the answer is needed
  keepForPlayer(storageKey, JSON.stringify(asked));
  asked = undefined;
}

/** Posts a call that hasn't been posted yet. */
export async function postUnlessAsked(url: string, body: RpcRequestBody): Promise<Reply> {
  if (!asked || !questions.includes(body.method)) return postCall(url, body);
  const text = JSON.stringify({ ...body, id: '0' }); // a call's number hangs on what else is asked
  asked.push([url, text]);
  const answer = (globalThis as { answersAhead?: Answers }).answersAhead?.[text];
  const reply = answer && (await patiently(answer));
  return reply?.result || reply?.error ? reply : postCall(url, body);
}
