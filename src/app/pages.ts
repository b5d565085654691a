import { accountPages } from '../account/pages';
import { cityHomePages } from '../citygame/home/pages';

/** Every page of the app, by feature. */
export const pages = {
  ...accountPages,
  ...cityHomePages,
};
