export * from './background';
export * from './buildings';
export * from './city';
export { expedition } from './expedition';
export * from './traffic';
export { towns } from './towns';
