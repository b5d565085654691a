import { regionColumns } from './map-files';

it('asks for a file again when a hotspot’s page came in its place', async () => {
  const answers = ['<html><title>无线网络登录</title></html>', '[{"options":[]}]'];
  vi.stubGlobal('fetch', async () => new Response(answers.shift()));
  expect(await regionColumns.get()).toBeUndefined();
  expect(await regionColumns.get()).toEqual([{ options: [] }]);
  vi.unstubAllGlobals();
});
