import { LoginReturnCode, UpdatePlayInfoReturnCode, VerifyCodeType } from '../../src/core/enums';
import { profileOf } from '../platform/profile';
import { needOwnPictures } from '../platform/pictures/uploads';
import type { Call, Methods } from '../contract';
import { LostConnection, Refusal } from '../refusal';
import type { World } from '../world';
import type { Player } from './players';
import { needPayPassword, needPuzzle } from './proofs';

/** Makes this browser's user the player with that phone number, who is registered first when new. */
function enter(phone: string, { world, session }: Call, bind?: (player: Player) => unknown) {
  const known = world.accounts.byPhone(phone);
  if (known?.frozen) return { code: LoginReturnCode.AccountFreeze };
  const player = known ?? world.accounts.register(phone);
  session.signIn(player);
  bind?.(player);
  return { code: known ? LoginReturnCode.LoginSuccess : LoginReturnCode.RegisterSuccess, userId: player.id };
}

/** The player whose password is to change, once the SMS code has proven who asks. */
function owner(phone: string, code: string, type: VerifyCodeType, { world }: Call) {
  if (!world.accounts.useCode(phone, code, type)) throw new Refusal(1001, '验证码错误');
  const player = world.accounts.byPhone(phone);
  if (!player) throw new Refusal(1001, '该手机号还没有注册');
  return player;
}

const isTaken = (name: string, { cityGame }: World, { id }: Player) =>
  cityGame.people.search(name).some(other => other.nickName === name && other.id !== id);

export const user: Methods<'user'> = {
  isLogin: (_, { session }) => ({ state: !!session.player }),
  getUserInfo: (_, { world, session }) => ({ user: profileOf(session.me, world) }),
  nikeNameRepeat: ({ name }, { world, session }) => ({ repeat: isTaken(name, world, session.me) }),
  setUserInfo({ address, ...others }, { world, session: { me } }) {
    const { nickName, headImg, sex, birthday, mainGuildId } = others;
    if (mainGuildId !== undefined && !world.guilds.settle(me, mainGuildId))
      return { result: UpdatePlayInfoReturnCode.UPDATE_NO };
    needOwnPictures([headImg]);
    if (nickName !== undefined && isTaken(nickName, world, me)) throw new Refusal(1001, '该昵称已经被占用');
    // The city's office sends the address alone, the profile sends everything.
    if (address !== undefined) world.areas.move(me, address, !Object.keys(others).length);
    const given = Object.entries({ nickName, headImg, sex, birthday });
    Object.assign(me, Object.fromEntries(given.filter(([, value]) => value !== undefined)));
    return { result: UpdatePlayInfoReturnCode.UPDATE_SUCCESS };
  },
  setVerifyCode({ phone, type }, call) {
    const { accounts } = call.world;
    if (accounts.byPhone(phone)?.trial === 'puzzle') needPuzzle(call);
    accounts.sendCode(phone, type as VerifyCodeType);
    return {};
  },
  setVerifyCodeUpdatePasswd({ phone }, { world }) {
    world.accounts.sendCode(phone, VerifyCodeType.UpdatePassword);
    return {};
  },
  loginOrRegister({ phone, verifyCode = '', password, inviteCode }, call) {
    const { accounts } = call.world;
    const known = accounts.byPhone(phone);
    if (password !== undefined) {
      if (!known?.password || known.password !== password) return { code: LoginReturnCode.PasswordError };
      return enter(phone, call);
    }
    if (!accounts.isCode(phone, verifyCode)) return { code: LoginReturnCode.VerifyCodeFail };
    if (known?.trial === 'payPassword') needPayPassword(known, call);
    if (known?.trial === 'lostConnection' && accounts.isConnectionDown(call.request.id)) throw new LostConnection();
    accounts.useCode(phone, verifyCode);
    return enter(phone, call, player => !known && inviteCode && call.world.family.tryToBind(player.id, inviteCode));
  },
  logout(_, { session }) {
    session.player = undefined;
    return { state: true };
  },

  setPassword({ phone, password, verifyCode }, call) {
    const player = owner(phone, verifyCode, VerifyCodeType.UpdatePassword, call);
    if (!player.frozen) player.password = password;
    return { state: !player.frozen };
  },
  setPayPassword({ phone, payPassword, verifyCode }, call) {
    const player = owner(phone, verifyCode, VerifyCodeType.UpdatePayPassword, call);
    if (!player.frozen) Object.assign(player, { payPassword, wrongSignatures: 0 });
    return { state: !player.frozen };
  },

  authLogin3rdApp({ type, appAuthCode, wxOfficial }, { world, session }) {
    const player = world.accounts.bound.get(`${type} ${appAuthCode}`);
    if (!player) return { code: wxOfficial ? LoginReturnCode.WxLoginNotBind : LoginReturnCode.LoginFail };
    session.signIn(player);
    return { code: LoginReturnCode.LoginSuccess, userId: player.id };
  },
  authRegister3rdApp({ type, appAuthCode, phone, verifyCode }, call) {
    const { accounts } = call.world;
    if (!accounts.useCode(phone, verifyCode)) return { code: LoginReturnCode.VerifyCodeFail };
    return enter(phone, call, player => accounts.bound.set(`${type} ${appAuthCode}`, player));
  },
};
