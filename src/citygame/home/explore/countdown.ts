import { api } from '../../../core/api';
import { DeviceData } from '../../../core/data/device-data';

/** When the player may explore again, counted down while the screen is shown. */
export class ExploreCountdown {
  /** Seconds left; 0: now. */
  expResTime = 0;
  private expTimer?: ReturnType<typeof setInterval>;

  /** As "1小时2分钟5秒"; a day counts as 24 hours. */
  get expTime(): string {
    const [hours, minutes] = [Math.floor(this.expResTime / 3600), Math.floor(this.expResTime / 60) % 60];
    return `${hours}小时${minutes}分钟${this.expResTime % 60}秒`;
  }

  async getExpTime(): Promise<void> {
    this.wanted = true;
    const { result } = await api.cityGameResource.getRetainLuckDrawTime({});
    if (result && this.wanted) this.expTimeStart(Math.max(0, Math.round(result.retainTimeS) || 0));
  }
  expTimeClear(): void {
    this.wanted = false;
    clearInterval(this.expTimer);
  }
  /** Whether the screen is still there when an answer arrives. */
  private wanted = false;

  /** By the server's clock: web views let timers of a sleeping phone wait, and the phone's may be set meanwhile. */
  private expTimeStart(seconds: number): void {
    const end = DeviceData.inst.timeOfServerS() + seconds;
    clearInterval(this.expTimer);
    this.expResTime = seconds;
    if (!seconds) return;
    this.expTimer = setInterval(() => {
      this.expResTime = Math.max(0, end - DeviceData.inst.timeOfServerS());
      if (!this.expResTime) clearInterval(this.expTimer);
    }, 1000);
  }
}
