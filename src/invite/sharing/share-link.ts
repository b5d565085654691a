import { UserData } from '../../core/data/user-data';
import { Failure } from '../../core/rpc/failure';
import { serverUrl } from '../../core/settings/deployment';
import { base64Encode } from '../../core/util/base64';

/** What a page gives to be shared: the link opens that page again on the friend's phone. */
export interface ShareIntoData {
  /** The page's selector, one of those that share links may open (app/start/share-link.ts). */
  name: string;
  /** The parameters it is opened with. */
  payload: object | string | null;
  title: string;
  message: string;
  /** The friend doesn't become the sharer's invitee. */
  noInvite?: boolean;
  /** Address of a picture in place of the logo. */
  img?: string;
}

/** The address that opens the app at a page. With an invite code whoever registers there counts as the sharer's friend. */
export function shareLinkOf({ name, payload }: Pick<ShareIntoData, 'name' | 'payload'>, inviteCode?: string): string {
  const data = base64Encode(JSON.stringify({ n: name, p: payload, i: inviteCode }));
  return `${serverUrl('contentServer', '/app/')}?shareinto=${encodeURI(data)}`;
}

/** The same for the signed-in player; `withInvite` gives his code in any case. */
export async function shareIntoLink(record: ShareIntoData, withInvite = !record.noInvite): Promise<string> {
  if (!withInvite) return shareLinkOf(record);
  const user = await UserData.inst.userInfo.getData();
  if (!user) throw new Failure('请登录您的账号！');
  return shareLinkOf(record, user.inviteCode);
}
