/*
 * Checks how players become friends by invitation codes, through registration as well as directly
 * on the family. The first test goes through the user handler and reads the effect from the
 * players' profiles. The second calls bind itself and tells the refusals apart by a piece of their
 * text, so rewording a message can break it.
 */
import { expect, it } from 'vitest';
import { TaskParamName, VerifyCodeType } from '../../src/core/enums';
import { user } from '../accounts/user';
import type { Call } from '../contract';
import { profileOf } from '../platform/profile';
import { Session } from '../session';
import { World } from '../world';

function register(world: World, phone: string, inviteCode: string | null) {
  world.accounts.sendCode(phone, VerifyCodeType.Default);
  const call: Call = { world, session: new Session(), request: { method: '' } };
  const verifyCode = world.accounts.lastCode(phone);
  // The result is not awaited, yet the session is read on the next line: this works as long as the
  // handler signs the player in before it first waits for anything.
  void user.loginOrRegister!({ phone, regionCode: '+86', verifyCode, inviteCode }, call);
  return call.session.me;
}

it('makes who registers with a code a friend, who counts for tasks once he plays', () => {
  const world = new World();
  const inviter = register(world, '18600000001', null);
  const friend = register(world, '18600000002', `XH${inviter.id}`);
  const profile = () => profileOf(inviter, world);
  expect([profile().totalInviteNum, profile().inviteNumOf1888]).toEqual([1, 0]);
  expect(profileOf(friend, world).inviter).toMatchObject({ phone: '186*****001' });
  // Done twice on purpose: the friend starts to count with the first task, and the second must not
  // count him again.
  for (let time = 0; time < 2; time++) world.tasks.did(friend.id, TaskParamName.TASK_ORDINARY_SET_MINE);
  expect([profile().totalInviteNum, profile().inviteNumOf1888]).toEqual([1, 1]);
  // An unknown code must not keep anybody from registering.
  expect(register(world, '18600000003', 'nobody').phone).toBe('18600000003');
});

it('binds a code once, never one’s own or that of a friend below', () => {
  const world = new World();
  const [one, two, three] = ['18600000001', '18600000002', '18600000003'].map(phone => world.accounts.register(phone));
  const { family } = world;
  expect(() => family.bind(one.id, family.codeOf(one.id))).toThrow('自己的');
  family.bind(two.id, family.codeOf(one.id));
  family.bind(three.id, family.codeOf(two.id));
  // Three was invited by two and two by one, so this bond would close a circle, and walking up the
  // tree would never end.
  expect(() => family.bind(one.id, family.codeOf(three.id))).toThrow('自己邀请');
  // Three is below two as well, but bind looks for an existing bond before it walks up the tree,
  // hence this message.
  expect(() => family.bind(two.id, family.codeOf(three.id))).toThrow('已经绑定');
  expect(() => family.bind(one.id, 'XH1')).toThrow('不存在');
  expect(family.above(three.id)).toEqual([two.id, one.id]);
});
