import { UserData } from '../../core/data/user-data';
import { fakeServer } from '../../core/rpc/fake-server';
import { answerOfPaid, isUnsettled, payOrder } from './pay-order';

it('knows of an order whether it was paid, refused, or nobody can tell', async () => {
  vi.spyOn(console, 'warn').mockReturnValue();
  let reply: () => object = () => ({});
  let state = true;
  const { asked } = fakeServer({ 'user.payFor3rdApp': () => reply(), 'user.isLogin': () => ({ state }) });
  const order = { appId: '2', cpOrderId: 'a1', qxt: 100 };
  const pay = async (answer: typeof reply) => {
    reply = answer;
    const { error, result } = await payOrder(order);
    return [error?.code, result?.failed?.title, isUnsettled(order), answerOfPaid(order)];
  };
  const lost = () => {
    throw { code: -1, message: 'post error: connection lost' };
  };
  const cancelled = () => {
    throw { code: -1, message: '取消输入支付密码' };
  };
  const refused = () => {
    throw { code: 1001, message: '请先登录' };
  };
  const paid = { code: 0, cpOrderId: 'a1' };
  expect(await pay(cancelled)).toEqual([-1, undefined, false, undefined]);
  expect(await pay(lost)).toEqual([-1, undefined, true, undefined]);
  expect(await pay(cancelled)).toEqual([-1, undefined, true, undefined]);
  expect(await pay(() => ({}))).toEqual([-1, undefined, true, undefined]); // an answer that doesn't say
  expect(await pay(() => ({ result: { code: 1, errMsg: '余额不足' } }))).toEqual([
    undefined,
    '支付失败',
    false,
    undefined,
  ]);
  state = false; // his session has ended: the order waits for him
  expect(await pay(refused)).toEqual([1001, undefined, false, undefined]);
  state = true;
  expect(await pay(refused)).toEqual([undefined, '支付异常', false, undefined]);
  await pay(lost);
  for (const other of [
    { cpOrderId: 'a2' },
    { appId: 3 },
    { qxt: 90 },
    { qxt: undefined, payType: 'QXS', payValue: 100 },
  ])
    expect(isUnsettled({ ...order, ...other })).toBe(false);
  expect(await pay(() => ({ result: paid }))).toEqual([undefined, undefined, false, paid]);
  expect(answerOfPaid({ ...order, qxt: 90 })).toBeUndefined();
  UserData.inst.userChanged(8);
  expect(answerOfPaid(order)).toBeUndefined();
  expect(asked('user.payFor3rdApp')).toHaveLength(9);
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});
