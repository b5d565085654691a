import { AnimationBuilder, createAnimation } from '@ionic/angular';
import { lessMotion } from '../core/device/less-motion';

const durationMS = 280;

/** A new page comes in from the right and leaves that way; the page under it gives way a little. */
export const slidePages: AnimationBuilder = (_, { enteringEl, leavingEl, direction }) => {
  const change = createAnimation().addElement(enteringEl).beforeRemoveClass('ion-page-invisible').fill('both');
  if (!leavingEl || lessMotion()) return change.duration(0);

  const slide = (page: HTMLElement, from: string, to: string) =>
    createAnimation().addElement(page).fromTo('transform', `translateX(${from})`, `translateX(${to})`);
  const [aside, outside] = ['-25%', '100%'];
  return change
    .duration(durationMS)
    .easing('cubic-bezier(0.2, 0.8, 0.3, 1)')
    .addAnimation(
      direction === 'back'
        ? [slide(enteringEl, aside, '0'), slide(leavingEl, '0', outside)]
        : [slide(enteringEl, outside, '0'), slide(leavingEl, '0', aside)],
    );
};
