import { SrcQualityType as Grade, cityGameMethod } from '../../data';

const names: Record<number, string> = {
  [Grade.ordinary]: '普通品质',
  [Grade.good]: '良好品质',
  [Grade.excellent]: '优秀品质',
  [Grade.uncommon]: '稀有品质',
  [Grade.legend]: '传说品质',
};
/** What the colour of a good's frame says; money has a frame, but no grade. */
export const gradeName = ({ resId = 0, grade = 0 }: { resId?: number; grade?: number }) =>
  (cityGameMethod.isGood(resId) && names[grade]) || '';
