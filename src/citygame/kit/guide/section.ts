import { api } from '../../../core/api';
import { CityGameData, ClientGuidePageType } from '../../data';
import type { CgGuideWrap } from './guide-wrap';
import { type Find, Pointer } from './pointer';

const { end } = ClientGuidePageType;

/** A section of the tutorial that one page holds, for example the first rice that a new player puts on sale. */
export class GuideSection {
  running = false;
  private left = false;
  private readonly pointer: Pointer;
  constructor(
    overlay: CgGuideWrap,
    private readonly section: ClientGuidePageType,
    /** Another section that has to be done before. */
    private readonly after?: ClientGuidePageType,
  ) {
    this.pointer = new Pointer(overlay, () => this.end());
  }

  /** Whether it is this section's turn; from then on the server counts it as done. */
  async begins(): Promise<boolean> {
    const guideIds = [this.section, end, ...(this.after ? [this.after] : [])];
    const { result } = await api.cityGameSystem.getGuide({ guideIds });
    const unfinished = result?.noFinishGuideIds ?? [];
    if (this.left || !unfinished.includes(this.section) || !unfinished.includes(end)) return false;
    if (this.after && unfinished.includes(this.after)) return false;
    this.running = CityGameData.isGuide = true;
    const { error } = await api.cityGameSystem.completeGuide({ guideId: this.section });
    if (error) this.end();
    return this.running;
  }
  pointAt(target: Find) {
    void this.pointer.point(target);
  }
  say(text: string) {
    this.pointer.say(text);
  }
  /** The screen has another size. */
  resized() {
    this.pointer.pointAgain();
  }
  end() {
    if (!this.running) return;
    this.running = CityGameData.isGuide = false;
    this.pointer.hide();
  }
  /** The page is gone, and with it whatever the server still answers. */
  leave() {
    this.left = true;
    this.end();
  }
}
