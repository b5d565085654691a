import { outsideZone } from '../../core/util/outside-zone';

/** A tap that comes sooner after another may be the second half of a double tap. */
export const DOUBLE_TAP_MS = 400;
/** No phone hears of a tap later than that. Had its clock been put back, none would count any more. */
const LATEST_MS = 5000;

/** Lies over everything for so long. A slider would answer before the tap is over. */
const shield = document.createElement('div');
shield.className = 'second-tap';
shield.style.cssText = 'position: fixed; inset: 0; z-index: 2147483647';
export let changedMS = -DOUBLE_TAP_MS;
let lifting: ReturnType<typeof setTimeout>;

/**
 * The second tap of a double tap must not answer what the first one has brought up, nor what it has uncovered: whatever
 * opens or closes over a page calls this, and so does a button whose place another one takes.
 */
export function ignoreSecondTap() {
  changedMS = performance.now();
  document.body.append(shield);
  clearTimeout(lifting);
  outsideZone(() => {
    lifting = setTimeout(() => shield.remove(), DOUBLE_TAP_MS);
    for (const type of ['pointerdown', 'click'] as const) document.addEventListener(type, judge, true); // once
  });
}
/** By when the finger touched: a slow phone hears of it later, maybe after the shield was lifted, or just before. */
function judge(event: MouseEvent) {
  const sinceMS = event.timeStamp - changedMS;
  if (sinceMS >= DOUBLE_TAP_MS || sinceMS < -LATEST_MS) return shield.remove();
  if (event.type !== 'click' || !event.detail) return; // a key's or a script's click is no tap
  event.preventDefault();
  event.stopImmediatePropagation();
}
