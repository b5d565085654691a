import { expect, it } from 'vitest';
import { World } from '../world';
import { homeMap } from './cities/home-map';
import { companyConfigs } from './companies/company-configs';
import { visit } from '../testing';

const secondMS = 1000;
const hourMS = 3600 * secondMS;

it('lets a new player explore, claim his reward and pay for a farm, as the tutorial leads him', async () => {
  const world = new World();
  const { call, stock } = await visit(world, '18600000003');
  const guideIds = [1, 2, 3, 13, 100, 17, 9, 18];
  expect((await call('cityGameSystem.getGuide', { guideIds })).result.noFinishGuideIds).toEqual(guideIds);
  await call('cityGameSystem.completeGuide', { guideId: 1 });
  expect((await call('cityGameSystem.getGuide', { guideIds })).result.noFinishGuideIds).toEqual(guideIds.slice(1));

  expect((await call('cityGameMission.gainMissionAwards', { missionId: 1 })).error?.message).toBe(
    '任务尚未完成，再加把劲吧',
  );
  expect((await call('cityGameResource.luckDraw')).result.luckDraw.awards).not.toBe('');
  expect((await call('cityGameResource.luckDraw')).error?.message).toBe('探险队还在休整，请稍后再出发');
  const { missionId, isCanComplete } = (await call('cityGameMission.getMissionList')).result.missionList[0];
  expect(isCanComplete).toBe(true);
  expect((await call('cityGameMission.gainMissionAwards', { missionId })).error).toBeUndefined();
  expect((await call('cityGameMission.gainMissionAwards', { missionId })).error?.message).toBe(
    '该任务的奖励已经领取过了',
  );

  const farm = companyConfigs.find(({ name, level }) => name === '农场' && level === 1)!;
  for (const { id, num } of farm.resCosts ?? []) expect(stock(id)).toBeGreaterThanOrEqual(num);
  const { id: farmId } = farm;
  const buildings = homeMap([]).map(({ name, params }) => [name, params]);
  expect(buildings).toContainEqual(['农场', expect.stringMatching(`^${farmId}\\b`)]);
  expect(buildings).toContainEqual(['BOSS亲聘', 'city-game-employee-rank']);
  expect(buildings).toContainEqual(['公共服务中心', 'city-game-city-visitor']);
});

it('gives daily missions again the next day, and explorations after a rest', async () => {
  const world = new World();
  const { call } = await visit(world, '13900000001');
  const daily = async () =>
    (await call('cityGameMission.getMissionList')).result.missionList.find(
      (task: { missionId: number }) => task.missionId === 101,
    );
  await call('cityGameResource.luckDraw');
  await call('cityGameMission.gainMissionAwards', { missionId: 101 });
  expect(await daily()).toBeUndefined();
  world.clock.pass(24 * hourMS);
  expect(await daily()).toMatchObject({ completeProgress: 0, isCanComplete: false });
  expect((await call('cityGameResource.getRetainLuckDrawTime')).result.retainTimeS).toBe(0);
});

it('honours a gift code once', async () => {
  const world = new World();
  const [one, other] = [await visit(world, '18600000004'), await visit(world, '18600000005')];
  const { key } = (await one.call('game.drawPacks', { poolId: 1 })).result;
  // A second tap gives the same code and takes no second price.
  expect((await one.call('game.drawPacks', { poolId: 1 })).result.key).toBe(key);
  expect((await other.call('activity.useCDK', { cdk: ` ${key.toLowerCase()} ` })).result.desc).toContain('金币*600');
  expect((await one.call('activity.useCDK', { cdk: key })).error?.message).toBe('该兑换码已经使用过了');
  // An open code is good for everybody, once each.
  const redeem = async ({ call }: typeof one) => !(await call('activity.useCDK', { cdk: 'SHANGTU888' })).error;
  expect([await redeem(one), await redeem(other), await redeem(one)]).toEqual([true, true, false]);
  expect((await one.call('activity.useCDK', { cdk: 'constructor' })).error?.message).toBe('兑换码不存在，请核对后重试');
});

