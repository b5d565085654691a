import type { HongbaoRecord } from '../../core/api/wallet';
import { pictureData } from '../../core/media/picture-data';
import { serverUrl } from '../../core/settings/deployment';
import { pageHelp } from '../../framework/page-help';
import { type ShareWay, canShare, sendShare } from '../sharing/share';

/** The web page on which friends take their part of a packet. It takes both as they are, unescaped. */
export const redPacketLink = ({ id, code }: Pick<HongbaoRecord, 'id' | 'code'>): string =>
  `${serverUrl('contentServer', '/rp/redPacket.html')}?redid=${id}&redcode=${code}`;

/** Sends a packet's link, and says how that went. */
export async function sharePacket(way: ShareWay, packet: Pick<HongbaoRecord, 'id' | 'code' | 'message'>) {
  if (!(await canShare(way))) return;
  const { sent, failure } = await sendShare(way, {
    title: packet.message,
    description: '点击领取红包，可直接提现到零钱。',
    link: redPacketLink(packet),
    thumb: pictureData.getPicture('redPacket/redPacketIcon.png'),
  });
  const subTitle = sent ? '分享发红包成功' : `分享发放红包失败:${failure}`;
  if (sent || failure) pageHelp.alert({ subTitle, enableBackdropDismiss: false, buttons: ['确定'] });
}
