const trip = 'wechatTrip';
const tried = 'wechatLoginTried';

/**
 * The way to WeChat's authorization page and back. A code that comes without it was put into a link by somebody else,
 * and would open their account to whoever taps the link.
 */
export const wechatTrip = {
  /** Inside WeChat's browser it starts by itself, but only once: whoever comes back signed out would go in circles. */
  startsByItself: () => !sessionStorage.getItem(tried),
  start() {
    sessionStorage.setItem(tried, 'true');
    sessionStorage.setItem(trip, 'true');
  },
  /** Whether this return belongs to a trip; each has one. */
  end(): boolean {
    const isOurs = sessionStorage.getItem(trip) !== null;
    sessionStorage.removeItem(trip);
    sessionStorage.setItem(tried, 'true');
    return isOurs;
  },
};
