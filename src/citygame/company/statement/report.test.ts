/*
 * Checks how a raw daily report becomes the texts of the statement, and which days can be asked
 * for. One small report serves several tests, read in either mode or with single fields changed.
 */
import { expect, it } from 'vitest';
import type { CompanyReportForm } from '../../../core/api/city-game-company';
import { RoviVora } from '../../data';
import { settledDays, statementOf, timeOfDay } from './report';

/**
 * The cast allows fields to be left out; an amount that is missing here, such as the purchases,
 * must come out as "--".
 */
const report = {
  pveSaleCoin: 1234567.5,
  pvpSaleCoin: 8,
  pveSaleCoinRatio: 0.1234,
  isCompare: true,
  compare: { pveSaleRise: 0, pvpSaleRise: -2.5, pveRatioRise: -0.005, resPveRise: 7, resPvpRise: 9 },
} as CompanyReportForm;
const { PVE, PVP } = RoviVora.CompanyMode;

it('shows each company its figures and changes in the money of its mode', () => {
  const { sell, parts } = statementOf(report, PVE);
  const [, market, res] = parts;
  expect(sell).toMatchObject({ text: '1,234,567.5', change: { text: '较昨日增长0', isRise: true } });
  expect(market.figures[0]).toMatchObject({ text: '12.34%', change: { text: '较昨日下降0.50%', isRise: false } });
  expect(res.figures[0].change?.text).toBe('较昨日增长7');
  expect(statementOf(report, PVP).sell).toMatchObject({ text: '8', change: { text: '较昨日下降2.5' } });
});

it('shows "--" for what isn’t known and for every change without a day to compare with', () => {
  const { sell, parts } = statementOf({ ...report, isCompare: false }, PVE);
  expect(sell.change).toEqual({ text: '--' });
  expect(parts[0].figures[1]).toMatchObject({ text: '--', change: { text: '--' } });
  expect(statementOf({ ...report, pveSaleCoinRatio: undefined as never }, PVE).parts[1].figures[0].text).toBe('--');
  // The cash figures are given no differences, so they have no change at all instead of a "--".
  expect(parts[3].figures.every(({ change }) => !change)).toBe(true);
});

it('offers the last seven days of China’s calendar', () => {
  // 16:30 UTC is 00:30 on 7 March in China, so yesterday is the 6th and seven days ago is 28
  // February.
  const days = settledDays(Date.parse('2021-03-06T16:30:00Z')); // half past midnight of the 7th
  expect(days).toEqual({ min: '2021-02-28', max: '2021-03-06' });
  expect(timeOfDay('2021-03-05')).toBe(1614902400);
});
