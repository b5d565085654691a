import { fakeServer } from '../../core/rpc/fake-server';
import { Recipient } from './recipient';

const people: Record<string, object | null> = {
  '13900000001': { nickName: '周望舒', vipLevel: 2 },
  '13900000002': { nickName: '', vipLevel: 0 },
  '13900000003': null,
};
const late: Record<string, () => void> = {};
let broken = false;
const server = () =>
  fakeServer({
    'user.isLogin': () => ({ state: true }),
    'user.getUserInfo': () => ({ user: { id: 1, phone: '13812345678', nickName: '沈知意' } }),
    'user.getUserInfoListByPhones': async ({ phones: [phone] }: { phones: number[] }) => {
      if (broken) throw { code: 1, message: '服务器忙' };
      if (phone in late) await new Promise<void>(resolve => (late[phone] = resolve));
      return { users: [people[phone]] };
    },
  });

it.each([
  ['\u202d+86 139-0000 0001\u202c', { phone: '13900000001', nickName: '周望舒', vipName: '黄金会员', hint: '' }],
  ['13900000002', { phone: '13900000002', nickName: '该用户未设置昵称', vipName: '普通会员' }],
  ['13900000003', { phone: undefined, nickName: '', hint: '该手机未注册QXORA账号' }],
  ['13812345678', { phone: undefined, nickName: '沈知意', hint: '不能给自己转账' }],
  ['1390000000', { phone: undefined, nickName: '', hint: '请输入正确的手机号' }],
  ['+1 390-000-0001', { phone: undefined, nickName: '', hint: '请输入正确的手机号' }],
])('knows who has the number "%s"', async (typed, expected) => {
  server();
  const recipient = new Recipient();
  await recipient.look(typed);
  expect(recipient).toMatchObject(expected);
});

it('never pays one under the name of another, whichever answer comes last', async () => {
  server();
  late['13900000001'] = () => undefined;
  const recipient = new Recipient();
  const first = recipient.look('13900000001');
  await recipient.look('13900000002');
  late['13900000001']();
  await first;
  expect(recipient).toMatchObject({ phone: '13900000002', nickName: '该用户未设置昵称' });
  void recipient.look('1390000000');
  expect(recipient).toMatchObject({ phone: undefined, nickName: '' });
});

it('lets the player ask again after a failure', async () => {
  broken = true;
  server();
  const recipient = new Recipient();
  await recipient.look('13900000002');
  expect(recipient).toMatchObject({ phone: undefined, failed: true, hint: '服务器忙' });
  broken = false;
  await recipient.look('13900000002');
  expect(recipient).toMatchObject({ phone: '13900000002', failed: false });
});
