// What other features use of VIP levels.
export { priceOf } from './levels/prices';
