import { windowStorage } from '../../core/storage/window-storage';

const trip = 'wechatTrip';
const tried = 'wechatLoginTried';

/**
 * The way to WeChat's authorization page and back. A code that comes without it was put into a link by somebody else,
 * and would open their account to whoever taps the link.
 */
export const wechatTrip = {
  /** Inside WeChat's browser it starts by itself, but only once: whoever comes back signed out would go in circles. */
  startsByItself: () => !windowStorage.get(tried),
  /** Gives the mark that the return address carries. Nobody else knows it, so that no link can pass for the return. */
  start(): string {
    const mark = crypto.getRandomValues(new Uint32Array(4)).join('-');
    windowStorage.set(tried, 'true');
    windowStorage.set(trip, mark);
    return mark;
  },
  /** Whether this return belongs to the trip; each has one. */
  end(mark?: string): boolean {
    const isOurs = !!mark && windowStorage.get(trip) === mark;
    windowStorage.set(trip, '');
    windowStorage.set(tried, 'true');
    return isOurs;
  },
};
