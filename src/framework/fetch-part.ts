import { Failure } from '../core/rpc/failure';
import { isSessionOnlyHere } from '../core/rpc/cookies';
import { isAppThere } from '../core/util/http';
import { windowReload } from '../core/util/page-address';
import { waitForMS } from '../core/util/promises';
import { hasUnsentText } from './unsent-texts';

const lost = new Set<unknown>();

/**
 * Fetches a part of the app's code. Most browsers never ask again for a file that once didn't arrive: what fails a second
 * time, although there is a network, comes with a new start of the app.
 */
export async function fetchPart<T>(load: () => Promise<T>): Promise<T> {
  try {
    return await load();
  } catch (error) {
    const isLost = lost.has(load) && (await isAppThere());
    lost.add(load);
    if (!isLost) throw error;
    if (isSessionOnlyHere() || hasUnsentText('textarea, input'))
      throw new Failure('需要重新打开应用才能加载，请先保存已填写的内容');
    windowReload.reLoad();
    await waitForMS(10_000);
    throw error;
  }
}
