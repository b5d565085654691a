import { fakeServer } from '../rpc/fake-server';
import { changeOwnRecord } from './own-record';

it.each([
  [{ result: 0 }, undefined],
  [{}, undefined], // servers may say only what went wrong
  [{ result: 1 }, '请重试'],
  [{ result: 2 }, '半年内不能改'],
])('finds in the answer %j the fault %s', async (answer, fault) => {
  fakeServer({ 'user.setUserInfo': () => answer });
  expect((await changeOwnRecord({ address: '310000' }, '半年内不能改')).error?.message).toBe(fault);
});
