import { api } from '../api';

it('posts the catalogue’s name on the wire and keeps the server’s cookies', async () => {
  const bodies: Record<string, unknown>[] = [];
  vi.stubGlobal('fetch', async (_: string, { body }: { body: string }) => {
    bodies.push(JSON.parse(body));
    return new Response(JSON.stringify({ result: {}, newCookies: { session: { value: 's1' } } }));
  });
  await api.systemX.getCommonConfig();
  await api.user.isLogin();
  expect(bodies).toMatchObject([
    { method: 'system.getCommonConfig', cookies: {} },
    { method: 'user.isLogin', cookies: { session: 's1' } },
  ]);
  expect(bodies[1]).not.toHaveProperty('params');
});
