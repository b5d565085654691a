/*
 * Checks what a company type may trade, first as a single answer per resource and then as the full
 * list with stock, taxes and limits. One fake set of permissions serves all cases, differing by
 * resource in wholesale, sale and buy, so each resource exercises another branch.
 */
import { ClientTradeType, RoviVora } from './enums';
import { fakeServer, freshStart } from './fake-server';
import type { ResourceRow } from './resources';
import { getCompaniesTrade, getOneTradeLimit } from './trade-limits';

const FARM = 1031;
const [WHEAT, SEED, TOOL] = [11, 12, 13];
/**
 * The last three are flags, 1 for allowed: wholesale and retail selling, then wholesale buying.
 */
const permission = (resId: number, level: number, wholesale: number, sale: number, buy: number) => ({
  companyConfigId: FARM,
  level,
  resId,
  wholesale,
  sale,
  buy,
});

beforeEach(async () => {
  fakeServer({
    'cityGameCompany.getCompanyTradeOrWorkConfigs': () => ({
      configs: [
        [
          permission(WHEAT, 1, 1, 1, 0),
          permission(SEED, 1, 1, 0, 1),
          permission(TOOL, 1, 0, 0, 1),
          permission(TOOL, 3, 1, 1, 1),
        ],
      ],
    }),
    'cityGameResource.getResourceConfigs': ({ resIds }: { resIds: number[] }) => ({
      resInfos: resIds.map(id => ({ id, name: `r${id}`, canPveSell: id !== SEED, canPvpSell: id !== WHEAT })),
    }),
    'system.getCommonConfig': () => ({}),
    'cityGameCity.getCityTax': () => ({ taxList: [{ objectId: WHEAT, rate: 0.07 }] }),
  });
  await freshStart();
});

const { Wholesale, Retailsale, MixMarket, None } = ClientTradeType;
// TOOL has rows for levels 1 and 3. At level 3 both hold and the first in the list decides, so
// selling stays `None`, though the later row would allow it. A missing level counts as 0, below
// both.
it.each([
  ['retail wins', WHEAT, 1, Retailsale, Retailsale],
  ['wholesale only', SEED, 1, Wholesale, MixMarket],
  ['a permission of a higher level', TOOL, 2, None, MixMarket],
  ['the first permission counts', TOOL, 3, None, MixMarket],
  ['no permission', 99, 3, None, Retailsale],
  ['no level', WHEAT, undefined, None, Retailsale],
])('%s', async (_, resId, level, selling, buying) => {
  expect(await getOneTradeLimit(FARM, resId, level, true)).toBe(selling);
  expect(await getOneTradeLimit(FARM, resId, level)).toBe(buying);
});

it('lists what a company deals in, with its stock, taxes and limits', async () => {
  // Passing the stock spares the warehouse request, for which no answer is faked. What it doesn't
  // list is shown with 0.
  const stock = [{ resId: SEED, remainNum: 5 }] as ResourceRow[];
  const company = { companyId: FARM, level: 1, id: 15 };
  const ids = async (sellable: boolean, mode?: RoviVora.CompanyMode) =>
    (await getCompaniesTrade({ ...company, mode }, sellable, stock)).map(({ resId }) => resId);
  // At level 1 the second TOOL row is filtered out, so TOOL is listed once. The tax of 0.07
  // becomes a `rate` of 7 percent.
  expect(await getCompaniesTrade(company, false, stock)).toMatchObject([
    {
      resId: WHEAT,
      remainNum: 0,
      rate: 7,
      tradeLimt: { sell: { wholesale: true, retail: true }, buy: { wholesale: false } },
    },
    {
      resId: SEED,
      remainNum: 5,
      tradeLimt: { sell: { wholesale: true, retail: false }, buy: { wholesale: true, retail: true } },
    },
    { resId: TOOL, remainNum: 0, tradeLimt: { sell: { wholesale: false, retail: false } } },
  ]);
  // TOOL drops out because its level 1 row allows buying only.
  expect(await ids(true)).toEqual([WHEAT, SEED]);
  // With a mode, the resource's own flags decide as well: SEED can't be sold in PVE, and WHEAT
  // can't in PVP.
  expect(await ids(false, RoviVora.CompanyMode.PVE)).toEqual([WHEAT, TOOL]);
  expect(await ids(false, RoviVora.CompanyMode.PVP)).toEqual([SEED, TOOL]);
  expect(await getCompaniesTrade(null)).toEqual([]);
});
