import { AppCustomVersion } from '../enums/app';
import { appConfig } from '../settings/app-config';
import { UserData } from './user-data';

/** The invite page's address: invite code, masked phone and what the invitation is for travel as its one parameter. */
export async function getInviteUrl({ type = '', typeId }: { type?: string; typeId?: string } = {}): Promise<string> {
  const user = await UserData.inst.userInfo.getData();
  if (!user) throw new Error('没有用户信息，无法生成邀请链接');
  const phone = String(user.phone);
  const data = [user.inviteCode, `${phone.slice(0, 3)}*****${phone.slice(8)}`, JSON.stringify({ [type]: typeId })];
  const page =
    appConfig.appContentVersion === AppCustomVersion.citygame
      ? appConfig.citygameInvitePageUrl
      : appConfig.invitePageUrl;
  return `${page}?data=${btoa(encodeURI(data.join(';')))}`;
}
