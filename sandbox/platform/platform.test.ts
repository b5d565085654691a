// @vitest-environment jsdom
import { beforeAll, expect, it, vi } from 'vitest';
import { TokenType, VIPPermissionTypeCode } from '../../src/core/enums';
import { RpcEndpoint } from '../rpc';
import { World } from '../world';

// The app's own services against the sandbox's world: what they load is what later pages will show.
const world = new World();
const load = async () => ({
  ...(await import('../../src/core/data/common-data')),
  ...(await import('../../src/core/data/config-data')),
  ...(await import('../../src/core/data/device-data')),
  ...(await import('../../src/core/data/game-data')),
  ...(await import('../../src/core/data/guild-data')),
  ...(await import('../../src/core/data/token-data')),
  ...(await import('../../src/core/data/user-data')),
  ...(await import('../../src/core/data/vip-data')),
  ...(await import('../../src/core/api')),
});
let core: Awaited<ReturnType<typeof load>>;

beforeAll(async () => {
  const endpoint = new RpcEndpoint(world);
  vi.stubGlobal('fetch', async (_: string, { body }: { body: string }) =>
    Response.json(await endpoint.answer(JSON.parse(body))),
  );
  vi.stubGlobal('ngDevMode', false);
  vi.spyOn(console, 'log').mockReturnValue();
  core = await load();
  const [{ phone }] = world.accounts.all;
  world.accounts.sendCode(phone);
  const code = world.accounts.lastCode(phone);
  await core.api.user.loginOrRegister({ phone, regionCode: '+86', verifyCode: code, inviteCode: null });
});

it('knows the player, the time and the configuration', async () => {
  expect(await core.UserData.inst.userInfo.getData()).toMatchObject({ nickName: '沈知意', vipLevel: 1 });
  expect(JSON.stringify(core.UserData.inst.userInfo.data)).not.toContain('xinghuo');
  await core.DeviceData.inst.serverTimeMSItem.getData();
  expect(core.DeviceData.inst.timeOfServerS()).toBeCloseTo(world.clock.nowS, -1);
  expect((await core.CommonData.inst.commonConfig.getData())?.rst?.RMBToQXS).toBe(0.01);
  expect(await core.CommonData.getInviteUrl({ type: 'cg', typeId: '2' })).toMatch(/citygame_download\.html\?data=\w+/);
});

it('knows what the player holds, and what he may', async () => {
  const { TokenData, VIPData } = core;
  const types = (await TokenData.inst.allTokenTypes.getData()) ?? [];
  const balances = await TokenData.inst.getUserTokenListByTokenTypes(types);
  expect(balances).toHaveLength(types.length);
  world.wallets.change(world.accounts.all[0].id, TokenType.QXT, -28.5);
  await TokenData.inst.setAllUserTokenModified();
  expect((await TokenData.inst.getUserTokenInfoData(TokenType.QXT))?.balance).toBe(100);
  expect(await VIPData.inst.getVIPList()).toHaveLength(9);
  const { MINING_ENERGY, AUTH_DISCOUNT } = VIPPermissionTypeCode;
  expect(await VIPData.inst.getCurVipPermissionValues([MINING_ENERGY, AUTH_DISCOUNT])).toEqual([5, 0]);
});

it('knows the games, the slots and the energy that waits', async () => {
  const { ConfigData, GameData, GuildData, UserData } = core;
  expect(await GameData.inst.getGameInfoListByPage(1, 3)).toHaveLength(3);
  expect((await GameData.inst.getGameActivteItem(1)).data?.schemeUrls).toHaveLength(1);
  expect(await GuildData.inst.guildLevelItems.getDatasByKeys(['4'])).toMatchObject([{ presidentMinePercent: 9 }]);
  expect((await GuildData.inst.getAwardList()).weight_sum).toBe(100);
  expect(await ConfigData.inst.positionItemList.getDatasByKeys(['4'])).toMatchObject([{ value: 1000 }]);

  // an hour in a slot and half an hour of play at the second level, 5 % more by VIP and 9 % by the guild
  const [item] = await UserData.inst.getMyGameItemList([1]);
  expect(await item.getWaitEnergyofAll()).toEqual({ baseNum: 120 + 180, vipProNum: 15 + 27 });
  expect((await GameData.storeGame(7)).isSuccess).toBe(true);
  expect(await GameData.storeGame(8)).toMatchObject({ isSuccess: false, errCode: 1001 });
  expect((await UserData.inst.myTotalGames.getData())?.gameIds).toEqual([1, 3, 7]);
});
