import { pictureData } from '../../core/media/picture-data';
import type { CompanyItem } from './companies';
import { CompanyOpeningType } from './enums';

/** A company, or a type to found one of, as the lists show it; the company page takes one as its parameter `cdata`. */
export interface CompanyEntry {
  /** Of the type; the company's own name is `data.player.name`. */
  name: string;
  level: number;
  state: CompanyOpeningType;
  /** Address of the picture. */
  img: string;
  data: CompanyItem;
  configId: number;
}

/** A type that the player hasn't founded has a picture of its own. */
export const getCompanyImgName = ({ icon, state }: Pick<CompanyItem, 'icon' | 'state'>) =>
  icon + (state === CompanyOpeningType.unaware ? '1' : '');

export const companyEntry = (data: CompanyItem): CompanyEntry => ({
  name: data.name,
  level: data.level,
  state: data.state,
  img: pictureData.getPicture(`cityGame/company/${getCompanyImgName(data)}.png`),
  data,
  configId: data.id,
});
