import { failureText } from '../core/rpc/failure';
import { coverPage } from './cover-page';
import { activeStack } from './on-screen';
import { pageHelp } from './page-help';

/** For a tap that has to fetch something before it can open it. What sends something is a `Deed`. */
export class CommonLoading {
  static readonly inst = new CommonLoading();

  /** `label` names the action in the analytics. Gives what the task gave, or nothing when it failed; then the player has been told why. */
  async showLoading<T>(label: string, task: () => Promise<T>): Promise<T | undefined> {
    const uncover = coverPage(activeStack()?.active, label);
    try {
      return await task();
    } catch (error) {
      console.error(label, error);
      pageHelp.alertMsg(failureText(error));
      return undefined;
    } finally {
      uncover();
    }
  }
}
