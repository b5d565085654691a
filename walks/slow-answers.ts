import type { Page } from 'playwright-core';

interface Call {
  method: string;
  signature?: object;
}

/**
 * A slow server: the calls of a method, or all, are answered only when `answer` is called, or get lost then. `asked` ends
 * with the first of them, and `calls` names all so far. `early`: the server has carried them out by then. `once`: only
 * the first one waits.
 */
export async function hold(
  page: Page,
  which: string | ((call: Call) => boolean) = '',
  { early = false, once = false } = {},
) {
  const isMeant = typeof which === 'string' ? ({ method }: Call) => method.startsWith(which) : which;
  const calls: string[] = [];
  let arrived = () => {};
  const asked = new Promise<void>(resolve => (arrived = resolve));
  let answer = (_isLost?: boolean) => {};
  const answered = new Promise<boolean | undefined>(resolve => (answer = resolve));
  await page.route('**/rpc/v0', async (route, request) => {
    const call = request.postDataJSON() as Call;
    if (!isMeant(call) || (once && calls.length)) return route.fallback();
    calls.push(call.method);
    const response = early && (await route.fetch());
    arrived();
    if (await answered) return route.abort();
    await (response ? route.fulfill({ response }) : route.fallback());
  });
  return { asked, calls, answer };
}
