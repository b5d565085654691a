import { netConfig } from '../../../core/settings/net-config';
import { CompanyItem, CompanyOpeningType } from '../../data';

/** A company type as the home screen shows it; the company page takes one as its parameter `cdata`. */
export interface CompanyEntry {
  name: string;
  level: number;
  state: CompanyOpeningType;
  /** Address of the picture. */
  img: string;
  data: CompanyItem;
  configId: number;
}

/** A type that the player hasn't founded has a picture of its own. */
export const getCompanyImgName = ({ icon, state }: CompanyItem) =>
  icon + (state === CompanyOpeningType.unaware ? '1' : '');

export const companyEntry = (data: CompanyItem): CompanyEntry => ({
  name: data.name,
  level: data.level,
  state: data.state,
  img: `${netConfig.imgAllUrl}/common/cityGame/company/${getCompanyImgName(data)}.png`,
  data,
  configId: data.id,
});

/** Companies in use come first, types that aren't founded last. */
export const assemblyCompany = (items: CompanyItem[]): CompanyEntry[] =>
  [...items].sort((a, b) => b.state - a.state).map(companyEntry);
