import { chcpHelp } from '../hotupdate/chcp-help';
import { keepLocal, readLocal } from '../storage/local-storage';
import { callAsyncSerial } from '../util/call-async';
import { log } from '../util/log';
import { patiently } from '../util/promises';
import { oneDayMS } from '../util/time';

/** The new value of a data item, told to everyone who listens. */
export class DataEvent<T> {
  private readonly listeners = new Map<string, (value: T) => void>();

  /** The name is the page's and the purpose's ("vipCenter.userinfo"); a second listener of that name replaces the first. */
  addListener(name: string, listener: (value: T) => void) {
    if (this.listeners.has(name)) log('事件回调:', name, ' 重复注册');
    log('addListener:', name);
    this.listeners.set(name, listener);
  }
  delListener(name: string) {
    log('delListener:', name);
    this.listeners.delete(name);
  }
  emit(value: T) {
    for (const [name, listener] of this.listeners)
      try {
        listener(value);
      } catch (error) {
        console.error('事件回调:', name, '执行异常, err:', error);
      }
  }
}

/** What readers get is the kept value itself: whoever wants to change something copies first. */
export type DeepReadonly<T> = T extends object ? { readonly [K in keyof T]: DeepReadonly<T[K]> } : T;

/** Angular's own switch; the production build sets it to false and drops what stands behind it. */
declare const ngDevMode: boolean;

/** Where types don't reach, a developer hears of it at the first try to change a kept value. */
function frozen<T>(value: T): T {
  if (typeof value === 'object' && value !== null && !Object.isFrozen(value))
    Object.values(Object.freeze(value)).forEach(frozen);
  return value;
}

/** Every item ever made, so that the settings page can wipe all caches. */
export const allDataItems = new Map<number, DataItemBase<unknown>>();

export function clearAllDataItemsCache() {
  for (const item of allDataItems.values()) item.clear();
}

/** A time that lies ahead was noted before the clock was set back; nothing can be said of its age. */
const isOlder = (timeMS: number, ageMS: number) => Date.now() > timeMS + ageMS || timeMS > Date.now();

/**
 * One piece of server data that is kept between screens. Pages read it with `getData`, call `setModified`
 * after an action that changes it on the server, and listen on `onUpdatedEvent`.
 */
export abstract class DataItemBase<T> {
  private __data: T | null = null;
  isModified = false;
  updatedTimeMS = 0;
  /** Older than this, the value is still given at once, and a fresh one is fetched in the background. */
  cacheTimeMS = oneDayMS;
  /** Older than this, readers wait for a fresh value. */
  valiedTimeMS = oneDayMS;
  /** Key of the copy in local storage that outlives the run; none: memory only. */
  storageFlag: string | null = null;
  readonly onUpdatedEvent = new DataEvent<DeepReadonly<T>>();
  private curLoadDataTask: Promise<void> | null = null;
  private __hotVersion?: string | null;
  /** Counts what happens to the value: an answer that was asked for before a change says nothing about the time after it. */
  private changes = 0;

  constructor() {
    allDataItems.set(allDataItems.size + 1, this as DataItemBase<unknown>);
  }

  get data(): DeepReadonly<T> | null {
    return this.__data as DeepReadonly<T> | null;
  }

  /** Fetches the value: null when there is none, nothing to leave it as it was. Fails when the server refuses. */
  protected abstract loadData(): Promise<T | null | undefined>;

  isCacheTimeout() {
    return isOlder(this.updatedTimeMS, this.cacheTimeMS);
  }
  isValiedTimeout() {
    return isOlder(this.updatedTimeMS, this.valiedTimeMS);
  }
  isTimeout() {
    return this.isCacheTimeout() || this.isValiedTimeout();
  }

  /** Whether a call that fetches several items at once should fetch this one, too. */
  isOutdated() {
    return this.isTimeout() || this.isOfOtherRelease();
  }

  /** Marks the value as changed on the server: its reload starts at once, and readers wait for it. */
  setModified() {
    this.changes++;
    this.isModified = true;
    this.getData().catch(() => undefined);
  }

  async getData(force = false): Promise<DeepReadonly<T> | null> {
    this.__getDataLocal();
    const isOfOtherRelease = this.isOfOtherRelease();
    this.noteRelease(); // whatever comes of the load, it isn't repeated for the release's sake
    if (this.data === null || force || this.isModified || isOfOtherRelease || this.isValiedTimeout())
      await this.createLoadDataTask();
    else if (this.isCacheTimeout()) void this.createLoadDataTask();
    return this.data;
  }
  /** The value in memory or, after a restart, the stored copy. */
  async getDataLocal(): Promise<DeepReadonly<T> | null> {
    this.__getDataLocal();
    return this.data;
  }

