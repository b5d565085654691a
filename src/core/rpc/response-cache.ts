import { keepLocal, readLocal } from '../storage/local-storage';
import { md5 } from '../util/digest';
import { publish } from '../settings/publish';
import { log } from '../util/log';
import type { RpcRequestBody } from './call';

/** Keeps results in local storage for a given time. Entries carry their expiry and are overwritten, never removed. */
export const cacheHelp = {
  keyPrefix: 'cache',

  key(name: string, ...values: unknown[]): string {
    return `${this.keyPrefix}_${name}_${md5(JSON.stringify(values))}`;
  },
  /** Another player's cookies make another key. */
  rpcCacheKey({ method, params, cookies }: RpcRequestBody): string {
    return this.key(method, params, cookies);
  },
  cache(key: string, value: unknown, ms = 60_000) {
    keepLocal(key, `${Date.now() + ms}_${JSON.stringify(value)}`);
  },
  /** An entry with more than `longestMS` ahead of it was made before the clock was set back, and counts as expired. */
  async get(key: string, longestMS = Infinity): Promise<unknown> {
    const entry = readLocal(key);
    if (!entry) return undefined;
    const end = entry.indexOf('_');
    const [expiry, text] = [entry.slice(0, end), entry.slice(end + 1)];
    log(`cache get ${key}: ${expiry}`);
    const leftMS = Number(expiry) - Date.now();
    if (!(leftMS >= 0 && leftMS <= longestMS)) return undefined;
    try {
      return JSON.parse(text);
    } catch {
      return undefined; // damaged: the server answers
    }
  },
};
publish({ cache: cacheHelp });
