import { accountPages } from '../account/pages';
import { cityHomePages } from '../citygame/home/pages';
import { tabsPages } from './tabs/pages';

/** Every page of the app, by feature. */
export const pages = {
  ...accountPages,
  ...cityHomePages,
  ...tabsPages,
};
