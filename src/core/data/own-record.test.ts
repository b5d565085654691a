import { fakeServer } from '../rpc/fake-server';
import { changeOwnRecord } from './own-record';

it.each([
  [{ result: 0 }, undefined, undefined],
  [{}, undefined, '请重试'], // servers may say only what went wrong, but not of what counts for half a year
  [{ result: 1 }, '请重试', '请重试'],
  [{ result: 2 }, '半年内不能改', '半年内不能改'],
])('finds in the answer %j the fault %s, or %s where its word is needed', async (answer, ...faults) => {
  fakeServer({ 'user.setUserInfo': () => answer });
  const faultOf = async (needsWord: boolean) =>
    (await changeOwnRecord({ address: '310000' }, { notAllowed: '半年内不能改', needsWord })).error?.message;
  expect([await faultOf(false), await faultOf(true)]).toEqual(faults);
});
