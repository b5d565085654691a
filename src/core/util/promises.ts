import { oneMinMS } from './time';

type Callback<T> = (error?: unknown, value?: T) => void;

/** Makes an operation awaitable that reports to a callback, error first. A time-out rejects without a reason. */
export function toPromise<T = unknown>(
  start: (callback: Callback<T>) => void,
  { timeoutMS }: { timeoutMS?: number } = {},
): Promise<T> {
  return new Promise((resolve, reject) => {
    let answered = false;
    const timer =
      timeoutMS === undefined
        ? undefined
        : setTimeout(() => {
            console.error('toPromise等待超时');
            reject();
          }, timeoutMS);
    start((error, value) => {
      if (answered) return console.error('toPromise的callback被多次调用');
      answered = true;
      clearTimeout(timer);
      if (error == null) resolve(value as T);
      else reject(error);
    });
  });
}

/** The same task, but it fails after a while without an answer: nobody waits for ever, and the next one can try anew. */
export function patiently<T>(task: Promise<T>, patienceMS = oneMinMS): Promise<T> {
  let timer: ReturnType<typeof setTimeout>;
  const late = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new Error('等待超时')), patienceMS);
  });
  return Promise.race([task, late]).finally(() => clearTimeout(timer));
}

export const waitForMS = (ms: number): Promise<void> =>
  ms > 0 ? new Promise(resolve => setTimeout(resolve, ms)) : Promise.resolve();

/** Ends when the browser has nothing more urgent to do. */
export const idle = () => new Promise<unknown>(resolve => (globalThis.requestIdleCallback ?? setTimeout)(resolve));
