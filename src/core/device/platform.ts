export type PlatformName = 'ios' | 'android' | 'windows' | 'linux' | 'unknow';

export function getDevicePlatform(): PlatformName {
  const { userAgent } = navigator;
  if (/iPhone|iPad|iPod|iOS/i.test(userAgent)) return 'ios';
  if (/Android/i.test(userAgent)) return 'android'; // names Linux, too
  if (/Windows/i.test(userAgent)) return 'windows';
  return /Linux/i.test(userAgent) ? 'linux' : 'unknow';
}
export const isIOS = () => getDevicePlatform() === 'ios';
export const isAndroid = () => getDevicePlatform() === 'android';
export const isWindows = () => getDevicePlatform() === 'windows';
export const isLinux = () => getDevicePlatform() === 'linux';
export const isMobile = () => isIOS() || isAndroid();

/** Which browser the page runs in. */
export function checkNavigator() {
  const { userAgent } = navigator;
  return {
    isiOS: /\(i[^;]+;.*CPU.+Mac OS X/.test(userAgent),
    isAndroid: /android|adr/i.test(userAgent),
    isWeiXin: /MicroMessenger/i.test(userAgent),
    isQQ: / qq\//i.test(userAgent),
  };
}

/** In a browser nobody expects a plugin; on a phone its absence is worth a line. */
export function warnMissing(name: string) {
  if (isMobile()) console.warn(`the ${name} plugin is missing`);
}
