import { waitForMS } from '../../core/util/promises';
import { CommonLoading } from '../../framework/common-loading';

/** Waits for a task and shows so once it takes noticeably long; most are answered from the caches at once. */
export async function waitVisibly<T>(label: string, task: Promise<T>): Promise<T> {
  const ended = task.then(
    () => true,
    () => true,
  );
  if (!(await Promise.race([ended, waitForMS(200)]))) await CommonLoading.inst.showLoading(label, () => task);
  return task;
}
