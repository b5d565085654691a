import { publish } from '../settings/publish';
import * as base64 from './base64';
import * as callAsync from './call-async';
import * as cssAnimate from './css-animate';
import * as decimals from './decimals';
import * as digest from './digest';
import * as documentTasks from './document';
import * as formatDate from './format-date';
import * as hourPeriods from './hour-periods';
import { tokenCodeToEvent } from './ledger-labels';
import * as limitTrigger from './limit-trigger';
import * as log from './log';
import * as numbers from './numbers';
import { compileUrlBySearch } from './page-address';
import * as promises from './promises';
import * as records from './records';
import { genString, tagString } from './tag-string';
import './text-extensions';
import * as texts from './texts';
import * as time from './time';
import { webAddress } from './web-address';
import * as xml from './xml';

/**
 * All utilities in one object, for the console and for scripts that the app doesn't bundle. The app itself imports the
 * single function from its module, so that the rest isn't downloaded with it.
 */
export const help = {
  ...time,
  ...hourPeriods,
  ...formatDate,
  ...promises,
  ...callAsync,
  ...limitTrigger,
  ...decimals,
  ...numbers,
  ...texts,
  ...records,
  ...digest,
  ...base64,
  ...xml,
  ...documentTasks,
  ...cssAnimate,
  ...log,
  compileUrlBySearch,
  webAddress,
  tokenCodeToEvent,
  tagString,
  genString,
};
publish({ help, tagString });
