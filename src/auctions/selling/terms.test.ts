/*
 * Checks the rules of the selling form: which year a chosen date falls in, which minutes can be
 * chosen, what is still missing, and what is sent. Fixed clocks stand in for the present, so the
 * results don't depend on the day of the run.
 */
import { AuctionItemType, TokenType } from '../../core/enums';
import { Terms, allowed, choicesOf, comingMoment, daysOf, missingIn, packItem, timeSFromMdhs } from './terms';

/**
 * Months count from 0 here, as in Date, but from 1 in a Moment.
 */
const at = (...parts: [number, number, number, number?, number?]) => new Date(...parts).getTime();
/**
 * From here January to November mean 2028, while December still means 2027.
 */
const december = at(2027, 11, 23, 19, 30);
const moment = { year: 2027, month: 12, day: 24, hour: 8, minute: 5 };
const terms: Terms = {
  type: AuctionItemType.mine,
  desc: '',
  tokenType: TokenType.QXS,
  initialValue: 140_000,
  depositValue: 0,
  startDate: moment,
  endDate: moment,
  dutch: true,
  reduceValue: 8000,
  reduceIntervalM: 20,
  minIncreaseCent: 7,
  maxIncreaseCent: 50,
  bidCountTimeM: 30,
};
const place = { id: 7, name: '苏州' };

const january = at(2028, 0, 1, 0, 10);
it.each([
  [[12, 24, 8, 5], december, at(2027, 11, 24, 8, 5)],
  [[12, 1, 8, 5], december, at(2027, 11, 1, 8, 5)], // over: for the server to refuse
  [[2, 29, 0, 0], december, at(2028, 1, 29)],
  [[12, 24, 8, 5], january, at(2028, 11, 24, 8, 5)],
])('takes %j for a time within the coming year', (chosen, nowMS, timeMS) =>
  expect(timeSFromMdhs(comingMoment(chosen, nowMS))).toBe(timeMS / 1000),
);
// February is that of 2028, a leap year, hence 29.
it('offers only days that exist in the year meant', () =>
  expect([1, 2, 11, 12].map(month => daysOf(month, december))).toEqual([31, 29, 30, 31]));

it('begins with the longest time, and keeps a chosen one that another token allows, too', () => {
  // 600 / 60 = 10 and 3659 / 60 rounds down to 60, which makes 51 choices.
  const limits = { minReduceIntervalS: 600, maxReduceIntervalS: 3659, minBidCountTimeS: 60, maxBidCountTimeS: 150 };
  const { reduceNumbers, bidCountNumbers } = choicesOf(limits as never);
  expect([reduceNumbers.length, reduceNumbers[0], reduceNumbers.at(-1), bidCountNumbers]).toEqual([51, 10, 60, [1, 2]]);
  // 20 is listed and stays, 30 isn't and gives way to the last; 0 means nothing chosen, even where
  // it is listed.
  expect([allowed(reduceNumbers, 20), allowed(bidCountNumbers, 30), allowed([0, 1, 2], 0)]).toEqual([20, 2, 2]);
});

it.each([
  [{}, place, ''],
  [{}, undefined, '请选择城市'],
  [{ type: AuctionItemType.minePit } as const, undefined, '请选择矿井'],
  [{ initialValue: null }, place, '请填写初始价'],
  [{ initialValue: 0 }, place, '请填写初始价'],
  [{ depositValue: null }, place, '请填写拍卖押金'],
])('with %j of %j misses "%s"', (change, chosen, words) =>
  expect(missingIn({ ...terms, ...change }, chosen)).toBe(words),
);

// The reduction is sent only for a city with the Dutch auction on.
it.each([
  [{}, { name: '城市 - 苏州', backImg: 'auction/auction-mine.png', reduceValue: 8000, minIncreaseRate: 0.07 }],
  [{ dutch: false }, { reduceValue: 0 }],
  [{ type: AuctionItemType.minePit } as const, { name: '矿井 - 苏州', reduceValue: 0 }],
])('with %j sends %j', (change, sent) =>
  expect(packItem({ ...terms, ...change }, place, 9)).toMatchObject({ ...sent, itemId: 7, supplierId: 9 }),
);
