import { pageHelp } from '../../framework/page-help';
import { collection } from '../collecting/collection';

/** Opens a game's page. */
export const turnToDetail = (onegameId: number) =>
  void pageHelp.push('GameDetailPage', { onegameId, isNotMyGame: !collection.has(onegameId) });
