import { oneMinMS } from './time';

interface Run {
  result: Promise<unknown>;
  /** Ends when the run has ended, or when it has hung for so long that nobody should wait for it any more. */
  over: Promise<void>;
}
const patienceMS = oneMinMS;
const running = new Map<string, Run>();

function run<T>(task: () => Promise<T> | T, name: string): Promise<T> {
  const result = (async () => task())();
  const over = new Promise<void>(resolve => {
    const end = () => {
      clearTimeout(timer);
      if (running.get(name) === entry) running.delete(name);
      resolve();
    };
    const timer = setTimeout(end, patienceMS);
    result.then(end, end);
  });
  const entry = { result, over };
  running.set(name, entry);
  return result;
}

/**
 * Runs a task once for everybody who asks while it runs.
 * The name alone says which task it is: put the varying id into it ("GuildPage.loadMembers 7").
 */
export const callAsyncSingle = <T>(task: () => Promise<T> | T, name: string): Promise<T> =>
  (running.get(name)?.result as Promise<T> | undefined) ?? run(task, name);

/**
 * Runs tasks of one name one after another, in the order of the calls. One that fails doesn't stop the next, nor does
 * one that hangs, for more than a minute.
 */
export async function callAsyncSerial<T>(task: () => Promise<T> | T, name: string): Promise<T> {
  for (let before; (before = running.get(name));) await before.over;
  return run(task, name);
}
