import type { HomeComponentEntry } from '../../../src/core/api/system-x';
import { FileType } from '../../../src/core/enums';
import type { Methods } from '../../contract';
import { page } from '../../list-query';
import type { World } from '../../world';
import { catalogue } from '../games/catalogue';

const idOf = (name: string) => catalogue.find(game => game.name === name)!.id;
const block = (name: string, inputs: Record<string, unknown> = {}): HomeComponentEntry => ({
  name,
  inputs: Object.entries(inputs).map(([key, value]) => ({ key, value })),
});
const firstLine = (markup = '') => markup.split('</p>')[0].replace('<p>', '');

const filmed = catalogue.find(({ propagandaType }) => propagandaType === FileType.Video)!;

/** The home tab, four blocks a page. The last one never ends; which it is differs from player to player. */
const blocks = ({ url }: World, playerId = 0): HomeComponentEntry[] => [
  block('top3', { labelText: '本周三强' }),
  block('home-icon'),
  block('hot-game', { labelText: '新鲜上架', gIds: ['棱角荒野', '像素矿山', '软软星球', '斗笠客'].map(idOf) }),
  block('video-or-img', {
    type: FileType.Video,
    srcObj: filmed.propagandaSrc?.replace('{url}', url),
    paster: filmed.propagandaPoster,
  }),
  ...['潜入微光', '山海食肆', '霓虹弯道', '雀上枝头'].map((name, index) => {
    const { id, icon, qxtWei, introduce } = catalogue.find(game => game.name === name)!;
    const gameInfo = { id, name, icon: `${url}imgs/imgManger/${icon}`, qxtWei, text: firstLine(introduce) };
    return block('top-game-card', { gameInfo, index });
  }),
  block('season-pass', { labelText: '只有更新的版本认识它' }),
  block('game-list', { labelText: '睡前五分钟', pageSize: 3, key: 'createDate' }),
  playerId % 5 === 4 ? block('qxt-record') : playerId % 2 ? block('img-game') : block('games'),
];

export const home: Methods<'systemX'> = {
  getHomegComponentsList: ({ pageNo, pageSize }, { world, session }) => ({
    list: page(blocks(world, session.player?.id), pageNo, pageSize),
  }),
};
