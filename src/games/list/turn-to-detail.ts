import { UserData } from '../../core/data/user-data';
import { pageHelp } from '../../framework/page-help';

/** Opens a game's page. */
export function turnToDetail(onegameId: number) {
  const isNotMyGame = !UserData.inst.myTotalGames.data?.gameIds.includes(onegameId);
  void pageHelp.push('GameDetailPage', { onegameId, isNotMyGame });
}
