import type { CompanyDetail } from '../../core/api/city-game-company';
import { CompanyOpeningType, RoviVora, SpecialCompanyType } from '../data';

/** What the signed-in player is to a company. */
export interface Roles {
  /** Its chairman. */
  isBoss: boolean;
  /** Does a general manager's work: he himself, and the chairman. Nobody at a bank. */
  isManage: boolean;
  /** There is a general manager. */
  hasManage: boolean;
  /** The chairman of a company that somebody else runs. */
  isOnlyManage: boolean;
  /** The company is locked: nobody may do anything. */
  isFreezing: boolean;
}
export const noRoles: Roles = {
  isBoss: false,
  isManage: false,
  hasManage: false,
  isOnlyManage: false,
  isFreezing: false,
};

export function rolesOf(
  company: Pick<CompanyDetail, 'companyId' | 'bossId' | 'proManagerId' | 'state'>,
  userId?: number,
): Roles {
  const { companyId, bossId, proManagerId, state } = company;
  const isBank = companyId === SpecialCompanyType.bank;
  const isFreezing = state === RoviVora.CompanyState.SealUp;
  const owns = userId != null && userId === bossId;
  const hasManage = !isBank && proManagerId > 1; // 0 and 1 stand for none
  const manages = hasManage && userId === proManagerId;
  return {
    isBoss: owns && !isFreezing,
    isManage: !isBank && (owns || manages) && !isFreezing,
    hasManage,
    isOnlyManage: owns && hasManage && !manages,
    isFreezing,
  };
}

/** All that decides whether an action is open to the player. */
export interface Standing extends Roles {
  state: CompanyOpeningType;
  level: number;
  /** The next level is configured. */
  hasNext: boolean;
  /** No place for another employee. */
  isFull: boolean;
}

type Need = [met: (standing: Standing) => boolean, refusal: string];
const runs = ({ isBoss, isManage }: Standing) => isBoss || isManage;
const goesOn = ({ state }: Standing) => state !== CompanyOpeningType.stop;
const isOpen = ({ state }: Standing) => state === CompanyOpeningType.open;
const paid: Need = [goesOn, '公司运营时间已到期，续租成功后才能后续操作'];
const settings: Need = [({ isManage }) => isManage, '仅公司总经理才能进行生产相关的设置'];

/** What each action needs, in the order in which it is asked for. The server tests again. */
const needs = {
  payRent: [[runs, '没有权限']],
  upgrade: [[runs, '没有权限'], paid, [({ hasNext }) => hasNext, '公司的更高等级尚未开放']],
  editNotice: [paid],
  switchMode: [[({ isBoss }) => isBoss, '仅公司董事长能切换公司模式']],
  putaway: [
    [runs, '没有权限上架'],
    [isOpen, '公司运营时间已到期，无法进行交易'],
  ],
  useProp: [[runs, '没有权限使用']],
  buy: [[standing => standing.state === CompanyOpeningType.unaware || runs(standing), '没有权限购买']],
  restock: [[runs, '没有权限']],
  produce: [settings, [goesOn, '公司已停业无法进行生产，请增加公司的运营时间']],
  borrow: [[({ isBoss }) => isBoss, '仅公司董事长才能进行贷款操作']],
  bankBusiness: [[({ level }) => level >= 5, '银行等级达到5级后开放']],
  recruit: [
    [({ isManage }) => isManage, '需要成为该公司的总经理才能操作'],
    [({ isFull }) => !isFull, '当前员工人数已满，请升级公司增加员工人数或解雇其他员工'],
  ],
  changeStaff: [settings],
} satisfies Record<string, Need[]>;
export type CompanyAction = keyof typeof needs;

/** Why the player may not do something; nothing: he may. */
export const refusalOf = (action: CompanyAction, standing: Standing): string | undefined =>
  (needs[action] as Need[]).find(([met]) => !met(standing))?.[1];
