/** WeChat's authorization page, played by the sandbox: its one user agrees at once and comes back with a code. */
export function wechatReturn(query: URLSearchParams): string {
  const back = new URL(query.get('redirect_uri') ?? '', 'http://127.0.0.1');
  if (back.hostname !== '127.0.0.1') throw new Error(`${back.hostname} is not the sandbox`);
  back.searchParams.set('code', 'wechat-visitor');
  back.searchParams.set('state', query.get('state') ?? '');
  return back.href;
}
