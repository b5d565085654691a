import { randomInt, randomUUID } from 'node:crypto';
import { WeixinAccountType } from '../../src/core/enums/user';
import type { Methods } from '../contract';
import { Refusal } from '../refusal';
import { officialAccount } from './accounts';

/** How long a player takes to send the code in WeChat. */
const sendingMS = 15_000;

/** What players prove by their accounts elsewhere. */
export const outsideAccounts: Methods<'user'> = {
  getUserBoundAuthInfo: ({ types }, { world, session }) => ({
    rst: types.map(({ type, subType }) => {
      const kind = subType === WeixinAccountType.official ? officialAccount : type;
      return world.accounts.isBound(session.me.id, [kind]) ? { type } : null;
    }),
  }),
  isBoundAuth3rdApp: ({ type }, { world, session }) => ({ rst: world.accounts.isBound(session.me.id, [type]) }),
  authBound3rdApp({ type, appAuthCode }, { world, session: { me } }) {
    const { bound } = world.accounts;
    const name = `${type} ${appAuthCode}`;
    if ((bound.get(name) ?? me) !== me) throw new Refusal(1001, '该账号已经验证过其他用户');
    if (appAuthCode) bound.set(name, me);
    return { rst: !!appAuthCode };
  },
  alipayAuthReq: ({ authType }) => ({ code: `auth_type=${authType}&target_id=${randomUUID()}` }),
  getAuthCode: (_, { session: { me } }) => ({ authCode: `${me.id}-${randomUUID()}` }),

  /** Nobody can send it to the official account from here, so it counts as sent after a while. */
  getWeixinBindCode(_, { world, session: { me } }) {
    const code = String(randomInt(100_000, 1_000_000));
    world.clock.after(sendingMS, () => world.accounts.bound.set(`${officialAccount} ${code}`, me));
    return { code };
  },
  isBoundWeixin: (_, { world, session: { me } }) => ({
    openId: world.accounts.isBound(me.id, [officialAccount]) ? `wechat-${me.id}` : '',
  }),
};
