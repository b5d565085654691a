import { deployment } from './deployment';

/** The map service's IP location: access key, and the coordinate type asked for. */
export const baiduConfig = { ak: deployment.mapKey, coor: 'bd09ll' };