it('shows a newly opened chat its history, answers, and keeps private talk private', async () => {
  const world = new World();
  const { call, id } = await visit(world, '13812345678');
  const stranger = await visit(world, '13900000005');
  const unread = async () =>
    (await call('chat.getUnreadChatChannel')).result.channels as { channelId: number; maxRecordId: number }[];
  const cityUnread = async () => (await unread()).find(({ channelId }) => channelId === 11);
  const read = (recordId: number, front: boolean, num = 20) =>
    call('chat.getChatRecordByRecordId', { channelId: 11, num, front, recordId });

  await call('cityGameSystem.getMainPageConfig');
  await call('chat.enterChannel', { channelId: 11 });
  const { maxRecordId } = (await cityUnread())!;
  const first = (await read(maxRecordId, true)).result.records;
  expect(first.at(-1).id).toBe(maxRecordId);
  expect(await cityUnread()).toBeUndefined();
  const older = (await read(first[0].id, true, 10)).result.records.filter(
    (record: { id: number }) => record.id < first[0].id,
  );
  expect(older).toHaveLength(10);

  expect((await call('chat.sendChat', { channelId: 11, content: '新'.repeat(51) })).error).toBeDefined();
  await call('chat.sendChat', { channelId: 11, content: '新米现在什么价？' });
  world.clock.pass(5 * secondMS);
  const [, mine, reply] = (await read(maxRecordId, false)).result.records;
  expect(mine.senderId).toBe(id);
  expect(reply.content).toMatch(/新米.*金币/);

  const { channelId } = (await call('chat.getChannelIdByFriendId', { friendId: 1002 })).result;
  // A player whom nobody plays right now answers like everybody else.
  const { channelId: withPlayer } = (await call('chat.getChannelIdByFriendId', { friendId: 10002 })).result;
  await call('chat.sendChat', { channelId: withPlayer, content: '在吗？' });
  world.clock.pass(5 * secondMS);
  expect(world.cityGame.chat.channel(withPlayer).records.at(-1)?.senderId).toBe(10002);
  await call('friend.deleteFriend', { friendId: 10002 });
  expect((await call('chat.sendChat', { channelId: withPlayer, content: '在吗？' })).error).toBeDefined();

  const intrusion = await stranger.call('chat.getChatRecordByRecordId', {
    channelId,
    num: 10,
    front: true,
    recordId: 0,
  });
  expect(intrusion.error).toBeDefined();
});

it('makes friends of two who agree, whoever asked, and neighbours look for friends themselves', async () => {
  const world = new World();
  const [one, other] = [await visit(world, '18600000006'), await visit(world, '18600000007')];
  const friendsOf = async ({ call }: typeof one) =>
    (await call('friend.getAllFriends')).result.friends.map((friend: { id: number }) => friend.id);
  await one.call('friend.sendFriendRequest', { friendId: other.id, msg: '你好' });
  await other.call('friend.sendFriendRequest', { friendId: one.id, msg: '' });
  const [{ id: requestId }] = (await other.call('friend.getFriendRequests')).result.requests;
  await other.call('friend.dealFriendRequest', { requestId, ok: true });
  expect([await friendsOf(one), await friendsOf(other)]).toEqual([[other.id], [one.id]]);
  expect((await one.call('friend.getFriendRequests')).result.requests).toEqual([]);

  await one.call('friend.sendFriendRequest', { friendId: 1003, msg: '' });
  world.clock.pass(5 * secondMS);
  expect(await friendsOf(one)).toContain(1003);

  await other.call('chat.getUnreadChatChannel');
  world.clock.pass(3 * 60 * secondMS);
  await other.call('chat.getUnreadChatChannel');
  expect((await other.call('friend.getFriendRequests')).result.requests).toHaveLength(1);
});
