import { vi } from 'vitest';

/**
 * For tests: answers calls by their name on the wire ("cityGameCity.getCityTax") and keeps what was asked. A method
 * that throws an `{ code, message }` refuses; one that isn't given refuses, too.
 */
export function fakeServer(methods: Record<string, (params: never) => unknown>) {
  const calls: { method: string; params: unknown }[] = [];
  vi.stubGlobal('fetch', async (_url: string, { body }: { body: string }) => {
    const { method, params } = JSON.parse(body);
    calls.push({ method, params });
    let reply: object;
    try {
      const answer = methods[method];
      if (!answer) throw { code: 1002, message: `no answer for ${method}` };
      reply = { result: (await answer(params as never)) ?? {} };
    } catch (error) {
      reply = { error };
    }
    return new Response(JSON.stringify(reply));
  });
  return {
    calls,
    /** What was asked of one method, in order. */
    asked: (method: string) => calls.filter(call => call.method === method).map(({ params }) => params),
  };
}
