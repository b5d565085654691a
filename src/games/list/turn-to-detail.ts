import { pageHelp } from '../../framework/page-help';

/** Opens a game's page. */
export const turnToDetail = (onegameId: number) => void pageHelp.push('GameDetailPage', { onegameId });
