import type { Methods } from '../contract';

export const user: Methods<'user'> = {
  isLogin: (_, { session }) => ({ state: !!session.player }),
  getUserInfo: (_, { session }) => ({ user: session.me }),
  setVerifyCode({ phone }, { world }) {
    world.accounts.sendCode(phone);
    return {};
  },
  loginOrRegister({ phone, verifyCode = '' }, { world, session }) {
    const { accounts } = world;
    if (!accounts.useCode(phone, verifyCode)) return { code: 4 };
    const known = accounts.byPhone(phone);
    if (known?.frozen) return { code: 5 };
    session.player = known ?? accounts.register(phone);
    return { code: known ? 0 : 2, userId: session.player.id };
  },
  logout(_, { session }) {
    session.player = undefined;
    return {};
  },
};
