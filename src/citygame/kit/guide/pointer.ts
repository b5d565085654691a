import { waitForMS } from '../../../core/util/promises';
import type { CgGuideWrap } from './guide-wrap';

export type Find = () => Element | null | undefined;

const LOOK_MS = 100;
/** How long to wait for something to point at. */
const PATIENCE_MS = 3000;
/** The finger is on its way, and taps would still count where it was. */
const MOVE_MS = 300;

/** Where an element lies; nothing while it can't be seen. */
function placeOf(element: Element | null | undefined): string {
  const { x = 0, y = 0, width = 0, height = 0 } = element?.getBoundingClientRect() ?? {};
  return width && height ? [x, y, width, height].join() : '';
}
/** An element once it stands on the screen and no longer moves; nothing when it doesn't come in time. */
export async function settled(find: Find): Promise<Element | undefined> {
  let before = '';
  for (let waited = 0; waited <= PATIENCE_MS; waited += LOOK_MS) {
    const element = find();
    const place = placeOf(element);
    if (element && place && place === before) return element;
    before = place;
    await waitForMS(LOOK_MS);
  }
  return undefined;
}

/** Steers the tutorial's overlay: a text, or the finger on something that may still be on its way to the screen. */
export class Pointer {
  private target?: Find;

  constructor(
    private readonly overlay: CgGuideWrap,
    /** There is nothing to point at. */
    private readonly gaveUp: () => void,
  ) {}

  say(text: string) {
    this.target = undefined;
    this.overlay.setSend(true);
    this.overlay.setText(text);
  }
  async point(target: Find) {
    this.target = target;
    this.overlay.setSend(false);
    let element: Element | undefined;
    let place: string;
    do {
      element = await settled(target);
      if (this.target !== target) return;
      if (!element) return this.gaveUp();
      place = placeOf(element);
      this.overlay.pointAt(element);
      await waitForMS(MOVE_MS);
      if (this.target !== target) return;
    } while (placeOf(element) !== place); // a box that opens on a busy phone begins to grow late
    this.overlay.setSend(true);
  }
  /** The screen has another size, and things have moved. */
  pointAgain() {
    if (this.target) void this.point(this.target);
  }
  hide() {
    this.target = undefined;
    this.overlay.showWrap(false);
  }
}
