import { base64Decode, base64Encode } from '../util/base64';
import { isIOS, warnMissing } from './platform';
import { plugin } from './plugins';

// The script halves of the platform's own two native plugins.

type Callback<T> = (error?: unknown, answer?: T) => void;

function native(service: string, action: string, args: unknown[], callback: Callback<unknown>) {
  const bridge = plugin('bridge');
  if (!bridge) return callback(`no ${service} in a browser`);
  bridge.exec(
    answer => callback(null, answer),
    reason => callback(reason || 'unknow error'),
    service,
    action,
    args,
  );
}

/** Values that were built into the native app. */
export const qxoraSdk = {
  configValuesByKeys: (keys: string[], callback: Callback<Record<string, string>>) =>
    native('qxoraSdk', 'get', keys, callback as Callback<unknown>),
};

/** Carries the requests of partner games, and on iOS opens other apps. */
export const qxoraSdkFor3rd = {
  /** Gives the JSON text of the pending request. iOS wraps it into an address. */
  get3rdRequestBy3rdApp(callback: Callback<string>) {
    native('qxoraSdkFor3rd', 'get3rdRequestBy3rdApp', [], (error, answer) => {
      const text = answer ? String(answer) : undefined;
      callback(error, text && isIOS() ? base64Decode(text.split('://')[1] ?? '') : text);
    });
  },
  /** Sends the outcome back; on iOS to the game's scheme address. */
  endWith3rdResultBy3rdApp(resultJson: string, schemeUrl: string | null, callback: Callback<unknown>) {
    if (isIOS() && !schemeUrl) return callback('no scheme address to answer to');
    const text = isIOS() ? schemeUrl + base64Encode(resultJson) : resultJson;
    native('qxoraSdkFor3rd', 'endWith3rdResultBy3rdApp', [text], callback);
  },
  launchAppForIOS(schemeUrl: string, callback: Callback<unknown>) {
    native('qxoraSdkFor3rd', 'launchAppForIOS', [schemeUrl], (error, answer) => {
      if (error) console.error('launchAppForIOS error:', error);
      callback(null, error ? false : answer);
    });
  },
};

export function getSdkFor3rdPlugins(): typeof qxoraSdkFor3rd | undefined {
  if (plugin('bridge')) return qxoraSdkFor3rd;
  warnMissing('qxoraSdkFor3rd');
  return undefined;
}
