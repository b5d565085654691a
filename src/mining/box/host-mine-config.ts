import { publish } from '../../core/settings/publish';

/** Physics of the mining tab's box of energy balls. */
export const hostMineConfig = {
  /** On draws the bodies' outlines in place of their pictures. */
  wireframes: false,
  density: 1,
  /** Bounciness. */
  restitution: 0.8,
  /** By which the box's central body turns every 20 ms, in radians. */
  turnAngle: Math.PI / 360,
  /** Radius of a ball as a share of the screen's width. */
  energyBoxRadius: 0.07,
  gravity: { x: 0, y: 0.5, scale: 0.001 },
};
publish({ hostMineConfig });
