/*
 * Tests what `Deed` does with the ends a call can have: an answer, a refusal, a lost answer, an
 * exception, or an error that needs no alert. A deed runs one call at a time and afterwards is
 * free for the next. What went wrong goes to `pageHelp.alertMsg`, or into `fault` for a deed in a
 * form.
 */
import { cancelledPassword } from '../core/rpc/error-text';
import { Failure } from '../core/rpc/failure';
import type { RpcResult } from '../core/rpc/call';
import { Deed } from './deed';
import { pageHelp } from './page-help';

const told = vi.spyOn(pageHelp, 'alertMsg');
// The reset also drops the return value, so it is set again. `void` keeps the mock from being
// returned: Vitest would call a returned function as clean-up.
beforeEach(() => void told.mockReset().mockReturnValue());

it('runs one call until its answer, for the row that was tapped', async () => {
  const deed = new Deed();
  let answer!: (reply: RpcResult<{ key: string }>) => void;
  const call = vi.fn(() => new Promise<RpcResult<{ key: string }>>(resolve => (answer = resolve)));
  const changed = vi.fn();
  const first = deed.run(call, changed, 'row 1');
  // Refused at once, without a call, and the target stays 'row 1'.
  expect(await deed.run(call, changed, 'row 2')).toBeUndefined();
  expect([deed.running, deed.target, deed.silent]).toEqual([true, 'row 1', true]);
  answer({ result: { key: 'a' } });
  expect(await first).toEqual({ result: { key: 'a' } });
  expect([deed.running, deed.target, deed.silent]).toEqual([false, undefined, false]);
  expect([call.mock.calls.length, changed.mock.calls.length]).toEqual([1, 1]);
  expect(told).not.toHaveBeenCalled();
});

const lost = { code: -1, message: 'post error: TypeError: Failed to fetch' };
it.each<[string, () => Promise<RpcResult>, string, number]>([
  ['a refusal', async () => ({ error: { code: 5, message: '余额不足' } }), '余额不足', 0],
  ['a lost answer', async () => ({ error: lost }), '没有收到回复，操作可能已经完成，请核对后再试', 1],
  ['a step that failed', () => Promise.reject(new Failure('验证码错误')), '验证码错误', 0],
  ['a fault of our own', () => Promise.reject(new TypeError('x')), '操作失败，请稍后再试', 0],
])('tells %s, marks what may have changed, and is free again', async (_, call, text, marked) => {
  vi.spyOn(console, 'error').mockReturnValue();
  const changed = vi.fn();
  const deed = new Deed();
  expect(await deed.run(call, changed)).toBeUndefined();
  expect(told.mock.calls).toEqual([[text]]);
  // Only the lost answer calls `changed`, as the server may have done the work.
  expect(changed).toHaveBeenCalledTimes(marked);
  expect(await deed.run(async () => ({}))).toEqual({ result: undefined });

  const inForm = new Deed({ inForm: true });
  await inForm.run(call, changed);
  expect([inForm.fault, inForm.silent]).toEqual([text, false]);
  // Still the one alert of the first deed: the form adds none.
  expect(told).toHaveBeenCalledTimes(1);
});

it('says nothing that the player knows already', async () => {
  const deed = new Deed();
  await deed.run(async () => ({ error: { code: 3003, message: '还没有设置支付密码', isTold: true } }));
  expect([deed.silent, deed.faultOf('支付失败：')]).toEqual([true, '']);
  expect(told).not.toHaveBeenCalled();
});

it('only mentions that the player gave up the pay password: nothing failed, and nothing is to be confirmed', async () => {
  const mentioned = vi.spyOn(pageHelp, 'toast').mockReturnValue();
  const deed = new Deed();
  // A copy, so the error is known by its content and not by being the same object.
  await deed.run(async () => ({ error: { ...cancelledPassword } }));
  expect(mentioned.mock.calls).toEqual([['取消输入支付密码']]);
  expect(told).not.toHaveBeenCalled();
  expect([deed.fault, deed.faultOf('兑换失败:')]).toEqual(['', '']);
});
