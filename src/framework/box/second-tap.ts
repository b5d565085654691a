import { outsideZone } from '../../core/util/outside-zone';

/** A tap that comes sooner after another may be the second half of a double tap. */
export const DOUBLE_TAP_MS = 400;
/** No phone hears of a tap later than that. Had its clock been put back, none would count any more. */
const LATEST_MS = 5000;

/** So near to the first tap the second one comes down. Further away a tap is another one, and meant. */
const NEAR = 48;

/** Lies where the finger touched. A slider would answer before the tap is over. */
const shield = document.createElement('div');
shield.style.cssText = `position: fixed; z-index: 2147483647; width: ${2 * NEAR}px; height: ${2 * NEAR}px; border-radius: 50%`;
type Place = Pick<MouseEvent, 'clientX' | 'clientY'>;
let touched: Place = { clientX: 0, clientY: 0 };
let first = touched;
let changedMS = -DOUBLE_TAP_MS;
let lifting: ReturnType<typeof setTimeout>;

/**
 * The second tap of a double tap must not answer what the first one has brought up, nor what it has uncovered: whatever
 * opens or closes over a page calls this.
 */
export function ignoreSecondTap() {
  changedMS = performance.now();
  first = touched;
  shield.style.left = `${first.clientX - NEAR}px`;
  shield.style.top = `${first.clientY - NEAR}px`;
  document.body.append(shield);
  clearTimeout(lifting);
  outsideZone(() => (lifting = setTimeout(() => shield.remove(), DOUBLE_TAP_MS)));
}
/** From the start on: the first box has to know where it was asked for. */
export function watchTaps() {
  outsideZone(() => {
    for (const type of ['pointerdown', 'click'] as const) document.addEventListener(type, judge, true);
  });
}
/** By when the finger touched: a slow phone hears of it later, maybe after the shield was lifted, or just before. */
function judge(event: MouseEvent) {
  if (event.type === 'pointerdown') touched = event;
  const sinceMS = event.timeStamp - changedMS;
  if (sinceMS >= DOUBLE_TAP_MS || sinceMS < -LATEST_MS) return shield.remove();
  if (event.type !== 'click' || !event.detail) return; // a key's or a script's click is no tap
  if (Math.hypot(event.clientX - first.clientX, event.clientY - first.clientY) > NEAR) return;
  event.preventDefault();
  event.stopImmediatePropagation();
}
