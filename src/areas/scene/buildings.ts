import { pageHelp } from '../../framework/page-help';

interface Place {
  code: string;
  name: string;
}
export interface CityBuilding {
  name: string;
  /** Left, top, width and height in a picture of 600 × 800. */
  area: [x: number, y: number, width: number, height: number];
  /** How it looks while it is touched. */
  active: string;
  open: (place: Place) => unknown;
}
const building = (
  name: string,
  area: CityBuilding['area'],
  active: string,
  open: CityBuilding['open'],
): CityBuilding => ({ name, area, active: `assets/imgs/area/actives/active${active}.png`, open });

export const buildings = [
  building('市政大厅', [228, 164, 167, 124], 'CityHall', place => pageHelp.push('CityMineMunicipalHallPage', place)),
  building('民政大厅', [150, 352, 118, 98], 'CivilAffairsHall', place => pageHelp.push('CityMinePeoplePage', place)),
  building('财务中心', [290, 314, 80, 116], 'FinancialCenter', place => pageHelp.push('CityMineFinancialPage', place)),
  building('交易中心', [374, 192, 125, 124], 'TradingCenter', place => pageHelp.push('CityMineAuctionListPage', place)),
  building('娱乐中心', [361, 695, 111, 105], 'Park', () =>
    pageHelp.alert({ title: '暂未开放, 敬请期待', buttons: ['确认'] }),
  ),
];

/** Municipalities, capitals, other cities and counties each have a street of their own. */
export function sceneOf(code: string): string {
  const size = code.endsWith('0000')
    ? 'metropolis'
    : code.endsWith('0100')
      ? 'capital'
      : code.endsWith('00')
        ? 'town'
        : 'county';
  return `assets/imgs/area/mainCity-${size}.webp`;
}
