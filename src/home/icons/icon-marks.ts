import { api } from '../../core/api';
import { localStorageDefine } from '../../core/storage/local-storage';

/** The red dots on the home tab's icons, the same for all icon blocks. The tab looks anew each time it is entered. */
export const iconMarks = {
  /** A task's reward waits. */
  isVisble: false,
  /** The hall of small-change auctions was never visited. */
  asymmetry: false,

  async getTaskDate() {
    const { result } = await api.mission.redTaskWarn({});
    if (result) this.isVisble = !!result.rst;
  },
  getRedDotStorage() {
    this.asymmetry = localStorageDefine.getRedDotOnce('asymmetry') !== 'true';
  },
};
