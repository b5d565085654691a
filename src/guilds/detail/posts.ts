/*
 * Holds the rules and wording for posts in a guild. `actionsOn` decides what a player may do with
 * a member; each action but leaving carries an operation, which is also the key to its question in
 * `questions`. The two outcome functions turn a refusal's code into a sentence, one for changes of
 * post and one for applications. Nothing here keeps state or sends anything.
 */
import type { GuildMemberInfo } from '../../core/api/guild';
import {
  GuildAppointRemoveCode as Code,
  GuildMemberOperationTypeCode as Operation,
  GuildPositionCode as Post,
} from '../../core/enums/guild';

export type SortKey = 'position' | 'contributionNowDay' | 'contributionWeek' | 'contributionTotal';

/**
 * Looked up with the number in a member's `position`; a number that is no post gives undefined.
 */
export const jobs: Record<number, string> = {
  [Post.GUILD_PRESIDENT]: '会长',
  [Post.GUILD_VICE_PRESIDENT]: '副会长',
  [Post.GUILD_MEMBER]: '普通会员',
};

/** What is asked before something is done to a member. */
export const questions = {
  [Operation.OPERATION_PRESIDENT]: {
    title: '会长转让',
    message: (name: string) => `您确定把公会转让给${name}吗？`,
    button: '确认转让',
  },
  [Operation.OPERATION_VICE_PRESIDENT]: {
    title: '副会长任职',
    message: (name: string) => `您确定把${name}任命为副会长吗？`,
    button: '确认任职',
  },
  [Operation.OPERATION_MEMBER]: {
    title: '人员管理',
    message: (name: string) => `您确定解除${name}的职位吗？`,
    button: '解除',
  },
  [Operation.DISSMISS]: {
    title: '人员管理',
    message: (name: string) => `您确定把${name}踢出公会吗？`,
    button: '踢出',
  },
};

export interface MemberAction {
  text: string;
  /** Nothing: the player leaves the guild. */
  operation?: Operation;
}
/** What the player may do with a member, or with his own membership. `free`: how many vice presidents he may still appoint. */
export function actionsOn(member: GuildMemberInfo, me?: GuildMemberInfo, free = 0): MemberAction[] {
  // This stands before the test for oneself, so a president is not offered to leave his own guild:
  // he gets an empty list. So does somebody whose own record is unknown.
  if (!me || member.position === Post.GUILD_PRESIDENT) return [];
  // Must precede the test of rank below, or plain members couldn't leave.
  if (member.uId === me.uId) return [{ text: '退出' }];
  if (me.position !== Post.GUILD_PRESIDENT && me.position !== Post.GUILD_VICE_PRESIDENT) return [];
  const dismiss = { text: '踢出', operation: Operation.DISSMISS };
  // Presidents are already ruled out, so a vice president may dismiss anybody else, another vice
  // president included.
  if (me.position === Post.GUILD_VICE_PRESIDENT) return [dismiss];
  const actions: MemberAction[] = [{ text: '转让会长', operation: Operation.OPERATION_PRESIDENT }, dismiss];
  // The change of post goes to the front. For a plain member with `free` 1 the list is 任职, 转让会长,
  // 踢出; with 0, also the default, the first is missing.
  if (member.position !== Post.GUILD_MEMBER) actions.unshift({ text: '解职', operation: Operation.OPERATION_MEMBER });
  else if (free > 0) actions.unshift({ text: '任职', operation: Operation.OPERATION_VICE_PRESIDENT });
  return actions;
}

/** Why it wasn't done. `restH`: for how many hours a change of post stands. */
export function appointOutcome(code?: Code, restH?: number): string {
  // Built at each call because one sentence contains `restH`; without it that sentence simply has
  // no number.
  const texts: { [C in Code]?: string } = {
    [Code.GUILD_APPOINT_REMOVE_PROMIESS]: '对不起，您的权限不足',
    [Code.GUILD_APPOINT_REMOVE_EXIST]: '该成员已不在公会中',
    [Code.GUILD_IS_MYSELF]: '无法对自己执行该操作',
    [Code.GUILD_AREDY_POSITION]: '该用户已经是该角色',
    [Code.GUILD_GAME_NO_EXIST]: '该成员已不在公会中',
    [Code.GUILD_GAME_NO_LEVEL]: '该用户游戏等级未达到Lv.5,无法进行任职',
    [Code.GUILD_APPLY_DIS_APPOINT_TIME]: `${restH ?? ''}小时内，请不要重复对同一用户进行任职/解职操作`,
    [Code.GUILD_VICE_CHARMAN_MORE]: '副会长数量已达上限',
  };
  // A code without a sentence, success among them, gets the general one, as does no code at all.
  // Callers have to deal with success before they ask.
  return (code !== undefined && texts[code]) || '操作失败，请稍后再试';
}

/** The same for the decision on an application. */
export function auditOutcome(code?: Code): string {
  // Some codes read differently here than in `appointOutcome`: too low a level speaks of joining,
  // not of a post, so no figure is named.
  const texts: { [C in Code]?: string } = {
    [Code.GUILD_APPOINT_REMOVE_PROMIESS]: '对不起，您的权限不足',
    [Code.GUILD_APPOINT_REMOVE_EXIST]: '该成员已不在公会中',
    [Code.GUILD_IS_MYSELF]: '无法对自己执行该操作',
    [Code.GUILD_GAME_NO_EXIST]: '该成员已不在公会中',
    [Code.GUILD_GAME_NO_LEVEL]: '该用户等级不足',
    [Code.GUILD_APPLY_NO_EXIST]: '该用户不在申请列表中',
    [Code.GUILD_VICE_CHARMAN_MORE]: '副会长数量已达上限',
    [Code.GUILD_APPLY_OVER_VIP_LEVEL]: '该用户可加入的公会数量已达上限',
    [Code.GUILD_MEMBER_LIMIT]: '公会成员已达上限',
  };
  return (code !== undefined && texts[code]) || '操作失败，请稍后再试';
}
