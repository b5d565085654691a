import { patiently } from './promises';
import { oneMinMS } from './time';
/** Small functions over the browser's HTTP client. All but `getJSON` fail on a failed connection or status. */

async function send(method: string, url: string, init: RequestInit = {}): Promise<unknown> {
  const response = await globalThis.fetch(url, { method, ...init });
  if (!response.ok) throw new Error(`${response.status} ${response.statusText}`);
  const text = await response.text();
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}

const json = (body: unknown): RequestInit => ({
  headers: { 'Content-Type': 'application/json' },
  body: JSON.stringify(body),
});
export function withQuery(url: string, params: Record<string, string | number>) {
  const query = new URLSearchParams(Object.entries(params).map(([name, value]) => [name, String(value)]));
  return query.size ? `${url}?${query}` : url;
}

/** For a kilobyte on a weak network: a photo takes minutes there. */
const patienceForKBMS = 125;

/** Each gives the reply's body: parsed where it is JSON, as text otherwise. */
export async function post(url: string, body: unknown = {}): Promise<unknown> {
  const connection = new AbortController();
  try {
    const content = json(body);
    const patienceMS = oneMinMS + Math.floor(String(content.body).length / 1000) * patienceForKBMS;
    // a silent server would keep a button busy for as long as the phone keeps the connection
    return await patiently(
      send('POST', url, { credentials: 'include', signal: connection.signal, ...content }),
      patienceMS,
    );
  } finally {
    connection.abort();
  }
}
export const get = (url: string, params: Record<string, string | number> = {}) =>
  send('GET', withQuery(url, params), {
    credentials: 'include',
    headers: { 'Content-type': 'application/x-www-form-urlencoded' },
  });
export const fetch = (url: string, params: Record<string, string | number> = {}) => send('GET', withQuery(url, params));
export const patch = (url: string, body: unknown = {}) => send('PATCH', url, json(body));
export const put = (url: string, body: unknown = {}) => send('PUT', url, json(body));
export const remove = (url: string, settings: RequestInit = {}) => send('DELETE', url, settings);

/** A static JSON file; never fails, and gives up after 30 seconds. A hotspot's page in its place is none. */
export async function getJSON<T = unknown>(url: string): Promise<{ data?: T; err?: string }> {
  try {
    const data = await send('GET', url, { signal: AbortSignal.timeout(30_000) });
    if (typeof data === 'string') throw new Error(`${url} is no JSON`);
    return { data: data as T };
  } catch (error) {
    return { err: String(error) };
  }
}
/** Whether the app would find itself if it started anew now. */
export const isAppThere = () =>
  globalThis.fetch(location.href, { method: 'HEAD', cache: 'no-store' }).then(
    ({ ok }) => ok,
    () => false,
  );
