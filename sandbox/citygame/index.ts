import { cityMethods, demandMethods, homeMethods, residenceMethods } from './cities/city-methods';
import { companyMethods, productionMethods } from './companies/company-methods';
import { codeMethods, eventMethods, explorationMethods, missionMethods, packMethods } from './days/day-methods';
import { goodsMethods, priceMethods } from './goods/goods-methods';
import { marketMethods } from './market/market-methods';
import { chatMethods, friendMethods } from './people/chat-methods';
import { playerMethods } from './people/people-methods';

/** What the city game answers, by namespace. */
export const cityGameMethods = {
  cityGamePlayer: { ...playerMethods, ...residenceMethods },
  cityGameResource: { ...goodsMethods, ...explorationMethods },
  cityGameCompany: { ...companyMethods, ...productionMethods, ...eventMethods },
  cityGameCity: cityMethods,
  cityGameSystem: homeMethods,
  cityGameTrade: { ...priceMethods, ...demandMethods, ...marketMethods },
  cityGameTask: missionMethods,
  chat: chatMethods,
  friend: friendMethods,
  activity: codeMethods,
  game: packMethods,
};
