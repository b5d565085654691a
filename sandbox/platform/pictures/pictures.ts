import { LinkType } from '../../../src/core/enums/app';
import type { ImageLink } from '../../../src/core/api/picture';
import type { Methods } from '../../contract';
import type { ThingName } from '../../pictures/draw/mining';
import { Refusal } from '../../refusal';
import type { LinkBanner, LinkIcon } from '../home/link-pictures';

const page = (groupName: string, name: string, image: LinkBanner | LinkIcon, link: string): ImageLink => ({
  groupName,
  name,
  image: `link/${image}.png`,
  linkType: LinkType.pageName,
  link,
});
const thing = (groupName: string, name: string, picture: ThingName, link: string): ImageLink => ({
  ...{ groupName, name, link, linkType: LinkType.method },
  image: `mining/${picture}.png`,
});

const imageLinks: ImageLink[] = [
  page('homeBanner', '商途星火', 'city-banner', 'CityGameHome'),
  page('homeBanner', '每日任务', 'task-banner', 'TaskPage'),
  page('gameBanner', '商途星火', 'city-banner', 'CityGameHome'),
  thing('miningTopIcon', 'task', 'task', 'goTaskPage'),
  thing('miningTopIcon', '邀请好友', 'friends', 'shareQxora'),
  thing('miningTopIcon', '推荐返利', 'channel', 'share'),
  thing('miningTopIcon', '1888元礼包', 'festival', 'goToActiveTask'),
  thing('miningTopIcon', 'auction', 'gavel', 'goAuctionPage'),
  thing('miningTopIcon', 'oneKey', 'magnet', 'oneKeyCollection'),
  ...['newhomeIcon', 'miningIcon'].flatMap(group => [
    thing(group, '商途星火', 'city', 'toCitygame'),
    thing(group, '任务集市', 'market', 'goTaskPage'),
    thing(group, '城市地图', 'map', 'toCityPage'),
    thing(group, '交易中心', 'gavel', 'toUserAuctionPage'),
    thing(group, '红包', 'packet', 'toRedPacketPage'),
    thing(group, '零钱拍', 'change', 'toAsymmetryPage'),
    thing(group, '渠道', 'channel', 'goToChannel'),
    thing(group, '公会联盟', 'guild', 'toUnionPage'),
    { ...thing(group, '众筹', 'seedling', 'CrowdFundingPage'), linkType: LinkType.pageName },
    { ...thing(group, '幸运转盘', 'turntable', 'LuckyTurntablePage'), linkType: LinkType.pageName },
  ]),
  { ...thing('miningIcon', '星港商城', 'shop', 'GoodsListPage'), linkType: LinkType.pageName },
];

export const pictures: Methods<'picture'> = {
  uploadPicture({ fileData, fileSize, fileType }, { world }) {
    const [, type, text] = /^data:image\/(jpe?g|png);base64,(.+)$/.exec(fileData) ?? [];
    const data = Buffer.from(text ?? '', 'base64');
    if (!type || !/^(jpeg|jpg|png)$/.test(fileType)) throw new Refusal(1001, '图片格式不支持');
    if (String(data.length) !== fileSize) throw new Refusal(1001, '图片数据不完整');
    return { code: world.platform.uploads.keep(data, fileType) };
  },
  imageLinks: () => ({ query: imageLinks }),
};
