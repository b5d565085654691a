/*
 * Calls methods of several namespaces with `fetch` replaced, and compares the address and the
 * method name of each request. Some namespaces have another name in the app than on the wire:
 * `mission` goes out as `task`, `cityGameTask` as `cityGameMission`.
 */
import { netConfig } from '../settings/net-config';
import { api } from '.';

beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue();
});
afterEach(() => {
  vi.restoreAllMocks();
  // Restoring the mocks doesn't bring back a stubbed global, so `fetch` needs this call of its
  // own.
  vi.unstubAllGlobals();
});

it('sends each method under the server’s name for it, and pictures to the server that takes them', async () => {
  netConfig.uploadFileRpcUrl = 'http://upload.example/rpc';
  const sent: [url: string, method: string][] = [];
  vi.stubGlobal('fetch', async (url: string, { body }: { body: string }) => {
    sent.push([url, JSON.parse(body).method]);
    return new Response('{}');
  });
  await api.systemX.getServerTimeMS();
  await api.mission.redTaskWarn({});
  await api.cityGameTask.getMissionList({});
  await api.market.deposit({ itemId: 1 });
  await api.cityGameCompany.deposit({ playerCompanyId: 1, value: 1, coinResId: 1 });
  await api.picture.uploadPicture({ fileName: '', fileData: '', fileSize: '0', fileType: 'jpeg', type: 1 });
  // Each call is awaited before the next, so the pairs stand in the order of the calls.
  expect(sent).toEqual([
    [netConfig.rpcUrl, 'system.getServerTimeMS'],
    [netConfig.rpcUrl, 'task.redTaskWarn'],
    [netConfig.rpcUrl, 'cityGameMission.getMissionList'],
    [netConfig.rpcUrl, 'market.deposit'],
    [netConfig.rpcUrl, 'cityGameCompany.deposit'],
    ['http://upload.example/rpc', 'picture.uploadPicture'],
  ]);
});
