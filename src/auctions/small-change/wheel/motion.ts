/** One turn of the wheel: at full speed up to `brakeAt`, then ever slower to `end`. Angles in degrees, clockwise. */
export interface Spin {
  from: number;
  brakeAt: number;
  end: number;
  fastMS: number;
  brakeMS: number;
}
/** Braking like this begins three times as fast as it is on average, and ends at a standstill. */
export const braking = 'cubic-bezier(0.333, 1, 0.667, 1)';
const headStart = 3;

/** Speeds are told in degrees a frame, of displays that show 60 frames a second. */
export const perMS = (degreesPerFrame: number) => (degreesPerFrame * 60) / 1000;
export const within = (angle: number) => ((angle % 360) + 360) % 360;

/** The angle at which a sector stands at twelve o'clock, at least 5 degrees from its edges. */
export function restOn(index: number, sectors: number, chance = Math.random()): number {
  const width = 360 / sectors;
  return within(-(index * width + 5 + chance * (width - 10)));
}

/** From one angle to the next time that it can stop at `rest`, when it has turned so many times since 0. */
export function spinTo(rest: number, from: number, turns: number, speed: number, brakeMS: number): Spin {
  const brakePath = (speed * brakeMS) / headStart;
  const earliest = Math.max(from, turns * 360) + brakePath;
  const end = earliest + within(rest - earliest);
  const brakeAt = end - brakePath;
  return { from, brakeAt, end, fastMS: (brakeAt - from) / speed, brakeMS };
}
