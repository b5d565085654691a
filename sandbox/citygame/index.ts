import { depositMethods, loanMethods, ownerMethods } from './bank/bank-methods';
import { cityMethods, demandMethods, homeMethods, residenceMethods } from './cities/city-methods';
import { companyMethods } from './companies/company-methods';
import { managerMethods } from './companies/managers/manager-methods';
import { productionMethods } from './companies/production-methods';
import { runningMethods } from './companies/running-methods';
import { staffMethods } from './companies/staff/staff-methods';
import { contractMethods } from './contracts/contract-methods';
import { codeMethods, eventMethods, explorationMethods, missionMethods, packMethods } from './days/day-methods';
import { goodsMethods, priceMethods } from './goods/goods-methods';
import { marketMethods } from './market/market-methods';
import { chatMethods, friendMethods } from './people/chat-methods';
import { playerMethods } from './people/people-methods';

/** What the city game answers, by namespace. */
export const cityGameMethods = {
  cityGamePlayer: { ...playerMethods, ...residenceMethods },
  cityGameResource: { ...goodsMethods, ...explorationMethods },
  cityGameCompany: {
    ...companyMethods,
    ...runningMethods,
    ...productionMethods,
    ...staffMethods,
    ...managerMethods,
    ...eventMethods,
    ...depositMethods,
    ...ownerMethods,
    ...loanMethods,
  },
  cityGameCity: cityMethods,
  cityGameSystem: homeMethods,
  cityGameTrade: { ...priceMethods, ...demandMethods, ...marketMethods, ...contractMethods },
  cityGameTask: missionMethods,
  chat: chatMethods,
  friend: friendMethods,
  activity: codeMethods,
  game: packMethods,
};
