import type { LoadingController, LoadingOptions } from '@ionic/angular';

/** One loading overlay for all tasks that overlap; it goes away when the last of them has ended. */
export class CommonLoading {
  static readonly inst = new CommonLoading();
  /** Handed over once by the root component. */
  loadingCtrl?: LoadingController;
  private running = 0;
  private overlay?: Promise<HTMLIonLoadingElement | undefined>;

  /** Runs the task behind the overlay. Never fails: the task deals with its own errors. */
  async showLoading(label: string, task: () => Promise<unknown>, options: LoadingOptions = {}): Promise<void> {
    if (this.running++ === 0) this.overlay = this.open(options);
    try {
      await task();
    } catch (error) {
      console.error(label, error);
    } finally {
      if (--this.running === 0) {
        const overlay = this.overlay;
        this.overlay = undefined;
        void overlay?.then(shown => shown?.dismiss());
      }
    }
  }

  private async open(options: LoadingOptions) {
    const loading = await this.loadingCtrl?.create({ cssClass: 'myLoading', duration: 10_000, ...options });
    if (!loading) return undefined;
    loading.style.zIndex = String(20_000 + loading.overlayIndex); // what is raised later lies above
    await loading.present();
    return loading;
  }
}
