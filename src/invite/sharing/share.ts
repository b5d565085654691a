import { UserData } from '../../core/data/user-data';
import { getAppVersion } from '../../core/device/app-info';
import { type Plugins, type ShareAnswer, plugin } from '../../core/device/plugins';
import { TaskParamName } from '../../core/enums/task';
import { pictureData } from '../../core/media/picture-data';
import { CommonDeviceCheck } from '../../framework/common-device-check';
import { pageHelp } from '../../framework/page-help';

export type ShareWay = 'wechat' | 'qq' | 'other';
/** What a friend gets. */
export interface Share {
  title: string;
  description: string;
  link: string;
  /** Address of the small picture beside the link; the logo unless told otherwise. */
  thumb?: string;
  /** Data address of a picture that is sent itself; the system's sheet sends the link, too. */
  picture?: string;
}

/** The oldest native app that can share this way. */
const minVersions: Record<ShareWay, string> = { wechat: '1.5.0', qq: '1.5.4', other: '1.2.0' };
const folder = 'appShare/shareQxora/shareBoxNewUI';
export const wayIcon = (way: ShareWay) => pictureData.getPicture(`${folder}/${way}Icon.png`);
const logo = () => pictureData.getPicture(`${folder}/logo.png`);

/** Whether this phone can share at all; otherwise the player has been told what to do. */
export async function canShare(way: ShareWay): Promise<boolean> {
  // a browser has no version: what shares there stands in for the app's own plugin
  if (plugin('share') && !getAppVersion(false)) return true;
  return CommonDeviceCheck.inst.versionSupport(minVersions[way]);
}

/** What came of a share. One that was called off is neither sent nor has it failed. */
export interface ShareOutcome {
  sent: boolean;
  failure?: string;
}
/**
 * Hands over to the other app and tells what came of it. That app may never answer: nothing on the page may wait for
 * this, as an overlay would stay for ever.
 */
export async function sendShare(way: ShareWay, share: Share): Promise<ShareOutcome> {
  try {
    const sdk = plugin('share');
    if (!sdk) throw new Error('no plugin shares');
    const answer = await new Promise<ShareAnswer>((done, failed) => hand[way](sdk, share, done, failed));
    return { sent: answer?.completed !== false };
  } catch (reason) {
    console.error('share', way, reason);
    return { sent: false, failure: typeof reason === 'string' && reason ? reason : '请稍后再试' };
  }
}
type Hand = (
  sdk: Plugins['share'],
  share: Share,
  done: (answer: ShareAnswer) => void,
  failed: (reason: unknown) => void,
) => void;
const hand: Record<ShareWay, Hand> = {
  wechat(sdk, { title, description, link, picture, thumb = logo() }, done, failed) {
    const media = picture ? { image: picture } : { webpageUrl: link };
    sdk.wechat({ scene: 'chat', message: { title, description, thumb, media } }, done, failed);
  },
  qq(sdk, { title, description, link, picture, thumb = logo() }, done, failed) {
    const sent = picture ? { image: picture.slice(picture.indexOf(',') + 1) } : { image: thumb, url: link };
    sdk.qq({ client: 'qq', scene: 'qq', title, description, ...sent }, done, failed);
  },
  other: (sdk, { description, link, picture = null }, done, failed) =>
    sdk.system({ message: description, subject: null, file: picture, url: link }, done, failed),
};

/** Shares for the player: a share that reached somebody counts for his task, a failed one is told. */
export async function shareTo(way: ShareWay, share: Share): Promise<void> {
  if (!(await canShare(way))) return;
  const { sent, failure } = await sendShare(way, share);
  if (failure) pageHelp.toast(`分享失败！${failure}`);
  if (sent) await UserData.inst.submitTask(TaskParamName.TASK_ALL_SET_SHARE);
}
