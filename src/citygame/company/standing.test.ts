/*
 * Checks who counts as what to a company and which refusal each kind of player reads. One table
 * feeds ids and a state to rolesOf; the other lays small changes over a common standing and asks
 * refusalOf for the text, where undefined means allowed.
 */
import { CompanyOpeningType, RoviVora } from '../data';
import { CompanyAction, Standing, noRoles, refusalOf, rolesOf } from './standing';

const { None, SealUp } = RoviVora.CompanyState;
/**
 * Both ids must be above 1, since a proManagerId of 0 or 1 means that there is no manager.
 */
const [me, other] = [7, 8];

it.each([
  ['chairman of a company without a manager', 1031, me, 0, None, ['isBoss', 'isManage']],
  ['chairman and manager', 1031, me, me, None, ['isBoss', 'isManage', 'hasManage']],
  ['chairman with a manager', 1031, me, other, None, ['isBoss', 'isManage', 'hasManage', 'isOnlyManage']],
  ['manager', 1031, other, me, None, ['isManage', 'hasManage']],
  ['anybody; 1 stands for no manager', 1031, other, 1, None, []],
  ['chairman of a bank', 101, me, me, None, ['isBoss']],
  ['chairman of a locked company', 1031, me, 0, SealUp, ['isFreezing']],
])('%s', (_, companyId, bossId, proManagerId, state, expected) => {
  const roles = rolesOf({ companyId, bossId, proManagerId, state }, me);
  // The names come out in the key order of the object that rolesOf returns, so the expected lists
  // must keep that order.
  expect(Object.entries(roles).flatMap(([role, holds]) => (holds ? role : []))).toEqual(expected);
});

const standing: Standing = {
  ...noRoles,
  state: CompanyOpeningType.open,
  level: 1,
  hasNext: true,
  isFull: false,
};
const stop = CompanyOpeningType.stop;
// The first unmet need decides: the outsider's upgrade fails on role, lease and level alike, yet
// only the missing right is told.
it.each<[CompanyAction, Partial<Standing>, string | undefined]>([
  ['payRent', {}, '没有权限'],
  ['payRent', { isManage: true, state: stop }, undefined],
  ['upgrade', { state: stop, hasNext: false }, '没有权限'],
  ['upgrade', { isBoss: true, state: stop, hasNext: false }, '公司运营时间已到期，续租成功后才能后续操作'],
  ['upgrade', { isBoss: true, hasNext: false }, '公司的更高等级尚未开放'],
  ['buy', {}, '没有权限购买'],
  ['buy', { state: CompanyOpeningType.unaware }, undefined],
  ['produce', { isBoss: true }, '仅公司总经理才能进行生产相关的设置'],
  ['recruit', { isManage: true, isFull: true }, '当前员工人数已满，请升级公司增加员工人数或解雇其他员工'],
])('%s %o: %s', (action, more, refusal) => expect(refusalOf(action, { ...standing, ...more })).toBe(refusal));
