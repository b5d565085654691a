import { accountPages } from '../account/pages';
import { cityHomePages } from '../citygame/home/pages';
import { cityRecordPages } from '../citygame/records/pages';
import { widgetPages } from '../framework/widgets/pages';
import { tabsPages } from './tabs/pages';
import { countrySelectPages } from '../pages/country-select/pages';
import { registerPages } from '../pages/register/pages';
import { setPwdPages } from '../pages/set-pwd/pages';

/** Every page of the app, by feature. */
export const pages = {
  ...accountPages,
  ...cityHomePages,
  ...cityRecordPages,
  ...tabsPages,
  ...countrySelectPages,
  ...registerPages,
  ...setPwdPages,
  ...widgetPages,
};

type Entries = typeof pages;
declare module '../framework/pages' {
  interface Pages extends Entries {}
}
