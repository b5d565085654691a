import type { LoadingController, LoadingOptions } from '@ionic/angular';

const defaults: LoadingOptions = { cssClass: 'myLoading', duration: 10_000 };

/** One loading overlay for all tasks that overlap; it goes away when the last of them has ended. */
export class CommonLoading {
  static readonly inst = new CommonLoading();
  /** Handed over once by the root component. */
  loadingCtrl?: LoadingController;
  private running = 0;
  private overlay?: Promise<HTMLIonLoadingElement | undefined>;

  /**
   * Runs the task behind the overlay. Never fails: the task deals with its own errors.
   * The label names the action in the analytics.
   */
  async showLoading(label: string, task: () => Promise<unknown>, options: LoadingOptions = {}): Promise<void> {
    if (this.running++ === 0) this.overlay = this.open(label, options);
    try {
      await task();
    } catch (error) {
      console.error(label, error);
      this.close(); // whoever waits for the others can see by now that something went wrong
    }
    if (--this.running === 0) this.close();
  }

  private async open(label: string, options: LoadingOptions) {
    try {
      const loading = await this.loadingCtrl?.create({
        ...defaults,
        ...options,
        htmlAttributes: { 'data-page': label },
      });
      if (!loading) return undefined;
      loading.style.zIndex = String(20_000 + loading.overlayIndex); // what is raised later lies above
      await loading.present();
      return loading;
    } catch (error) {
      console.error(label, error);
      return undefined;
    }
  }
  private close() {
    void this.overlay?.then(shown => shown?.dismiss());
    this.overlay = undefined;
  }
}
