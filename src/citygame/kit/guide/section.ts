import { api } from '../../../core/api';
import { CityGameData, ClientGuidePageType } from '../../data';
import type { CgGuideWrap } from './guide-wrap';
import { type Find, Pointer } from './pointer';

const { end } = ClientGuidePageType;

/** A section of the tutorial that one page holds, for example the first rice that a new player puts on sale. */
export class GuideSection {
  running = false;
  private left = false;
  /** Grows with every end, so that an answer from before it begins nothing. */
  private ends = 0;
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
    const { ends } = this;
    const guideIds = [this.section, end, ...(this.after ? [this.after] : [])];
    const { result } = await api.cityGameSystem.getGuide({ guideIds });
    const unfinished = result?.noFinishGuideIds ?? [];
    if (this.left || ends !== this.ends || !unfinished.includes(this.section) || !unfinished.includes(end))
      return false;
    if (this.after && unfinished.includes(this.after)) return false;
    this.start();
    await this.finish();
    return this.running && ends === this.ends;
  }
  /** For a page that has several sections and knows that it is this one's turn. */
  start() {
    if (!this.left) this.running = CityGameData.isGuide = true;
  }
  /** From now on the server counts it as done. */
  async finish() {
    const { ends } = this;
    const { error } = await api.cityGameSystem.completeGuide({ guideId: this.section });
    if (error && ends === this.ends) this.end();
  }
  pointAt(target: Find) {
    if (this.running) void this.pointer.point(target);
  }
  say(text: string) {
    if (this.running) this.pointer.say(text);
  }
  /** The screen has another size. */
  resized() {
    this.pointer.pointAgain();
  }
  /** Also when the page is covered before the server has said whose turn it is. */
  end() {
    this.ends++;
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
