/*
 * Pins down who may be won over and what he is offered first, at the limits of both rules.
 */
import { type RobotRow, RoviVora } from '../../data';
import { canPoach, firstOffer } from './poach';

const { PVE, PVP } = RoviVora.CompanyMode;
const works = (rest: Partial<RobotRow>) => ({ playerCompanyId: 7, companyMode: PVP, loyalty: 39, ...rest }) as RobotRow;

// The first case passes, with loyalty 39 just below 40. In the last one undefined differs from 0,
// so only the demand for an id above 0 refuses.
it.each([
  ['a disloyal one of another company', works({}), 5, true],
  ['one who is just loyal enough', works({ loyalty: 40 }), 5, false],
  ['one of the own company', works({ playerCompanyId: 5 }), 5, false],
  ['one of a company in the normal mode', works({ companyMode: PVE }), 5, false],
  ['for who runs no company', works({ playerCompanyId: undefined }), 0, false],
])('wins over %s', (_, robot, playerCompanyId, may) => expect(canPoach(robot, playerCompanyId)).toBe(may));

// 10.5 times 1.2 is 12.6, rounded up to 13.
it.each([
  [10, 12],
  [10.5, 13],
  [5, 6],
])('offers for a wage of %d at first %d', (wage, offer) => expect(firstOffer(wage)).toBe(offer));