  setData(value: T | null | undefined) {
    this.changes++;
    this.keep(value);
  }
  /** Forgets the value, also its age: the next reader waits for a new one. */
  clear() {
    this.setData(null);
    this.updatedTimeMS = 0;
  }
  /**
   * For whoever asks the server for several items at once: call this before asking, and give the answer to what it
   * returns. False: the value has changed meanwhile, and the answer isn't kept.
   */
  asking(): (answer: T | null | undefined) => boolean {
    const { changes } = this;
    return answer => {
      if (changes !== this.changes) return false;
      if (answer !== undefined) this.keep(answer);
      return true;
    };
  }

  private keep(value: T | null | undefined, persist = true) {
    this.__data = ngDevMode ? frozen(value ?? null) : (value ?? null);
    this.updatedTimeMS = Date.now();
    this.isModified = false;
    if (this.data !== null) this.onUpdatedEvent.emit(this.data);
    if (!persist) return;
    this.noteRelease();
    if (this.storageFlag)
      keepLocal(this.storageFlag, JSON.stringify({ updatedTimeMS: this.updatedTimeMS, data: this.data }));
  }

  /** One load at a time: whoever asks while it runs waits for the same. */
  private createLoadDataTask() {
    if (!this.curLoadDataTask) {
      this.curLoadDataTask = this.load().finally(() => (this.curLoadDataTask = null));
      this.curLoadDataTask.catch(() => undefined); // in the background nobody waits for it
    }
    return this.curLoadDataTask;
  }
  /** Once more for as long as something changes the value meanwhile, unless that brought the new one along. */
  private async load(): Promise<void> {
    for (let isKept = false; !isKept;) {
      const answered = this.asking();
      isKept = answered(await patiently(this.loadData())) || (this.data !== null && !this.isModified);
    }
  }

  /** Items without a stored copy share one. */
  private get hotVersionStorageFlag() {
    return `${this.storageFlag}_hotVersion`;
  }
  /** The release of the web content that loaded the value. */
  private get hotVersion() {
    return (this.__hotVersion ||= readLocal(this.hotVersionStorageFlag));
  }
  /** Another release may read other fields. */
  private isOfOtherRelease() {
    return !!chcpHelp.hotVersion && chcpHelp.hotVersion !== this.hotVersion;
  }
  private noteRelease() {
    if (!chcpHelp.hotVersion || !this.isOfOtherRelease()) return;
    this.__hotVersion = chcpHelp.hotVersion;
    keepLocal(this.hotVersionStorageFlag, chcpHelp.hotVersion);
  }

  private __getDataLocal() {
    const text = this.data === null && this.storageFlag && readLocal(this.storageFlag);
    if (!text) return;
    try {
      const { data, updatedTimeMS } = JSON.parse(text) as { data?: T; updatedTimeMS?: number };
      if (data == null) return;
      const { isModified } = this;
      this.keep(data, false);
      this.isModified = isModified;
      this.updatedTimeMS = updatedTimeMS ?? this.updatedTimeMS;
    } catch (error) {
      console.error('解析磁盘缓存数据异常:', error);
    }
  }
}

let families = 0;

/** A family of items (one a game, one a level …) that are made on demand and fetched in one call. */
export class DataItemsBase<T, I extends DataItemBase<T> = DataItemBase<T>> {
  readonly items = new Map<string, I>();
  /** Each family has a queue of its own: one may read another while it fetches. */
  private readonly queue = `DataItemsBase ${++families}`;

  constructor(
    private readonly dataFunctions: {
      createDataItem(key: string): I;
      /** One value a key, in the order of the keys. */
      getDatasByKeys(keys: string[]): Promise<(T | null)[]>;
    },
  ) {}

  /** The items of the keys, loaded or restored. Calls run one after another, so that the second finds the first's items. */
  getItemsByKeys(keys: string[]): Promise<I[]> {
    return callAsyncSerial(() => this.load(keys), this.queue);
  }
  async getDatasByKeys(keys: string[]): Promise<(DeepReadonly<T> | null)[]> {
    const values = [];
    for (const item of await this.getItemsByKeys(keys)) values.push(await item.getData());
    return values;
  }

  /** All that were read may have changed on the server: one call brings them anew. */
  async setModified() {
    for (const item of this.items.values()) item.updatedTimeMS = 0;
    await this.getItemsByKeys([...this.items.keys()]);
  }

  private async load(keys: string[]) {
    const items: I[] = [];
    const missing: { key: string; answered: ReturnType<DataItemBase<T>['asking']> }[] = [];
    for (const key of keys) {
      const item = this.items.get(key) ?? this.dataFunctions.createDataItem(key);
      this.items.set(key, item);
      items.push(item);
      await item.getDataLocal();
      if (item.isOutdated()) missing.push({ key, answered: item.asking() });
    }
    if (!missing.length) return items;
    const missingKeys = missing.map(({ key }) => key);
    const datas = await patiently(this.dataFunctions.getDatasByKeys(missingKeys));
    if (datas?.length !== missing.length)
      throw new Error(
        `getDatasByKeys接口未按期望返回, keys:${JSON.stringify(missingKeys)}, datas:${JSON.stringify(datas)}`,
      );
    missing.forEach(({ answered }, index) => answered(datas[index] ?? null));
    return items;
  }
}
