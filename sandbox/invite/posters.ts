import type { Methods } from '../contract';
import { gameById } from '../platform/games/catalogue';

/** The cities that have a poster of their own, by their area code; the others take the platform's. */
export const posterCities: Record<string, string> = {
  110100: '北京',
  310100: '上海',
  330100: '杭州',
  440100: '广州',
  440300: '深圳',
  510100: '成都',
};
const isPoster = {
  0: () => false,
  1: (id: string) => !!gameById(Number(id)),
  2: (code: string) => code in posterCities,
};

export const inviteInfo: Methods<'picture'> = {
  getInviteInfo({ type, typeId }, { world }) {
    if (isPoster[type](typeId))
      return {
        data: [
          { location: `${world.url}imgs/common/invite/${type === 1 ? 'game' : 'city'}-${typeId}.jpg`, fontColor: 2 },
        ],
      };
    return { data: [{ location: `${world.url}assets/imgs/shareBg2_new.jpg`, fontColor: 1 }] };
  },
};
