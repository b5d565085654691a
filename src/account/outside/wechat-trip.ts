const trip = 'wechatTrip';
const tried = 'wechatLoginTried';

/**
 * The way to WeChat's authorization page and back. A code that comes without it was put into a link by somebody else,
 * and would open their account to whoever taps the link.
 */
export const wechatTrip = {
  /** Inside WeChat's browser it starts by itself, but only once: whoever comes back signed out would go in circles. */
  startsByItself: () => !sessionStorage.getItem(tried),
  /** Gives the mark that the return address carries. Nobody else knows it, so that no link can pass for the return. */
  start(): string {
    const mark = crypto.getRandomValues(new Uint32Array(4)).join('-');
    sessionStorage.setItem(tried, 'true');
    sessionStorage.setItem(trip, mark);
    return mark;
  },
  /** Whether this return belongs to the trip; each has one. */
  end(mark?: string): boolean {
    const isOurs = !!mark && sessionStorage.getItem(trip) === mark;
    sessionStorage.removeItem(trip);
    sessionStorage.setItem(tried, 'true');
    return isOurs;
  },
};
