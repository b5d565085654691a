import { accountPages } from '../account/pages';
import { areaPages } from '../areas/pages';
import { auctionPages } from '../auctions/pages';
import { bankPages } from '../citygame/bank/pages';
import { companyPages } from '../citygame/company/pages';
import { cityHomePages } from '../citygame/home/pages';
import { cityRecordPages } from '../citygame/records/pages';
import { townPages } from '../citygame/town/pages';
import { tradePages } from '../citygame/trade/pages';
import { communityPages } from '../community/pages';
import { widgetPages } from '../framework/widgets/pages';
import { fortunePages } from '../fortune/pages';
import { gamePages } from '../games/pages';
import { mePages } from '../me/pages';
import { goodsPages } from '../goods/pages';
import { guildPages } from '../guilds/pages';
import { homePages } from '../home/pages';
import { invitePages } from '../invite/pages';
import { vipPages } from '../vip/pages';
import { miningPages } from '../mining/pages';
import { walletPages } from '../wallet/pages';
import { tabsPages } from './tabs/pages';

/** Every page of the app, by feature. */
export const pages = {
  ...accountPages,
  ...areaPages,
  ...auctionPages,
  ...bankPages,
  ...cityHomePages,
  ...companyPages,
  ...cityRecordPages,
  ...communityPages,
  ...fortunePages,
  ...gamePages,
  ...goodsPages,
  ...guildPages,
  ...homePages,
  ...invitePages,
  ...townPages,
  ...tradePages,
  ...mePages,
  ...miningPages,
  ...tabsPages,
  ...vipPages,
  ...walletPages,
  ...widgetPages,
};

type Entries = typeof pages;
declare module '../framework/pages' {
  interface Pages extends Entries {}
}
