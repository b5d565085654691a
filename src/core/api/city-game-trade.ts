import { method, namespace } from './method';

export const cityGameTrade = namespace('cityGameTrade', {
  systemBuyBack: method(),
  systemBuy: method(),
  sell: method(),
  soldout: method(),
  buyWithCount: method(),
  search: method(),
  getSellerNameByids: method(),
  publishConstractOrder: method(),
  cancelConstractOrder: method(),
  signConstractOrder: method(),
  getConstractOrder: method(),
  getResAvePrice: method(),
  getResPriceOfRobot: method(),
});
