import type { Reply } from './rpc';

const secrets = /"(password|payPassword|verifyCode|appAuthCode|authCode)":(?:"(?:[^"\\]|\\.)*"|[^,}\]]+)/g;

/** JSON text for the console, with nothing in it that lets its reader sign in or pay. */
export const masked = (value: unknown): string | undefined => JSON.stringify(value)?.replace(secrets, '"$1":"***"');

/** The same of a whole reply; its cookies are as good as a password. */
export function maskedReply(reply: Reply) {
  if (!reply.newCookies) return masked(reply);
  const names = Object.keys(reply.newCookies);
  return masked({ ...reply, newCookies: Object.fromEntries(names.map(name => [name, '***'])) });
}
