/*
 * Checks which value each column ends up with when a choice is missing, fits, or doesn't belong
 * under the one before it.
 */
import { offered } from './linked';

const option = (value: string, parentVal?: string) => ({ value, text: value, parentVal });
const columns = [
  { options: [option('江苏'), option('台湾')] },
  { options: [option('南京', '江苏'), option('苏州', '江苏')] },
  { options: [option('玄武', '南京'), option('姑苏', '苏州'), option('吴中', '苏州')] },
];

// 台湾 has no cities in this list, so the second column is empty, and the third with it.
it.each([
  [undefined, ['江苏', '南京', '玄武']],
  [
    ['江苏', '苏州', '吴中'],
    ['江苏', '苏州', '吴中'],
  ],
  [
    ['江苏', '苏州', '玄武'],
    ['江苏', '苏州', '姑苏'],
  ], // the city was turned under its district
  [
    ['台湾', '南京', '玄武'],
    ['台湾', '', ''],
  ],
])('of %j chooses %j', (chosen, values) => expect(offered(columns, chosen).values).toEqual(values));
