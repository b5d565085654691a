export * from './background';
export * from './buildings';
export * from './city';
export { expedition } from './expedition';
export * from './traffic';
export type { Point } from './geometry';
export { towns } from './towns';
