import { AppCustomVersion } from '../enums/app';
import { appConfig } from '../settings/app-config';
import { base64Encode } from '../util/base64';
import { hidePhone } from '../util/texts';
import { UserData } from './user-data';

/** The invite page's address: invite code, masked phone and what the invitation is for travel as its one parameter. */
export async function getInviteUrl({ type = '', typeId }: { type?: string; typeId?: string } = {}): Promise<string> {
  const user = await UserData.inst.userInfo.getData();
  if (!user) throw new Error('没有用户信息，无法生成邀请链接');
  const data = [user.inviteCode, hidePhone(String(user.phone)), JSON.stringify({ [type]: typeId })];
  const page =
    appConfig.appContentVersion === AppCustomVersion.citygame
      ? appConfig.citygameInvitePageUrl
      : appConfig.invitePageUrl;
  return `${page}?data=${base64Encode(encodeURI(data.join(';')))}`;
}
