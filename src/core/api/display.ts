/*
 * Declares the `display` namespace; its one method states no parameter or result types.
 */
import { method, namespace } from './method';

export const display = namespace('display', {
  getDisplayImg: method(),
});
