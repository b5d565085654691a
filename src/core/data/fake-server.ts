/**
 * For tests: a server that answers methods by their name on the wire, and the calls it got as "method params".
 * An answer that is an Error reaches the app as the reply's `error`; so does a method without one.
 */
export function fakeServer(answers: Record<string, (params: never) => unknown>): string[] {
  const calls: string[] = [];
  vi.stubGlobal('fetch', async (_: string, init: { body: string }) => {
    const { method, params } = JSON.parse(init.body) as { method: string; params: never };
    calls.push(`${method} ${JSON.stringify(params)}`);
    const result = answers[method]?.(params) ?? new Error(`no answer for ${method}`);
    return new Response(
      JSON.stringify(result instanceof Error ? { error: { code: 1001, message: result.message } } : { result }),
    );
  });
  return calls;
}
