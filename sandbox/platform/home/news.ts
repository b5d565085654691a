import type { Methods } from '../../contract';
import { catalogue } from '../games/catalogue';

/** Lines of the news ticker. */
export const news: Methods<'systemX'> = {
  getAdvertisement() {
    const { name, qxtWei = 0 } = catalogue[0];
    return {
      list: [
        { body: `${name}今天可分配${qxtWei / 1e6} QXT，记得在24点前收取活力值` },
        { body: '邀请三位好友，免费升级白银会员' },
      ],
    };
  },
};
