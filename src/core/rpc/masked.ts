import type { Reply } from './call';

/** What lets its reader sign in, pay, or take what is meant for somebody else. */
const secrets =
  /"(password|payPassword|verifyCode|appAuthCode|authCode|cdk|openId|express)":(?:"(?:[^"\\]|\\.)*"|[^,}\]]+)/g;
/** The same of red packets, bound accounts and gifts; numbers under these names say how a call ended. */
const codes = /"(code)":"(?:[^"\\]|\\.)*"/g;
const keys = /"(key)":"(?:[^"\\]|\\.)*"/g;
/** What a seller ships: a card's code. */
const parcels = /"(message)":"(?:[^"\\]|\\.)*"/g;
const hidden = '"$1":"***"';

/** JSON text for the console, with nothing secret in it. */
const masked = (value: unknown): string | undefined =>
  JSON.stringify(value)?.replace(secrets, hidden).replace(codes, hidden);

/** What a partner game asks and is answered is between the game and the server. */
const isBetweenOthers = (method: string) => method.endsWith('For3rdApp');

export function maskedParams(method: string, params: unknown): string | undefined {
  if (isBetweenOthers(method)) return '***';
  const shown = masked(params);
  return method === 'market.userUpdateGoodsOrder' ? shown?.replace(parcels, hidden) : shown;
}

/** The same of a whole reply; its cookies are as good as a password. */
export function maskedReply(method: string, { newCookies, ...reply }: Reply): string | undefined {
  const shown = {
    ...reply,
    ...(newCookies && { newCookies: Object.fromEntries(Object.keys(newCookies).map(name => [name, '***'])) }),
    ...(reply.result !== undefined && isBetweenOthers(method) && { result: '***' }),
  };
  return masked(shown)?.replace(keys, hidden);
}
