import type { CompanyReportForm } from '../../../core/api/city-game-company';
import { decimal } from '../../../core/util/decimals';
import { numberToComputeString, textOf } from '../../../core/util/numbers';
import { dayText, oneDayMS } from '../../../core/util/time';
import { RoviVora } from '../../data';

/** A figure of the statement. */
export interface Figure {
  label: string;
  text: string;
  /** In the money of the company's mode. */
  isMoney: boolean;
  /** Against the day before; absent where nothing is compared. */
  change?: Change;
}
export interface Change {
  text: string;
  /** Absent without a difference, or without a day to compare with. */
  isRise?: boolean;
}
/** A part of the statement, named as its picture is. */
export interface Part {
  name: 'expend' | 'market' | 'res' | 'cash';
  title: string;
  note?: string;
  figures: Figure[];
}
export interface CompanyFormEntry {
  playerCompanyId: number;
  /** The day, as the server was asked for it. */
  time: number;
  companyMode: RoviVora.CompanyMode;
  sell: Figure;
  parts: Part[];
}

type Amount = Exclude<keyof CompanyReportForm, 'isCompare' | 'compare'>;
type Difference = keyof NonNullable<CompanyReportForm['compare']>;
/** Each figure has two fields: in 金币 and in 钻石. */
type Fields<Field> = [pve: Field, pvp: Field];

const percent = (share: number | undefined) => {
  const text = decimal(share).times(100).toFixed(2);
  return text === '--' ? text : `${text}%`;
};

/** The company's day in the money of its mode. */
export function statementOf(
  report: CompanyReportForm,
  companyMode: RoviVora.CompanyMode,
): Pick<CompanyFormEntry, 'sell' | 'parts'> {
  const ofMode = <Field>(fields: Fields<Field>) => fields[companyMode === RoviVora.CompanyMode.PVP ? 1 : 0];
  const changeOf = (fields: Fields<Difference>, write: (size: number) => string): Change => {
    const change = report.isCompare ? report.compare?.[ofMode(fields)] : undefined;
    if (change == null) return { text: '--' };
    const isRise = change >= 0;
    return { text: `较昨日${isRise ? '增长' : '下降'}${write(Math.abs(change))}`, isRise };
  };
  const money = (label: string, fields: Fields<Amount>, differences?: Fields<Difference>): Figure => ({
    label,
    text: numberToComputeString(report[ofMode(fields)]),
    isMoney: true,
    change: differences && changeOf(differences, textOf),
  });
  const share = (label: string, fields: Fields<Amount>, differences: Fields<Difference>): Figure => ({
    label,
    text: percent(report[ofMode(fields)]),
    isMoney: false,
    change: changeOf(differences, percent),
  });

  return {
    sell: money('日总销售额', ['pveSaleCoin', 'pvpSaleCoin'], ['pveSaleRise', 'pvpSaleRise']),
    parts: [
      {
        name: 'expend',
        title: '日总支出',
        figures: [
          money('员工工资：', ['pveWageCostCoin', 'pvpWageCostCoin'], ['pveWageCostRise', 'pvpWageCostRise']),
          money('采购支出：', ['buyCostPveCoin', 'buyCostPvpCoin'], ['pveBuyCostRise', 'pvpBuyCostRise']),
        ],
      },
      {
        name: 'market',
        title: '市场份额',
        figures: [
          share('同城市市场份额：', ['pveSaleCoinRatio', 'pvpSaleCoinRatio'], ['pveRatioRise', 'pvpRatioRise']),
        ],
      },
      {
        name: 'res',
        title: '仓库总值',
        note: '*以市场价计算*',
        figures: [
          money(
            '材料总价值：',
            ['storeHouseTotalResourceToPveCoin', 'storeHouseTotalResourceToPvpCoin'],
            ['resPveRise', 'resPvpRise'],
          ),
          money(
            '产品总价值：',
            ['storeHouseTotalProductionToPveCoin', 'storeHouseTotalProductionToPvpCoin'],
            ['productionPveRise', 'productionPvpRise'],
          ),
        ],
      },
      {
        name: 'cash',
        title: '资金结余',
        figures: [
          money('公司余额：', ['curPveCoin', 'curPvpCoin']),
          money('总注资额：', ['totalPveDeposit', 'totalPvpDeposit']),
          money('总提现额：', ['totalPveWithdraw', 'totalPvpWithdraw']),
        ],
      },
    ],
  };
}

/** The days that can be asked for: from seven days ago to yesterday, by China's calendar. */
export function settledDays(nowMS: number) {
  const daysAgo = (days: number) => dayText(nowMS - days * oneDayMS);
  return { min: daysAgo(7), max: daysAgo(1) };
}
/** 00:00 UTC of a day, in seconds: the server's name for it. */
export const timeOfDay = (day: string) => Date.parse(day) / 1000;
